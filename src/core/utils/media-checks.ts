import { getImageInfo, type ImageInfo } from '@/platform/device/image-info'
import { makeEnum, type EnumValue } from '@/core/enums/make-enum'

export const PickedMediaType = makeEnum({ image: 'image', video: 'video' })
export type PickedMediaType = EnumValue<typeof PickedMediaType>

export interface PickedMedia {
  file?: File
  mediaType: PickedMediaType
  /** Bytes. */
  size: number
  /** Both are the local path. */
  path: string
  tempFilePath: string
  name?: string
}

export interface MediaCheckResult {
  successFiles: PickedMedia[]
  /** One text for each refused file. */
  errors: string[]
}

const megabyte = 1024 * 1024
/** Pixels of either side. */
const [shortest, longest] = [50, 6000]
const formats = ['JPG', 'JPEG', 'PNG', 'BMP', 'HEIF', 'HEIC']
const videoLimit = 100
export const imageLimit = 30

export const tooLargeText = (limit: number) => `请上传小于等于${limit}M的图片`

/** What is wrong with the picture's size in pixels; nothing when it may be uploaded. */
export async function checkImageSize(path: string): Promise<string | undefined> {
  const info = await measure(path)
  if (!info) return '获取图片信息失败'
  const { width, height } = info
  console.info('image size', width, height)
  if (width < shortest || height < shortest) return `请上传像素不低于${shortest}*${shortest}的图片`
  if (width > longest || height > longest) return `请上传像素不高于${longest}*${longest}的图片`
  return undefined
}

/** Some phones report 0 at first. */
async function measure(path: string, attempts = 3): Promise<ImageInfo | undefined> {
  const info = await getImageInfo(path).catch(() => undefined)
  if (!info || (info.width && info.height)) return info
  return attempts > 1 ? measure(path, attempts - 1) : undefined
}

const faults: Record<string, (media: PickedMedia, imageLimit: number) => string | undefined | Promise<string | undefined>> = {
  [PickedMediaType.image]({ size, name, path }, limit) {
    if (size > limit * megabyte) return tooLargeText(limit)
    const extension = (name || path).split('.').pop()?.toUpperCase() ?? ''
    return formats.includes(extension) ? checkImageSize(path) : `请上传格式为${formats.join('、')}的图片`
  },
  [PickedMediaType.video]: ({ size }) => (size > videoLimit * megabyte ? `请上传小于等于${videoLimit}M的视频` : undefined),
}

/** Sorts out what can't be uploaded; the limit is that of images, in MB. */
export async function validateMediaFiles(files: PickedMedia[], limit = imageLimit): Promise<MediaCheckResult> {
  const result: MediaCheckResult = { successFiles: [], errors: [] }
  for (const media of files) {
    const fault = await faults[media.mediaType]?.(media, limit)
    if (fault) result.errors.push(fault)
    else result.successFiles.push(media)
  }
  return result
}
