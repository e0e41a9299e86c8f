import { apiPrefixes } from '@/core/config'
import { callsTo } from '../calls'

/** The travel service: coaches, chartered cars, transfers. It counts in yuan. */
export const { send, ask, get } = callsTo(`${apiPrefixes.travel}/wxmall/`)
