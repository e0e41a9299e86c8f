import type { DestinationInfo } from '@/components/destination-tab-bar/entries'
import type { PageQuery } from '@/platform/pages'

/** Which spot the page shows. */
export interface SpotEntry {
  scenicId: string
  reservationId: string
  isOld: number
}

/** The destination that was visited last fills what the query leaves out, unless the query names another spot. */
export function spotOfEntry(query: PageQuery, visited: DestinationInfo = {}): SpotEntry {
  const keys = ['scenicId', 'reservationId'] as const
  const isVisited = keys.every((key) => !query[key] || query[key] === String(visited[key]))
  const value = (key: keyof DestinationInfo) => query[key] || String((isVisited && visited[key]) || '')
  return { scenicId: value('scenicId'), reservationId: value('reservationId'), isOld: Number(value('isOld')) || 0 }
}
