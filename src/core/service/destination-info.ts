import type { PageQuery } from '@/platform/pages'
import { getStorage, setStorage, StorageDomain } from '@/core/storage'

/** The spot that the user visits: the one whose name card was opened last. One for the whole app. */
export interface DestinationInfo {
  /** 1 for a spot of the former platform. */
  isOld?: number | string
  scenicId?: string
  reservationId?: string
  cityCode?: string
  areaCode?: string
  /** Province, city and county with "/" between them. */
  areaName?: string
  latitude?: number
  longitude?: number
}

const key = 'destinationInfo'

export const destinationInfo = (): DestinationInfo => getStorage<DestinationInfo>(key, StorageDomain.destination) ?? {}

export const keepDestinationInfo = (spot: DestinationInfo) => setStorage(key, spot, StorageDomain.destination)

/** Which spot a page shows. */
export interface SpotEntry {
  scenicId: string
  reservationId: string
  isOld: number
}

/** The destination that was visited last fills what the query leaves out, unless the query names another spot. */
export function spotOfEntry(query: PageQuery, visited: DestinationInfo = destinationInfo()): SpotEntry {
  const keys = ['scenicId', 'reservationId'] as const
  const isVisited = keys.every((key) => !query[key] || query[key] === String(visited[key]))
  const value = (key: keyof SpotEntry) => query[key] || String((isVisited && visited[key]) || '')
  return { scenicId: value('scenicId'), reservationId: value('reservationId'), isOld: Number(value('isOld')) || 0 }
}
