import { showLoading } from '@/platform/feedback'
import { readLocalFile } from '@/platform/device/files'
import { httpUpload } from '@/platform/http'
import { apiPrefixes } from '@/core/config'
import { MediaType } from '@/core/enums/media'
import { getStorage, StorageKey } from '@/core/storage'
import { ServerError } from './answers'
import { deviceHeaders } from './device-headers'
import { handleResponse } from './response'

/** A picture or film on the storage of a service; what else the service says of it stays with it. */
export interface UploadedMedia {
  url: string
  /** A picture of the film. */
  coverUrl?: string
  /** A picture unless it says otherwise. */
  type?: MediaType
  /** What the certificate service calls the file. */
  key?: string
}

export interface Transfer {
  /** From 0 to 1. */
  onProgress?: (sent: number) => void
  signal?: AbortSignal
}

export type MediaUpload = (file: File, transfer?: Transfer) => Promise<UploadedMedia>

/** Services name the file by its address, a list of one or a record, in `data` or beside it. */
interface UploadAnswer {
  data?: string | string[] | Partial<UploadedMedia> | null
  url?: string
  msg?: string
  message?: string
}

/** How a service takes files, with the form fields that it wants. Rejects with the service's message, or "上传失败". */
export const mediaUpload =
  (url: string, fields?: Record<string, string | number>): MediaUpload =>
  async (file, transfer) => {
    const sentToken = String(getStorage(StorageKey.token) ?? '')
    const answer = await httpUpload({ url, file, fields, headers: { Authorization: sentToken, ...deviceHeaders() }, ...transfer })
    const { data, url: address, msg, message } = ((await handleResponse(answer, url, { sentToken, toast: false })) ?? {}) as UploadAnswer
    const named = Array.isArray(data) ? data[0] : (data ?? address)
    const stored = typeof named === 'string' ? { url: named } : named
    if (!stored?.url) throw new ServerError(message || msg || '上传失败')
    const isVideo = file.type.startsWith('video/')
    return {
      ...stored,
      url: stored.url,
      coverUrl: isVideo ? videoCoverUrl(stored.url) : '',
      type: isVideo ? MediaType.video : MediaType.image,
    }
  }

/** The storage keeps a picture of each film beside it. */
export const videoCoverUrl = (url: string) => url.replace(/[^.]*$/, 'jpg')

/** One picture to the main platform, behind a loading mask; the answer is its address. */
export async function uploadImage(path: string, loading = true, endpoint = '/fileUpload/imageUpload'): Promise<UploadedMedia> {
  const endLoading = loading ? showLoading('上传中') : undefined
  try {
    return await mediaUpload(apiPrefixes.httpServer + endpoint)(await readLocalFile(path))
  } finally {
    endLoading?.()
  }
}
