import { drawPicture } from '@/platform/device/draw-picture'
import { forgetFile, keepFile } from '@/platform/device/files'
import { getImageInfo, type ImageInfo } from '@/platform/device/image-info'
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
  if (!isLarge && !/\.hei[cf]$/i.test(file.name)) return file
  const { platform, windowWidth } = getSystemInfo()
  const size = await sizeOf(file)
  if (!isLarge) return draw(file, size, 0.9)
  if (desks.includes(platform)) return draw(file, size, limits.maxSize / file.size, limits.maxSize)
  const seen = platform === OsPlatform.android ? fitted(size, windowWidth, Infinity) : size
  return draw(file, fitted(seen, limits.maxWidth, limits.maxHeight), limits.quality ?? 0.9, limits.maxSize)
}

async function sizeOf(file: File): Promise<ImageInfo> {
  const { path } = keepFile(file)
  return getImageInfo(path).finally(() => forgetFile(path))
}

/** As large as the box allows, in the same proportion. */
export function fitted({ width, height }: ImageInfo, maxWidth: number, maxHeight: number): ImageInfo {
  const scale = Math.min(1, maxWidth / width, maxHeight / height)
  return { width: Math.round(width * scale), height: Math.round(height * scale) }
}

/** Where a fine picture is still too heavy, a coarser one has to do. */
async function draw(file: File, size: ImageInfo, quality: number, maxSize = Infinity): Promise<File> {
  const picture = await drawPicture(file, { ...size, quality })
  if (picture.size > maxSize && quality > 0.3) return draw(file, size, quality - 0.15, maxSize)
  return new File([picture], file.name.replace(/(\.\w+)?$/, '.jpg'), { type: picture.type })
}
