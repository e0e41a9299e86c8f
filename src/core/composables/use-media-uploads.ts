import { computed, onScopeDispose, ref, type Ref } from 'vue'
import { forgetFile, keepFile } from '@/platform/device/files'
import type { ChooseImageOptions } from '@/platform/device/media'
import { showToast } from '@/platform/feedback'
import { HttpFailure } from '@/platform/http'
import { ServerError } from '@/core/apis/answers'
import type { MediaUpload, UploadedMedia } from '@/core/apis/uploads'
import { MediaType } from '@/core/enums/media'
import { PickedMediaType, validateMediaFiles } from '@/core/utils/media-checks'
import { pickImages, pickVideo } from '@/core/utils/media-picking'
import { compressPicture, type PictureLimits } from '@/core/utils/picture-compression'

export interface MediaUploadOptions {
  /** How the service takes a file: a `mediaUpload()`. */
  upload: MediaUpload
  /** At most so many. */
  images?: number
  videos?: number
  /** Of one picture, in MB. */
  imageLimit?: number
  /** What a picture is made smaller to. */
  compression?: PictureLimits
}

/** On its way; it leaves the list once it is uploaded. */
export interface PendingMedia {
  path: string
  file: File
  mediaType: PickedMediaType
  /** From 0 to 1. */
  sent: number
  state: 'waiting' | 'sending' | 'failed'
  abort: AbortController
}

const tell = (title: string) => showToast({ title, duration: 3000 })

/**
 * Pictures and films that join the list as the service takes them, one after the other. One that
 * fails waits for `retry` and holds up nobody; all that is under way ends with the page.
 */
export function useMediaUploads(uploaded: Ref<UploadedMedia[]>, options: () => MediaUploadOptions) {
  const pending = ref<PendingMedia[]>([])
  const uploading = computed(() => pending.value.some(({ state }) => state !== 'failed'))
  /** Local pictures by their new address: they needn't come back over the network. */
  const previews = new Map<string, string>()

  const count = (kind: PickedMediaType) =>
    uploaded.value.filter(({ type }) => (type === MediaType.video) === (kind === PickedMediaType.video)).length +
    pending.value.filter(({ mediaType }) => mediaType === kind).length

  const room = (kind: PickedMediaType) => {
    const { images = 9, videos = 0 } = options()
    return (kind === PickedMediaType.video ? videos : images) - count(kind)
  }

  async function pick(kind: PickedMediaType = PickedMediaType.image, source: ChooseImageOptions = {}): Promise<void> {
    const isVideo = kind === PickedMediaType.video
    const single = room(kind) === 1 ? { count: 1 } : {}
    const { errMsg, tempFiles = [] } = await (isVideo ? pickVideo(source) : pickImages({ ...single, ...source }))
    if (errMsg) return errMsg.includes('cancel') ? undefined : tell('获取文件失败')
    if (tempFiles.length > room(kind)) {
      const { images = 9, videos = 0 } = options()
      return tell(isVideo ? `视频不超过${videos}个` : `图片不超过${images}张`)
    }
    const { successFiles, errors } = await validateMediaFiles(tempFiles, options().imageLimit)
    if (errors[0]) tell(errors[0])
    for (const { path, file, mediaType } of successFiles) {
      if (file) pending.value.push({ path, file, mediaType, sent: 0, state: 'waiting', abort: new AbortController() })
    }
    await sendWaiting()
  }

  async function sendWaiting(): Promise<void> {
    if (pending.value.some(({ state }) => state === 'sending')) return
    const next = pending.value.find(({ state }) => state === 'waiting')
    if (!next) return
    next.state = 'sending'
    await sendOne(next)
    await sendWaiting()
  }

  async function sendOne(media: PendingMedia): Promise<void> {
    const { signal } = media.abort
    const { upload, compression } = options()
    try {
      if (media.mediaType === PickedMediaType.image) showAs(media, await compressPicture(media.file, compression))
      if (signal.aborted) return
      const stored = await upload(media.file, { signal, onProgress: (sent) => (media.sent = sent) })
      if (signal.aborted) return
      previews.set(stored.url, media.path)
      uploaded.value = [...uploaded.value, stored]
      pending.value = pending.value.filter((other) => other !== media)
    } catch (error) {
      if (signal.aborted) return
      media.state = 'failed'
      // The tile itself shows that the line was lost.
      if (!(error instanceof HttpFailure)) tell(error instanceof ServerError ? error.message : '图片压缩失败，请重试！')
    }
  }

  /** The small picture stands in for the photo also on the screen: nine photos in full would fill the phone. */
  function showAs(media: PendingMedia, file: File): void {
    if (file === media.file) return
    forgetFile(media.path)
    Object.assign(media, { file, path: keepFile(file).path })
  }

  function retry(media: PendingMedia): void {
    Object.assign(media, { state: 'waiting', sent: 0 })
    void sendWaiting()
  }

  function cancel(media: PendingMedia): void {
    pending.value = pending.value.filter((other) => other !== media)
    media.abort.abort()
    forgetFile(media.path)
  }

  const remove = (index: number) => (uploaded.value = uploaded.value.filter((_, place) => place !== index))

  onScopeDispose(() => {
    while (pending.value[0]) cancel(pending.value[0])
    previews.forEach(forgetFile)
  })

  return { pending, uploading, room, pick, retry, cancel, remove, preview: ({ url }: UploadedMedia) => previews.get(url) ?? url }
}
