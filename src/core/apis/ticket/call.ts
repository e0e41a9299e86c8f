import { apiPrefixes } from '@/core/config'
import type { Answer } from '../answers'
import { apiRequest, type RequestOptions } from '../request'

/** Ids are long numbers as text; some services send them as numbers. */
export type Id = string | number

/** Where the pages of scenic tickets upload pictures. */
export const ticketUploadFileUrl = `${apiPrefixes.ticket}/fundamental/common/obs/upload`

export const post = <T>(path: string, data?: unknown, options?: RequestOptions) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.ticket + path, method: 'POST', data, ...options })

export const get = <T>(path: string, data?: unknown) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.ticket + path, data })

/** For calls whose refusal the page explains in a dialog of its own. */
export const quiet: RequestOptions = { toast: false }
