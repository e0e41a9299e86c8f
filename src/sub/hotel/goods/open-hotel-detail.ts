/*
 * Leads from an item in a list to the detail page for its type, handing over the id and, for most
 * types, the nights.
 */
import { openPage, type PageName } from '@/platform/pages'
import type { Id } from '@/core/apis/hotel/call'
import { HotelItemType } from '@/core/enums/hotel'
import { oneNight, stayText, type Stay } from '../stay/stay'

const pages: Partial<Record<HotelItemType, PageName<'/sub/hotel/pages/home/', '/index'>>> = {
  [HotelItemType.HOT]: 'hot-sale-details',
  [HotelItemType.TXFC]: 'details',
  [HotelItemType.PMS_DINGDANLL]: 'pms-details',
}

/** Opens what a list shows, for the nights it was looked for. */
export function openHotelDetail({ type, id }: { type: HotelItemType; id: Id }, stay: Stay = oneNight()) {
  const page = pages[type]
  // A type without an entry in `pages` opens nothing.
  if (!page) return
  // A `HOT` item goes without its dates, even if a stay was given.
  const query = type === HotelItemType.HOT ? { id } : { id, date: stayText(stay) }
  openPage(`/sub/hotel/pages/home/${page}/index`, query)
}
