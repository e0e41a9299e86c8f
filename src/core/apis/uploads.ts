import { showLoading } from '@/platform/feedback'
import { readLocalFile } from '@/platform/device/files'
import { httpUpload } from '@/platform/http'
import { apiPrefixes } from '@/core/config'
import { MediaType } from '@/core/enums/media'
import { currentSession, sessionToken } from '@/core/session-token'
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
  code?: number
  data?: string | string[] | Partial<UploadedMedia>
  url?: string
  msg?: string
  message?: string
}

interface FileOptions extends Transfer {
  fields?: Record<string, string | number>
  /** Beside the token; a browser sends none that the service doesn't allow. */
  headers?: Record<string, string>
  /** False keeps the server's message from the user. */
  toast?: boolean
}

/** The way of every file, beside that of the requests: a refused session ends, a missing answer rejects. */
export async function sendFile(url: string, file: File, { toast, headers, ...options }: FileOptions = {}): Promise<object> {
  const session = currentSession()
  const sentToken = sessionToken() ?? ''
  const answer = await httpUpload({ url, file, headers: { Authorization: sentToken, ...headers }, ...options })
  return handleResponse(answer, url, { session, sentToken, toast })
}

/** How a service takes files, with the form fields that it wants, and the headers of those that ask for the phone. Rejects with the service's message, or "上传失败". */
export const mediaUpload =
  (url: string, fields?: Record<string, string | number>, headers?: () => Record<string, string>): MediaUpload =>
  async (file, transfer) => {
    const { code, data, url: address, msg, message }: UploadAnswer = await sendFile(url, file, { fields, headers: headers?.(), toast: false, ...transfer })
    const named = Array.isArray(data) ? data[0] : (data ?? address)
    const stored = typeof named === 'string' ? { url: named } : named
    if (!stored?.url) throw new ServerError(message || msg || '上传失败', code)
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

/** Pictures for the main platform. */
export const platformUpload = (path = '/fileUpload/imageUpload') => mediaUpload(apiPrefixes.httpServer + path, {}, deviceHeaders)

/** One of them, behind a loading mask. */
export async function uploadImage(path: string, loading = true): Promise<UploadedMedia> {
  const endLoading = loading ? showLoading('上传中') : undefined
  try {
    return await platformUpload()(await readLocalFile(path))
  } finally {
    endLoading?.()
  }
}
