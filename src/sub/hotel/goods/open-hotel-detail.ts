import { navigateTo, pageUrl, quietly } from '@/platform/pages'
import type { Id } from '@/core/apis/hotel/call'
import { subPackagePaths } from '@/core/config/page-paths'
import { HotelItemType } from '@/core/enums/hotel'
import { oneNight, stayText, type Stay } from '../stay/stay'

const pages: Readonly<Record<number, string | undefined>> = {
  [HotelItemType.HOT]: 'hot-sale-details',
  [HotelItemType.TXFC]: 'details',
  [HotelItemType.PMS_DINGDANLL]: 'pms-details',
}

/** Opens what a list shows, for the nights it was looked for. */
export function openHotelDetail({ type, id, itemId }: { type: HotelItemType; id: Id; itemId?: Id }, stay: Stay = oneNight()) {
  const page = pages[type]
  if (!page) return
  const query = type === HotelItemType.HOT ? { id: itemId || id } : { id, date: stayText(stay) }
  quietly(navigateTo(pageUrl(`${subPackagePaths.hotel}/home/${page}/index`, query)))
}
