/*
 * Finds the address to which a change of a favourite is sent; the parameters are put together by
 * the caller. `favouriteEndpoints` picks a function by line of business, and that gets the
 * parameters, the state before the change and, for hotels, the source. Many addresses are fixed,
 * so there the new state has to be told by the parameters. The others put an id into the query or
 * choose the path by `collected`. The paths also stand in `favouriteCalls`, and a changed one has
 * to be changed in both places.
 */
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { HotelSource } from '@/core/enums/hotel'
import { buildQuery } from '@/core/utils/query'

/** What is sent to say which thing becomes a favourite, or stops being one. */
export type FavouriteParams = Record<string, string | number | undefined>

interface Change {
  params: FavouriteParams
  /** The state before the change: a favourite is taken back. */
  collected: boolean
  /** Supplier of a hotel. */
  source?: string
}

const { enjoy, hotel, httpServer, live, road, show, shopping, ticket } = apiPrefixes

/**
 * `idKey` matters for deleting alone: it is both the parameter that is read and its name in the
 * query. With `sellerId` 5 and `collected` true, `pmsHotel` gives `/favorite/delete` with
 * `sellerId` 5 and the `type`; with false, just `addPath`.
 */
const hotelEndpoint =
  (idKey: string, addPath: string) =>
  ({ params, collected }: Change) =>
    hotel + (collected ? `/favorite/delete${buildQuery({ [idKey]: params[idKey], type: params.type })}` : addPath)

const supplierHotel = hotelEndpoint('id', '/favorite/storeSeller')
const pmsHotel = hotelEndpoint('sellerId', '/favorite/storeSeller')
const hotSaleHotel = hotelEndpoint('id', '/favorite/storeHotItem')

const homestays: Readonly<Record<string, typeof supplierHotel | undefined>> = {
  [HotelSource.hotel]: supplierHotel,
  [HotelSource.pms]: pmsHotel,
}

/** Line of business → where its favourites change. Food has a request of its own. */
export const favouriteEndpoints: Readonly<Record<string, ((change: Change) => string) | undefined>> = {
  [BusinessType.Scenic]: () => `${ticket}/scenic-travel-api/userCollect/userFavorite`,
  [BusinessType.Hotel]: (change) => (change.source === HotelSource.pms ? pmsHotel : supplierHotel)(change),
  // A homestay without a known source counts as a hot-sale one, whereas a hotel in the entry above
  // falls back to `supplierHotel`.
  [BusinessType.Homestay]: (change) => (homestays[change.source ?? ''] ?? hotSaleHotel)(change),
  [BusinessType.Route]: () => `${road}/product/client/product/coupon/collectProduct`,
  // The parameter is called `id` here but `itemId` in the query; under another name it would be
  // missing from the address.
  [BusinessType.Buy]: ({ params, collected }) =>
    `${shopping}/wsc/api-vuser/favourite/${collected ? 'outDelAddItem' : 'outAddItem'}${buildQuery({ itemId: params.id })}`,
  [BusinessType.Entertainment]: () => `${enjoy}/smart-travel-admin/hotwordsstroe/save`,
  [BusinessType.Strategy]: () => `${show}/strategy/saveCollect`,
  [BusinessType.Recommend]: ({ params: { talentRecommendId } }) =>
    `${show}/talentRecommend/saveCollect${buildQuery({ talentRecommendId })}`,
  [BusinessType.Activity]: () => `${httpServer}/activity/calendar/collect`,
  [BusinessType.Sonvale]: () => `${httpServer}/audio/collect`,
  [BusinessType.ExcitingVideo]: () => `${live}/video-record/collect`,
}
