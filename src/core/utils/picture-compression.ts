import { drawPicture, type PictureDrawing } from '@/platform/device/draw-picture'
import { forgetFile, keepFile } from '@/platform/device/files'
import { getImageInfo, type ImageInfo } from '@/platform/device/image-info'
import { nativePhone } from '@/platform/device/phone'
import { getSystemInfo } from '@/platform/device/system-info'
import { OsPlatform } from '@/core/enums/platform'

export interface PictureLimits {
  /** Bytes; a picture below them stays as it is. */
  maxSize: number
  /** Pixels. */
  maxWidth: number
  maxHeight: number
  /** From 0 to 1. */
  quality?: number
}

export const standardLimits: PictureLimits = { maxSize: 5 * 1024 * 1024, maxWidth: 1024, maxHeight: 768 }

const desks: string[] = [OsPlatform.mac, OsPlatform.windows]

/** A picture fit for upload: HEIC and HEIF become JPEG, large ones smaller. Rejects when the phone can't read it. */
export async function compressPicture(file: File, limits = standardLimits): Promise<File> {
  const isLarge = file.size >= limits.maxSize
  const isHeif = /\.hei[cf]$/i.test(file.name)
  if (!isLarge && !isHeif) return file
  const picture = (isHeif && (await nativePhone()?.toJpeg(file))) || file
  const size = await sizeOf(picture)
  const draw = (drawn: ImageInfo, quality = 0.9, maxSize = Infinity) => drawWithin(picture, file.name, { ...drawn, quality }, maxSize)
  if (!isLarge) return draw(size)
  if (desks.includes(getSystemInfo().platform)) return draw(size, limits.maxSize / file.size, limits.maxSize)
  return draw(fitted(size, limits), limits.quality, limits.maxSize)
}

async function sizeOf(picture: Blob): Promise<ImageInfo> {
  const { path } = keepFile(new File([picture], ''))
  return getImageInfo(path).finally(() => forgetFile(path))
}

/** As large as the box allows, in the same proportion. The box is turned to an upright picture: writing on it stays legible. */
function fitted({ width, height }: ImageInfo, { maxWidth, maxHeight }: PictureLimits): ImageInfo {
  const [long, short] = [Math.max(maxWidth, maxHeight), Math.min(maxWidth, maxHeight)]
  const scale = Math.min(1, long / Math.max(width, height), short / Math.min(width, height))
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}

/** Where a fine picture is still too heavy, a coarser one has to do. */
async function drawWithin(source: Blob, name: string, drawing: PictureDrawing, maxSize: number): Promise<File> {
  const picture = await drawPicture(source, drawing)
  const { quality } = drawing
  if (picture.size > maxSize && quality > 0.3) return drawWithin(source, name, { ...drawing, quality: quality - 0.15 }, maxSize)
  return new File([picture], name.replace(/(\.\w+)?$/, '.jpg'), { type: picture.type })
}
