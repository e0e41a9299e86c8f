import { apiPrefixes } from '@/core/config'
import { PublicCouponFlag } from '@/core/enums/coupon'
import { dataOrReject } from './answers'
import type { CouponClaimResult, CouponCommodity, CouponRecord, UsableCouponGroup } from './coupon-record'
import { apiRequest, type CodeEnvelope, type RequestOptions } from './request'

export type { CouponClaimResult, CouponCommodity, CouponRecord, UsableCouponGroup } from './coupon-record'

const market = `${apiPrefixes.httpServer}/market/coupon`

const post = <T>(path: string, data: object, options?: RequestOptions) =>
  apiRequest<CodeEnvelope<T>>({ url: market + path, method: 'POST', data, ...options })

const get = <T>(url: string, data: object) => apiRequest<CodeEnvelope<T>>({ url, data })

const encrypted: RequestOptions = { encrypt: true, decrypt: true }

export const receiveCoupon = (activityId: string | number) =>
  post<CouponClaimResult>('/receiveCoupon', { activityId }, { ...encrypted, loading: true })

/** Everything that a widget of a decorated page gives; callers show the answer's message. */
export const batchReceiveCoupon = (widget: { firstSceneId: string; secondSceneId: string }) =>
  post<CouponClaimResult>('/batchReceiveCoupon', widget, { ...encrypted, loading: true, toast: false })

export const queryCouponDetail = (activityId: string) => post<CouponRecord>('/queryCouponDetail', { activityId })
export const queryUserCouponDetail = (userCouponId: string) => post<CouponRecord>('/queryUserCouponDetail', { userCouponId })

export interface CouponPage<T> {
  recordList?: T[]
  totalCount?: number
  currentCount?: number
  hasNextPage?: boolean
}

interface WalletQuery {
  pageNum: number
  pageSize: number
  sortType?: number
  useStatusList?: number[]
  /** `BusinessType`s as text; all of them without it. */
  businessIdList?: string[]
}

/** What the user has. */
export const queryUserCouponPage = (query: WalletQuery) =>
  post<CouponPage<CouponRecord>>('/queryUserCouponPage', { ...query, publicCouponFlag: PublicCouponFlag.private })

/** What the user may still claim. */
export const queryCanReceiveCouponPage = (query: object) =>
  post<CouponRecord[]>('/queryCanReceiveCouponList', { ...query, publicCouponFlag: PublicCouponFlag.public })

/** A whole house has no `skuId`: the user has yet to choose a room. */
export type CouponGoods = Pick<CouponCommodity, 'businessId' | 'categoryId' | 'shopId' | 'spuId'> & Partial<Pick<CouponCommodity, 'skuId'>>

interface ClaimableQuery {
  subjectId?: string
  commodityLevel?: CouponGoods
  publicCouponFlag?: number
}

/** The coupons that may be claimed for these goods. */
export const queryCanReceiveCoupons = (query: ClaimableQuery): Promise<CouponRecord[]> =>
  post<CouponRecord[]>('/queryCanReceiveCouponList', { publicCouponFlag: PublicCouponFlag.public, ...query })
    .then(dataOrReject)
    .then((coupons) => coupons ?? [])

/** The user's coupons that concern these goods, by issuer. Rejects when the service can't say: that mustn't look like having none. */
export const queryUsableCoupons = (order: {
  commodityList: CouponCommodity[]
  subjectIdList?: string[]
}): Promise<UsableCouponGroup[]> => post<UsableCouponGroup[] | undefined>('/queryUsableCoupon', order).then((answer) => dataOrReject(answer) ?? [])

interface RangeQuery {
  page: number
  pageSize: number
  couponId: string
}

/** Goods, and shops, that a coupon is good for. */
export const queryCouponProductScope = <T>(query: RangeQuery) =>
  get<CouponPage<T>>(`${market}/queryCouponProductScope`, query)
export const queryCouponStoreScope = <T>(query: RangeQuery) => get<CouponPage<T>>(`${market}/queryCouponStoreScope`, query)

const consumerCoupon = `${apiPrefixes.consumerCouponServer}/coupon/userCoupon`

/** A spending voucher, which the province pays out into a card wallet; every field is shown as sent. Money is yuan. */
export interface ConsumerCouponRecord {
  couponName?: string
  couponPrice?: number | string
  meetPrice?: number | string
  couponStartTime?: string
  couponEndTime?: string
  /** A `ConsumerCouponDrawFlag`. */
  drawFlag?: number
  /** Why it was not paid out. */
  drawMsg?: string
  /** A `ConsumerCouponStatus`. */
  status?: number
  /** Its first issue; asks for another one. */
  origReqId?: string
  /** JSON text of where it can be used. */
  targetUrl?: string
  couponPackageType?: number | string
  useCategory?: string
  useType?: string
  couponDetail?: string
}

/** Consumer coupons are another service's, with records of their own. */
export const queryConsumerCouponPage = (query: { page: number; limit: number; status: number | string }) =>
  get<{ records?: ConsumerCouponRecord[]; total?: number }>(`${consumerCoupon}/pageForUser`, query)
export const reissueConsumerCoupon = (origReqId: string) => get(`${consumerCoupon}/couponLog/reissue`, { origReqId })
