import { apiPrefixes } from '@/core/config'
import { callsTo } from '../calls'

export type { Id } from '../calls'

/** The entertainment service: shows, museums, films. */
export const { send, ask, askEncrypted, get } = callsTo(apiPrefixes.enjoy)
