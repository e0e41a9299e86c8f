import type { LimitedGoods } from '@/core/utils/purchase-rules'
import { ask, askList, askPage, type Id, type PageOf } from './call'

export interface RouteLabel {
  labelId?: Id
  name?: string
}

/** A route in a list. Money is fen. */
export interface RouteProductListItem {
  id: string
  name?: string
  productCoverUrl?: string
  rate?: number
  categoryName?: string
  labels?: RouteLabel[]
  lowestPrice?: number
  currentPrice?: number
  /** A `RepertoryType`; with `reportUserDate` it tells whether the calendar has run out. */
  repertoryType?: number
  /** The last day that has a price. */
  reportUserDate?: string
}

export interface RouteProductQuery extends PageOf {
  name?: string
  /** A `RouteSortType`; the lists of shops and destinations have codes of their own. */
  sortType?: number
  /** Fen. */
  lowestPriceMin?: number
  lowestPriceMax?: number
  subMchId?: Id
  categoryId?: Id
  category?: Id
  categoryType?: string
  /** "YYYY-MM-DD". */
  planDate?: string
  /** 8 stands for eight days or more. */
  travelDays?: number[]
  travelPersonNum?: string
  /** Yuan; the service filters by the two bounds. */
  priceRange?: unknown[]
}

export const listRouteProducts = (query: RouteProductQuery) =>
  askPage<RouteProductListItem>('/product/client/product/coupon/listProduct', query)

/** Routes in a small car for a small group. */
export const listSmallCarGroup = (query: RouteProductQuery & { mobile?: string }) =>
  askPage<RouteProductListItem>('/product/client/product/coupon/smallCarGroup', query)

/** A route as its own page and its order form read it. Money is fen. */
export interface RouteProductDetail extends LimitedGoods {
  id: string
  name?: string
  headline?: string
  coverUrl?: string
  productCoverUrl?: string
  pictureUrl?: string[]
  labels?: RouteLabel[]
  categoryId?: Id
  travelDays?: number
  /** What one pays in a group; takes the place of `currentPrice` on the page. */
  collagePrice?: number
  currentPrice?: number
  /** Of a child. */
  currentSecondPrice?: number
  originalCost?: number
  openOriginalCost?: boolean
  purchasedNumber?: number
  /** 0: sold out. */
  surplusNum?: number
  mchId?: string
  subMchId?: string
  /** A `ProductAuthedFlag`. */
  authed?: number
  procureVo?: { customerMchId?: string }
  /** A `NeedUseDateFlag`. */
  needUseDate?: number
  /** HTML. */
  pictureTextInfo?: string
  packageContent?: string
  useRule?: string
  refundRulesText?: string
  rate?: number
  goodRatePercent?: number
  rateNum?: number
  isCollect?: boolean
  freeShipping?: number
  returnSet?: number
  returnDays?: number
  returnTime?: string
  autoCheckDays?: number
  /** An `ExpireSetting`. */
  expireSetting?: number
}

export const getRouteProductDetail = (id: Id) => ask<RouteProductDetail>('/product/client/product/coupon/detailProduct', { id })

/** A day of departure. */
export interface RouteUsableDate {
  /** "YYYY-MM-DD". */
  canUseDate?: string
  /** As in "周三". */
  week?: string
  /** Fen; nothing where the day can't be booked. */
  currentPrice?: number
  /** Of a child. */
  currentSecondPrice?: number
}

export const queryCanUseDate = (id: Id) => askList<RouteUsableDate>('/product/client/product/coupon/queryCanUseDate', { id })
