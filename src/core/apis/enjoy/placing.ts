import type { OrderCoupon } from '@/core/apis/coupon-record'
import type { Answer } from '../answers'
import { encrypted, placing } from '../calls'
import { ask, send, type Id } from './call'

/** Days, sessions and tickets of a show, and the order for them. Money is fen. */
export interface UsableDate {
  canUseDate: string
  week?: string
}

export const queryActivityUsableDates = (id: Id) =>
  ask<UsableDate[] | undefined>('/product/ticket/weixin/queryCanUseDateByProductId', { id }).then((dates) => dates ?? [])

export interface ShowTicket {
  id: string
  productId?: string
  productTicketName?: string
  currentPrice?: number
  subMchId?: string
  sessionId?: Id
  /** A `SessionConsume`. */
  sessionConsume?: number
  /** An `EnjoyTicketType`. */
  ticketType?: number
  /** Viewers of one ticket for several. */
  peopleNum?: number
  /** The service spells them so. */
  purchaseQuantiyAtLeast?: number
  purchaseQuantiyAtMost?: number
  /** A `RepertoryType`, with the stock that it names. */
  repertoryType?: number
  productTotal?: number
  stockDayNum?: number
  /** How many the user may buy, and has bought. */
  limitIdNum?: number
  idSaleNumber?: number
  saltBeginTime?: string
  saltEndTime?: string
  /** Of each day. */
  payBeginTime?: string
  payEndTime?: string
  /** A `TicketValidityType`. */
  validityType?: number
  validityEndTime?: string
  isResidualInventory?: boolean
  returnRule?: string
}

export interface ShowSession {
  sessionId?: Id
  beginTime?: string
  endTime?: string
  /** Its tickets are good for the whole day. */
  noSession?: boolean
  productTickets?: ShowTicket[]
}

export const queryActivitySurplusStock = (productId: Id, sessionDate: string) =>
  ask<ShowSession[] | undefined>('/product/ticket/weixin/queryTicketSurplusStockNew', { productId, sessionDate }).then((sessions) => sessions ?? [])

export interface ActivityOrderBody {
  purchaserId: string
  purchaserName: string
  purchaserPhone: string
  purchaserCardType: number | string
  purchaserCardNo: string
  purchaserOpenId: string
  productId: Id
  productTicketId: Id
  quantity: number
  orderItemDto: { id: string; userId?: string; name: string; cardType: string; cardNo: string; phone: string }[]
  useStartTime: string
  useEndTime: string
  periodId?: Id
  periodStartTime?: string
  periodEndTime?: string
  couponInfos: OrderCoupon[]
}

/** The answer's data is the id of the new order; for an order placer. */
const place = (path: string) => (data: object) => send<string>(path, data, { ...encrypted, ...placing })

export const placeActivityOrder: (body: ActivityOrderBody) => Promise<Answer<string>> = place('/order/client/pay/placeOrderEncrypt')

export interface MovieOrderBody {
  couponInfos: OrderCoupon[]
  accessToken: string
  purchaserOpenId: string
  purchaserPhone: string
  recordId: string
  /** A `PurchaseScenario`. */
  scenarios: number
  autoSeatAdjust: 0 | 1
}

export const placeMovieOrder: (body: MovieOrderBody) => Promise<Answer<string>> = place('/order/client/movie/pay/placeOrderEncrypt')
