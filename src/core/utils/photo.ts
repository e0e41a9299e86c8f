import { readLocalFile } from '@/platform/device/files'
import { chooseImages, type MediaSource } from '@/platform/device/media'
import { nativePhone } from '@/platform/device/phone'
import { getSystemInfo } from '@/platform/device/system-info'
import { showLoading, showToast } from '@/platform/feedback'
import { OsPlatform, PluginStatus } from '@/core/enums/platform'
import { imageLimit, tooLargeText } from './media-checks'
import { askPermission } from './permission-gate'

export interface PhotoFile {
  path?: string
  tempFilePath: string
  /** Bytes. */
  size: number
}

export interface PhotoLimits {
  /** Bytes. */
  maxSize: number
  /** Pixels. */
  maxWidth: number
  maxHeight: number
}

/** The part of `u-picture-compression` that does the work. */
export interface PictureCompressor {
  afterRead(file: PhotoFile, limits: PhotoLimits, ratio: number): Promise<{ tempFilePath?: string } | undefined | void>
}

export interface PhotoOptions extends Partial<PhotoLimits> {
  /** False keeps the photo as it is. */
  compress?: boolean
  /** 0 front, 1 rear. */
  cameraType?: number
  sizeType?: string
  sourceType?: MediaSource[]
  /** A photo that is there already, in place of a new one. */
  file?: PhotoFile
}

/**
 * One photo from the camera or the album, small enough for the caller; answers its local path.
 * Rejects when there is none; the user has then been told where it wasn't his own doing.
 */
export async function pickAndCompressImage(compressor: PictureCompressor | null | undefined, options: PhotoOptions = {}): Promise<string> {
  const { maxSize = 92_160, maxWidth = 600, maxHeight = 400, compress = true } = options
  if (!(await askPermission('cameraAuthorized'))) throw new PhotoMissing()
  const photo = options.file ?? (await takePhoto(options))
  if (photo.size > imageLimit * 1024 * 1024) {
    showToast(tooLargeText(imageLimit))
    throw new PhotoMissing()
  }
  if (!compress) return photo.path || photo.tempFilePath

  const endLoading = showLoading()
  const smaller = await compressor?.afterRead(photo, { maxSize, maxWidth, maxHeight }, 1).catch((error) => {
    console.warn('compression failed', error)
  })
  endLoading()
  if (smaller?.tempFilePath) return smaller.tempFilePath
  showToast('图片压缩失败，请重试！')
  throw new PhotoMissing()
}

/** Carries no message: there is nothing left to tell the user. */
class PhotoMissing extends Error {}

async function takePhoto({ cameraType = 0, sizeType = 'compressed', sourceType = ['camera'] }: PhotoOptions): Promise<PhotoFile> {
  const isFront = cameraType === 0
  const phone = nativePhone()
  if (phone && isFront && getSystemInfo().platform === OsPlatform.android && !sourceType.includes('album')) {
    const { status, fileName } = await phone.openFrontCamera()
    if (status !== PluginStatus.success || !fileName) throw new PhotoMissing()
    const { size } = await readLocalFile(fileName)
    return { path: fileName, tempFilePath: fileName, size }
  }
  const camera = isFront ? 'front' : 'rear'
  const [photo] = await chooseImages({ count: 1, sizeType: [sizeType], sourceType, camera }).catch(() => [])
  if (!photo) throw new PhotoMissing()
  return { ...photo, tempFilePath: photo.path }
}
