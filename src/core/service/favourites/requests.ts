/*
 * Builds what a service is told when a heart is tapped, without sending it. The line of business
 * picks a builder from `favouriteRequests`; a line that isn't listed gives undefined, which
 * callers have to handle. `collected` is the state before the tap, so true builds the removal.
 * Most builders go through `post`, while hotels and homestays share `hotelRequest`, which changes
 * the method as well.
 */
import { BusinessType } from '@/core/enums/business-type'
import { HotelFavouriteType, HotelSource } from '@/core/enums/hotel'
import type { FavouriteParams } from './endpoints'

/** A card in a listing, as its heart knows it. */
export interface FavouriteItem {
  businessType?: string | number
  bizType?: string | number
  spuId?: string | number
  /** It is a favourite now. */
  collected?: boolean
  goodsName?: string
  coverUrl?: string
  /** Routes: who sells them. */
  merchantId?: string
  subMchId?: string
  /** Who keeps it, for services that ask. */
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
}

interface FavouriteRequest {
  method: string
  params: FavouriteParams
  headers?: Record<string, string>
}

/**
 * One object shared by every form request built here: changing it on one request would change it
 * on the others.
 */
export const formHeaders = { 'Content-Type': 'application/x-www-form-urlencoded' }

const post = (params: FavouriteParams): FavouriteRequest => ({ method: 'POST', params })

/**
 * Only adding is sent as a form; removal is a DELETE without headers of its own.
 */
const hotelRequest = (collected: boolean | undefined, params: FavouriteParams): FavouriteRequest =>
  collected ? { method: 'DELETE', params } : { ...post(params), headers: formHeaders }

/**
 * A `pms` hotel goes by the supplier's `extInfo.id`, any other by `spuId`.
 */
function hotel({ spuId, collected, extInfo }: FavouriteItem): FavouriteRequest {
  if (extInfo?.type === HotelSource.pms) {
    return hotelRequest(collected, { sellerId: extInfo.id, type: HotelFavouriteType.PMS_HOTEL })
  }
  // The id changes its name with the direction: `spuId` 7 is added as `sellerId: 7` and removed as
  // `id: 7`.
  return hotelRequest(collected, { [collected ? 'id' : 'sellerId']: spuId, type: HotelFavouriteType.TXFC })
}

/** Each kind of homestay has its own code, and its own name for the id when it is added. */
function homestay({ collected, extInfo }: FavouriteItem): FavouriteRequest {
  // `spuId` isn't read for a homestay, so a card without `extInfo.id` sends an undefined id.
  const id = extInfo?.id
  if (extInfo?.type === HotelSource.pms) return hotelRequest(collected, { sellerId: id, type: HotelFavouriteType.PMS_HOTEL })
  if (extInfo?.type === HotelSource.hotel) {
    return hotelRequest(collected, { [collected ? 'id' : 'sellerId']: id, type: HotelFavouriteType.TXFC })
  }
  // Any other type ends here, a missing one too.
  return hotelRequest(collected, { [collected ? 'id' : 'itemId']: id, type: HotelFavouriteType.HOT })
}

/** Line of business → what its service is told when a heart is tapped. */
export const favouriteRequests: Readonly<Record<string, ((item: FavouriteItem) => FavouriteRequest) | undefined>> = {
  // `status` is the state wanted after the tap: 1 keeps, 0 drops.
  [BusinessType.Scenic]: ({ spuId, collected, user }) =>
    post({ collectType: 0, status: collected ? 0 : 1, collectId: spuId, userId: user?.userId }),
  [BusinessType.Hotel]: hotel,
  [BusinessType.Homestay]: homestay,
  [BusinessType.Route]: ({ spuId, collected, merchantId, subMchId }) =>
    post({ collectType: 1, status: collected ? 0 : 1, productId: spuId, merchantId, subMchId }),
  // The two directions share no field: removal names just `ids`, adding needs the type and status
  // too.
  [BusinessType.Foods]: ({ spuId, collected }) =>
    post(collected ? { ids: spuId } : { type: 'store', status: 2, collectionId: spuId }),
  // `collected` isn't read, so adding and removing build the same request. `Strategy` and
  // `Recommend` do likewise.
  [BusinessType.Buy]: ({ spuId }) => post({ id: spuId }),
  // `cancel` isn't a 0/1 flag: 1 adds and 2 takes back.
  [BusinessType.Entertainment]: ({ spuId, collected, goodsName, coverUrl, extInfo }) =>
    post({
      activityId: spuId,
      cancel: collected ? 2 : 1,
      activityName: goodsName,
      picUrl: coverUrl,
      activityAddree: extInfo?.address,
      provinceCode: extInfo?.provinceCode,
      introduce: extInfo?.description,
      cityCode: extInfo?.cityCode,
    }),
  [BusinessType.Strategy]: ({ spuId }) => ({ ...post({ strategyId: spuId }), headers: formHeaders }),
  [BusinessType.Recommend]: ({ spuId }) => post({ talentRecommendId: spuId }),
  // The other way round from `status` above: 1 takes back, 0 adds.
  [BusinessType.Activity]: ({ spuId, collected }) => post({ action: collected ? 1 : 0, activityId: spuId }),
  [BusinessType.Sonvale]: ({ spuId, collected }) => ({ ...post({ productId: spuId, favorite: collected ? 0 : 1 }), headers: formHeaders }),
  [BusinessType.ExcitingVideo]: ({ spuId, collected, user }) =>
    post({ enable: collected ? 0 : 1, vid: spuId, userName: user?.nickName, userId: user?.userId }),
}
