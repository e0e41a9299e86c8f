import { apiPrefixes } from '@/core/config'
import type { DecorationGoods } from '@/core/service/jump-page/decoration-targets'
import { dataOr, dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

export interface CarouselConfig {
  /** Units of the 750-wide design. */
  height?: number
  /** Seconds; 0 doesn't move by itself. */
  interval?: number
}

export const getCarouselConfig = (): Promise<CarouselConfig> =>
  apiRequest<CodeEnvelope<CarouselConfig>>({ url: `${apiPrefixes.httpServer}/mall/setting/getCarouselConfig` }).then(
    dataOr<CarouselConfig>({ height: 240, interval: 3 }),
  )

/** Something to buy next; its price is fen. */
export interface RecommendedGoods extends DecorationGoods {
  id?: string
  mchId?: string
  activityId?: string
  businessTypeId?: number
  name?: string
  goodsName?: string
  url?: string
  coverUrl?: string
  price?: number
  /** Hotels have a price a day, by "YYYY-MM-DD". */
  datePrice?: Record<string, number | undefined>
}

export type AllBizRecommendations = Partial<Record<string, RecommendedGoods[]>>

export const queryAllBizRecommendProduct = (order: { orderId: string; linkBusinessLine: string | number }) =>
  apiRequest<CodeEnvelope<AllBizRecommendations>>({
    url: `${apiPrefixes.httpServer}/userOrder/queryAllBizRecommendProduct`,
    data: order,
  })

/** What the stub of a ticket is good for elsewhere. */
export interface TicketStubActivity {
  ticketRootId: string
  activityId: string
  posterUrl: string
}

export interface TicketStubQuery {
  subjectId: string
  ticketType?: number
  productId?: string
}

/** Those that have a poster to show. */
export const queryOngoingActivityList = (query: TicketStubQuery): Promise<TicketStubActivity[]> =>
  apiRequest<CodeEnvelope<TicketStubActivity[]>>({
    url: `${apiPrefixes.ticketWalletServer}/ticket/roots/activity/queryOngoingActivityList`,
    method: 'POST',
    data: query,
  })
    .then(dataOr<TicketStubActivity[]>([]))
    .then((activities) => activities.filter(({ posterUrl }) => posterUrl))

export interface CouponPageSetting {
  isNeedJump?: boolean
  pageUrl?: string
}

/** Whether a purchase leads on to a page of coupons once it is paid or used. An extra: nobody is told that it failed. */
export const getBizCouponPageSetting = (goods: { bizType: number; goodsId?: string }, timeout?: number): Promise<CouponPageSetting> =>
  apiRequest<CodeEnvelope<CouponPageSetting>>({
    url: `${apiPrefixes.httpServer}/ticketEconomy/couponPageSetting/getBizCouponPageSetting`,
    data: goods,
    timeout,
    toast: false,
  }).then(dataOrReject)
