import { ask, askPage, type Id, type PageOf } from './call'
import type { RouteProductListItem } from './products'

/** The agencies behind the routes. */
export interface SubMerchantListItem {
  subMchId: string
  name?: string
  logo?: string
  cityName?: string
}

export const listSubMerchants = (page: PageOf) => askPage<SubMerchantListItem>('/merchants/client/subMch/list', page)

export interface SubMerchantInfo {
  subMchId: string
  merchantId?: string
  name?: string
  avatar?: string
  productTotalNum?: number
  placeName?: string
  phone?: string
  /** The picture of the business licence. */
  license?: string
}

export const getSubMerchantInfo = (subMchId: Id) => ask<SubMerchantInfo>('/merchants/client/subMch/info', { subMchId })

/** The seller as the page of a route, and of an order, shows it. */
export interface RouteSubMerchant {
  subMchId?: string
  name?: string
  address?: string
  phone?: string | string[]
}

/** With `filter` the service leaves out sellers who are gone. */
export const getWechatSubMerchant = (seller: { subMchId?: Id; filter?: true }) =>
  ask<RouteSubMerchant>('/merchants/wechat-sub/selectOne', seller)

export const queryRouteProductsBySubMchId = (subMchId: Id) =>
  ask<{ list?: RouteProductListItem[]; total?: number }>('/product/client/product/coupon/queryForListBySubMchId', { subMchId })
