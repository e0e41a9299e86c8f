import { deleteHotelFavourite, storeHotelFavourite } from '@/core/apis/hotel/favourites'
import type { Id } from '@/core/apis/hotel/call'
import type { HotelListItem } from '@/core/apis/hotel/search'
import { BusinessType } from '@/core/enums/business-type'
import { HotelFavouriteType, HotelItemType } from '@/core/enums/hotel'
import { requireSignIn } from '@/core/service/auth/require-sign-in'
import { sendFavourite } from '@/core/service/favourites/send-favourite'

/** Turns the mark of a hotel, homestay or package over; false where it stays. `id` is the seller's, or that of a package. */
export async function turnHotelFavourite(isKept: boolean, favourite: { id: Id; type: number }, kept = '收藏成功'): Promise<boolean> {
  if (!requireSignIn()) return false
  const send = isKept ? deleteHotelFavourite : storeHotelFavourite
  return sendFavourite(`hotel ${favourite.id}`, isKept, () => send(favourite), { kept, dropped: '取消收藏成功' })
}

/** Packages among hotels stand for the hotel behind them. */
function favouriteOf({ type, id, hotelId = id, linkBusinessLine }: HotelListItem) {
  if (type === HotelItemType.PMS_DINGDANLL) return { id, type: HotelFavouriteType.PMS_HOTEL }
  if (type === HotelItemType.HOT && linkBusinessLine === BusinessType.Homestay) return { id, type: HotelFavouriteType.HOT }
  return { id: hotelId, type: HotelFavouriteType.TXFC }
}

export const toggleHotelFavourite = (item: HotelListItem) => turnHotelFavourite(Boolean(item.isCollect), favouriteOf(item))
