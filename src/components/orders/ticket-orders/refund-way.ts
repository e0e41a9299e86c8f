import dayjs from 'dayjs'
import type { Answer } from '@/core/apis/answers'
import type { RefundCheck } from '@/core/apis/ticket/refunds'
import { ResponseCode } from '@/core/enums/response-code'
import { RefundType } from '@/core/enums/scenic-refund'
import { awaitsOutsideTicket, type ScenicOrderState } from '@/core/orders/scenic-orders'

/** What the way into a refund needs to know of an order. */
export interface RefundableOrder extends ScenicOrderState {
  orderId: string
  orderTime?: string
  isPartialRefund?: boolean | number
  /** Number of its tickets. */
  count: number
  shopName?: string
  productName?: string
  pictureUrl?: string
  playDate?: string
  /** Fen. */
  price?: number
}

/** Where the check of the service leads: to a form, to the choice between two, or to a notice. */
export type RefundWay = { form: RefundType } | { choice: true } | { settling: true } | { notice: string }

const hour = 60 * 60 * 1000

export function refundWay(order: RefundableOrder, answer: Answer<RefundCheck>): RefundWay {
  const { errorCode, message } = answer
  if (errorCode === ResponseCode.isSettlementTime) return { settling: true }
  if (errorCode !== ResponseCode.errorCode) return { notice: message || '暂时不能申请退款，请稍后再试' }

  const { hasPartialCheck, hasSuccessFulRefund, sysCurrentTime } = answer.data ?? {}
  if (order.isPartialRefund && order.count > 1) {
    return hasPartialCheck || hasSuccessFulRefund ? { form: RefundType.part } : { choice: true }
  }
  const isFresh = dayjs(sysCurrentTime).diff(order.orderTime) <= hour
  return awaitsOutsideTicket(order) && isFresh ? { notice: '当前订单待出票，下单1小时后可申请退款。' } : { form: RefundType.all }
}
