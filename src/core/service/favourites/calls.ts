/*
 * Builds the request that adds a favourite or takes it back, without sending it. `favouriteCalls`
 * is looked up by line of business, and the function found there turns a `FavouriteItem` into
 * address, method, body and headers. `collected` is the state before the change, so most entries
 * derive from it the flag, path or method for the opposite state. Hotels and homestays share
 * `stay`, which needs the kind of favourite as well. A line of business without an entry gives
 * undefined, which the caller has to handle.
 */
import type { ApiRequest } from '@/core/apis/request'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { HotelFavouriteType, HotelSource } from '@/core/enums/hotel'
import { buildQuery, toQueryString } from '@/core/utils/query'

/** Something to keep, as its line of business knows it. */
export interface FavouriteItem {
  businessType?: string | number
  bizType?: string | number
  spuId?: string | number
  /** It is a favourite now. */
  collected?: boolean
  goodsName?: string
  coverUrl?: string
  /** Routes: the seller. */
  merchantId?: string
  subMchId?: string
  /** The user who keeps it, for services that ask. */
  user?: { userId: string; nickName?: string }
  extInfo?: {
    /** Supplier of a hotel. */
    type?: string
    id?: string | number
    address?: string
    provinceCode?: string
    cityCode?: string
    description?: string
  }
  /** What a page sends besides, in the words of the service. */
  more?: Record<string, string | number | undefined>
}

type Params = Record<string, string | number | undefined>
type Call = Pick<ApiRequest, 'url' | 'method' | 'data' | 'headers'>

const { enjoy, hotel, httpServer, live, road, show, shopping, ticket } = apiPrefixes

const post = (url: string, data?: Params): Call => ({ url, method: 'POST', data })
/**
 * The body is already a query string here, so the header has to name the form encoding. `data`
 * must follow the spread, which brings an undefined `data` of its own.
 */
const postForm = (url: string, data: Params): Call => ({
  ...post(url),
  data: toQueryString(data),
  headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
})

/**
 * Adding and removing name the id differently. `TXFC` with id 5 is added as `sellerId=5` but
 * deleted as `id=5`; `PMS_HOTEL` uses `sellerId` both times; `HOT` is added as `itemId` and
 * deleted as `id`.
 */
function stay(type: HotelFavouriteType, id: string | number | undefined, collected?: boolean): Call {
  if (collected) {
    const data = { [type === HotelFavouriteType.PMS_HOTEL ? 'sellerId' : 'id']: id, type }
    // The same fields go into the address and into `data`.
    return { url: `${hotel}/favorite/delete${buildQuery(data)}`, method: 'DELETE', data }
  }
  return type === HotelFavouriteType.HOT
    ? postForm(`${hotel}/favorite/storeHotItem`, { itemId: id, type })
    : postForm(`${hotel}/favorite/storeSeller`, { sellerId: id, type })
}

const homestayTypes: Readonly<Record<string, HotelFavouriteType | undefined>> = {
  [HotelSource.hotel]: HotelFavouriteType.TXFC,
  [HotelSource.pms]: HotelFavouriteType.PMS_HOTEL,
}

/** Line of business → the call that turns a favourite over. Food has a request of its own. */
export const favouriteCalls: Readonly<Record<string, ((item: FavouriteItem) => Call) | undefined>> = {
  [BusinessType.Scenic]: ({ spuId, collected, user }) =>
    post(`${ticket}/scenic-travel-api/userCollect/userFavorite`, {
      collectType: 0,
      status: collected ? 0 : 1,
      collectId: spuId,
      userId: user?.userId,
    }),
  // A hotel of the `pms` source is known by `extInfo.id`, any other by `spuId`. A missing
  // `extInfo` counts as the latter.
  [BusinessType.Hotel]: ({ spuId, collected, extInfo }) =>
    extInfo?.type === HotelSource.pms
      ? stay(HotelFavouriteType.PMS_HOTEL, extInfo.id, collected)
      : stay(HotelFavouriteType.TXFC, spuId, collected),
  // An unknown or missing source falls back to `HOT`. The id comes from `extInfo` in each case, so
  // `spuId` has no effect here.
  [BusinessType.Homestay]: ({ collected, extInfo }) => stay(homestayTypes[extInfo?.type ?? ''] ?? HotelFavouriteType.HOT, extInfo?.id, collected),
  [BusinessType.Route]: ({ spuId, collected, merchantId, subMchId }) =>
    post(`${road}/product/client/product/coupon/collectProduct`, {
      collectType: 1,
      status: collected ? 0 : 1,
      productId: spuId,
      merchantId,
      subMchId,
    }),
  // The path tells adding from removing, and the id travels in the address: this POST has no body.
  [BusinessType.Buy]: ({ spuId, collected }) =>
    post(`${shopping}/wsc/api-vuser/favourite/${collected ? 'outDelAddItem' : 'outAddItem'}${buildQuery({ itemId: spuId })}`),
  // `cancel` is 2 for what is a favourite now and 1 otherwise, not the 0 and 1 of other entries.
  // `more` comes last, so a field that the page sends replaces one of the same name above it.
  [BusinessType.Entertainment]: ({ spuId, collected, goodsName, coverUrl, extInfo, more }) =>
    post(`${enjoy}/smart-travel-admin/hotwordsstroe/save`, {
      activityId: spuId,
      cancel: collected ? 2 : 1,
      activityName: goodsName,
      picUrl: coverUrl,
      activityAddree: extInfo?.address,
      provinceCode: extInfo?.provinceCode,
      introduce: extInfo?.description,
      cityCode: extInfo?.cityCode,
      ...more,
    }),
  // Sends the same request whatever `collected` says, as does the entry below.
  [BusinessType.Strategy]: ({ spuId }) => postForm(`${show}/strategy/saveCollect`, { strategyId: spuId }),
  [BusinessType.Recommend]: ({ spuId }) => post(`${show}/talentRecommend/saveCollect${buildQuery({ talentRecommendId: spuId })}`),
  // `action` equals the present state, 1 for a favourite, while `status` of a scenic spot is 0
  // then. The flags of these services can't be merged into one helper.
  [BusinessType.Activity]: ({ spuId, collected }) =>
    post(`${httpServer}/activity/calendar/collect`, { action: collected ? 1 : 0, activityId: spuId }),
  [BusinessType.Sonvale]: ({ spuId, collected }) => postForm(`${httpServer}/audio/collect`, { productId: spuId, favorite: collected ? 0 : 1 }),
  [BusinessType.ExcitingVideo]: ({ spuId, collected, user }) =>
    post(`${live}/video-record/collect`, { enable: collected ? 0 : 1, vid: spuId, userName: user?.nickName, userId: user?.userId }),
}
