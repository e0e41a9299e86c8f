import type { HotelListItem } from '@/core/apis/hotel/search'
import { BusinessType } from '@/core/enums/business-type'
import { HotelFavouriteType, HotelItemType, HotelSource } from '@/core/enums/hotel'
import { toggleFavourite, type FavouriteItem } from '@/core/service/favourites'

export const saidOfStay = { kept: '收藏成功', dropped: '取消收藏成功' }

const sources: Readonly<Record<number, HotelSource | undefined>> = {
  [HotelFavouriteType.TXFC]: HotelSource.hotel,
  [HotelFavouriteType.PMS_HOTEL]: HotelSource.pms,
}

/** A hotel, a homestay or a package among the favourites; `id` is the seller's, or that of the package. */
export const favouriteStay = (type: HotelFavouriteType, id: FavouriteItem['spuId']): FavouriteItem => ({
  businessType: BusinessType.Homestay,
  extInfo: { type: sources[type], id },
})

/** Packages among hotels stand for the hotel behind them. */
export function favouriteOf({ type, id, hotelId = id, linkBusinessLine }: HotelListItem) {
  if (type === HotelItemType.PMS_DINGDANLL) return favouriteStay(HotelFavouriteType.PMS_HOTEL, id)
  if (type === HotelItemType.HOT && Number(linkBusinessLine) === BusinessType.Homestay) return favouriteStay(HotelFavouriteType.HOT, id)
  return favouriteStay(HotelFavouriteType.TXFC, hotelId)
}

export const toggleHotelFavourite = (item: HotelListItem) =>
  toggleFavourite({ ...favouriteOf(item), collected: Boolean(item.isCollect) }, saidOfStay)
