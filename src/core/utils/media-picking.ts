/*
 * Turns a choice of images or of a video into one result that callers can read without a catch.
 * Images pass the permission gate first, a video goes straight to the picker; both end in the same
 * step, which marks each file with its media type.
 */
import type { LocalFile } from '@/platform/device/files'
import { chooseImages, chooseVideo, type ChooseImageOptions, type ChooseVideoOptions } from '@/platform/device/media'
import { PickedMediaType, type PickedMedia } from './media-checks'
import { askPermission } from './permission-gate'

export interface MediaPickResult {
  success: boolean
  /** Contains "cancel" when the user gave up. */
  errMsg: string
  /** Missing after a failure. */
  tempFiles?: PickedMedia[]
}

const failed: MediaPickResult = { success: false, errMsg: '文件选择失败' }

/** Never rejects. */
export async function pickImages(options?: ChooseImageOptions): Promise<MediaPickResult> {
  // Only a list of the camera alone counts: album and camera together, or no options, ask for the
  // album.
  const isCameraOnly = options?.sourceType?.join() === 'camera'
  const isAllowed = await askPermission(isCameraOnly ? 'cameraAuthorized' : 'albumAuthorized')
  return isAllowed ? settle(chooseImages(options), PickedMediaType.image) : failed
}

/** Never rejects. */
export const pickVideo = (options?: ChooseVideoOptions): Promise<MediaPickResult> =>
  settle(
    chooseVideo(options).then((video) => [video]),
    PickedMediaType.video,
  )

async function settle(choice: Promise<LocalFile[]>, mediaType: PickedMediaType): Promise<MediaPickResult> {
  try {
    // Awaited inside the try, so that a rejected choice becomes a result.
    const files = await choice
    return { success: true, errMsg: '', tempFiles: files.map((file) => ({ ...file, tempFilePath: file.path, mediaType })) }
  } catch (error) {
    const errMsg = error instanceof Error ? error.message : ''
    // A cancelled choice keeps its own message, which lets callers stay silent; other errors share
    // one text.
    return errMsg.includes('cancel') ? { success: false, errMsg } : failed
  }
}

export const pickedFilePath = ({ path, tempFilePath }: { path?: string; tempFilePath?: string }) => path || tempFilePath
