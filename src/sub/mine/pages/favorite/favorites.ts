/*
 * Holds what the favourites page needs to know of a record: the tabs to filter by, whether it is
 * shown, the address of its cover and the item passed on when the heart is tapped. The functions
 * are pure and branch on `businessType`, compared strictly, so it has to be a number.
 */
import type { UserInfo } from '@/core/apis/account-settings'
import type { FavoriteRecord } from '@/core/apis/personal-records'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import type { Options } from '@/core/enums/tables'
import type { FavouriteItem } from '@/core/service/favourites'
import { imageProcessSuffix } from '@/core/utils/storage-image'

const { Scenic, Hotel, Route, Foods, Buy, Entertainment, Activity, ExcitingVideo, Sonvale, Recommend } = BusinessType

/**
 * The first tab's 0 stands for all kinds; the other values are business types.
 */
export const favoriteTabs: Options = [
  { value: 0, label: '全部' },
  { value: Scenic, label: '景区门票' },
  { value: Hotel, label: '民宿/酒店' },
  { value: Route, label: '路线/定制' },
  { value: Foods, label: '团购' },
  { value: Buy, label: '购物' },
  { value: Entertainment, label: '文娱' },
  { value: Activity, label: '活动' },
  { value: ExcitingVideo, label: '精彩视频' },
]

/** Kept, but without a page here. */
export const isShown = ({ businessType }: FavoriteRecord) => businessType !== Recommend && businessType !== Sonvale

/** Food tells the path of its cover alone. */
export function favoriteCoverUrl({ businessType, url = '' }: FavoriteRecord): string {
  const address = businessType === Foods ? apiPrefixes.foodObsUrl + url : url
  // An address with "gif" anywhere in it is left without the image suffix; the others get one for
  // a height of 300.
  return address.includes('gif') ? address : address + imageProcessSuffix({ imgUrl: address, h: 300 })
}

/** What its line of business is told when the heart is tapped. */
export function itemOf({ id, businessType, productId, merchantId, subMchId, type }: FavoriteRecord, user?: UserInfo | null): FavouriteItem {
  // Routes and shopping goods go by their product id, other kinds by the record's `id`. `extInfo`
  // carries the record's `id` in both cases.
  const isKnownByProduct = businessType === Route || businessType === Buy
  return {
    businessType,
    spuId: isKnownByProduct ? productId : id,
    merchantId,
    subMchId,
    user: user ?? undefined,
    extInfo: { id, type },
  }
}
