import { apiPrefixes } from '@/core/config'
import { callsTo } from '../calls'

/** The hiking service. */
export const { ask, askForm, get } = callsTo(apiPrefixes.trekla)

/** A page of a list; `pages` says how many there are. */
export interface TreklaPage<T> {
  records: T[]
  current: number
  pages: number
  total: number
  size: number
}
