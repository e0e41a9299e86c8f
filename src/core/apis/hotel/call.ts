/*
 * Binds the shared callers to the hotel prefix, so callers pass only the path after it.
 */
import { apiPrefixes } from '@/core/config'
import { callsTo } from '../calls'

export type { Id } from '../calls'

export const { send, ask, askForm, get } = callsTo(apiPrefixes.hotel)
