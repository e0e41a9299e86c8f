/*
 * Works out which tickets of an order can be given back, what the merchant keeps and how far a
 * refund has got. The functions only read the order they are handed. The status of a refund isn't
 * stored: it follows from the refuse reason and the present states of its tickets, so it moves on
 * by itself when they do.
 */
import { RefundFeeType, RefundRecordStatus } from '../../../src/core/enums/scenic-refund'
import { dateTime, dayFromToday } from '../../lib/dates'
import type { Order, RefundApplication, Ticket } from './store'

/** Per cent that the merchant keeps if the refund is asked for now. */
export function feeRateOf({ product, day }: Order): number {
  if (product.refundFeeType === RefundFeeType.noFee) return 0
  // A visit today or tomorrow is late, one in two days isn't; unifiedCharging takes the uniform
  // rate however near the day is.
  const isLate = product.refundFeeType !== RefundFeeType.unifiedCharging && day < dayFromToday(2)
  return isLate ? 50 : product.uniformFeeRate
}

/** Whole fen for each ticket; the rate is divided first, as the app does it. */
export const feeOn = (tickets: Ticket[], rate: number) =>
  tickets.reduce((sum, { paidPrice }) => sum + Math.trunc(paidPrice * (rate / 100)), 0)

export const isRefundable = ({ product }: Order, { state }: Ticket) =>
  product.returnSet !== 0 &&
  (state === 'toBeChecked' || state === 'toBeDrawn' || (state === 'expired' && product.expireSetting === 0))

export const refundedTickets = ({ tickets }: Order, { orderItemIds }: RefundApplication) =>
  tickets.filter(({ orderItemId }) => orderItemIds.includes(orderItemId))

export const isRepaid = (order: Order, application: RefundApplication) =>
  !application.refuseReason && refundedTickets(order, application).every(({ state }) => state === 'refunded')

export function refundStatus(order: Order, application: RefundApplication) {
  // Tested first, since refused tickets aren't refunded and would otherwise show as 退款中 for good.
  if (application.refuseReason) return { status: RefundRecordStatus.reject, newStatusName: '商家拒绝退款' }
  return isRepaid(order, application)
    ? { status: RefundRecordStatus.success, newStatusName: '退款成功' }
    : { status: RefundRecordStatus.apply, newStatusName: '退款中' }
}

export const refundSummaries = (order: Order) =>
  order.refunds.map((application) => ({
    refundId: application.refundId,
    orderItemList: application.orderItemIds,
    refundApplyTime: dateTime(application.appliedAt),
    ...refundStatus(order, application),
  }))
