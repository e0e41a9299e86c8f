import type { CouponCommodity } from '../coupons'
import { get } from './call'

/** Seats that were picked on the cinema partner's site. Money is fen. */
export interface MovieConfirmInfo {
  title?: string
  posterUrl?: string
  session?: string
  /** Minutes. */
  duration?: number
  theatre?: { showType?: string; theatreName?: string; hallName?: string }
  chooseSeat?: { seat?: string }[]
  quantity?: number
  totalPrice?: number
  commodityDetailList?: CouponCommodity[]
  spuId?: string
  autoSeatAdjust?: boolean | number
  /** When the seats were picked, and the service's clock. */
  createTime?: string
  systemTime?: string
  /** HTML. */
  ticketPolicy?: string
}

/** Nothing once the seats are free again. */
export const queryMovieConfirmInfo = (recordId: string) =>
  get<MovieConfirmInfo | undefined>('/order/client/movie/order/getConfirmInfo', { recordId })
