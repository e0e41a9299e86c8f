import { apiPrefixes } from '@/core/config'
import { callsTo } from '../calls'

export type { Id } from '../calls'

/** Where the pages of scenic tickets upload pictures. */
export const ticketUploadFileUrl = `${apiPrefixes.ticket}/fundamental/common/obs/upload`

export const { send, ask, get } = callsTo(apiPrefixes.ticket)
