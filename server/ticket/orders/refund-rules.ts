import { RefundFeeType, RefundRecordStatus } from '../../../src/core/enums/scenic-refund'
import { dayFromToday } from '../../lib/dates'
import type { Refund } from '../../user-orders/order'
import { refundState } from '../../user-orders/refunds'
import { canHappen } from '../../user-orders/status'
import type { TicketOrder } from './line'

type Ticket = TicketOrder['items'][number]

/** Per cent that the merchant keeps if the refund is asked for now. */
export function feeRateOf({ product, day }: TicketOrder): number {
  if (product.refundFeeType === RefundFeeType.noFee) return 0
  const isLate = product.refundFeeType !== RefundFeeType.unifiedCharging && day < dayFromToday(2)
  return isLate ? 50 : product.uniformFeeRate
}

/** Whole fen for each ticket; the rate is divided first, as the app does it. */
export const feeOn = (tickets: Ticket[], rate: number) =>
  tickets.reduce((sum, { paidPrice }) => sum + Math.trunc(paidPrice * (rate / 100)), 0)

export const isRefundable = (order: TicketOrder, item: Ticket) =>
  order.product.returnSet !== 0 && canHappen(order, 'refund', [item]) && (item.state !== 'expired' || order.product.expireSetting === 0)

const states = {
  applied: { status: RefundRecordStatus.apply, newStatusName: '退款中' },
  repaid: { status: RefundRecordStatus.success, newStatusName: '退款成功' },
  refused: { status: RefundRecordStatus.reject, newStatusName: '商家拒绝退款' },
}

export const refundStatus = (refund: Refund) => states[refundState(refund)]
