/*
 * Turns an order into the labelled rows of its fact list, from order number to visiting day and
 * session. Coupons stand after the order's sum, one row for each, so two platform coupons give two
 * rows with the same label.
 */
import type { Facts } from '@/components/facts/fact-list/facts'
import type { ScenicOrderDetail } from '@/core/apis/ticket/orders'
import { formatSum } from '@/core/utils/format'
import { phrase } from '@/core/utils/phrase'

/** The ticket that was bought, and for how much. */
export function ticketFacts(detail: ScenicOrderDetail): Facts {
  const { periodStartTime, periodEndTime } = detail.orderProductAttribute ?? {}
  const { platformOrderCouponDetailList = [], subjectOrderCouponDetailList = [] } = detail
  // The minus is plain text in front of the formatted sum, so a discount has to come as a positive
  // amount.
  const deduction = (fen?: number) => `-${formatSum(fen)}`
  // Without a start time the last entry is an empty value, not a row, and the list has to skip it.
  return [
    { label: '订单编号', text: detail.orderId, copies: true },
    { label: '下单时间', text: detail.createTime },
    { label: '商品数量', text: phrase`x${detail.quantity}` },
    { label: '商品单价', text: formatSum(detail.saleUnitPrice) },
    { label: '订单金额', text: formatSum(detail.currentPrice) },
    ...platformOrderCouponDetailList.map(({ actualDiscountAmount }) => ({ label: '平台优惠券', text: deduction(actualDiscountAmount) })),
    ...subjectOrderCouponDetailList.map(({ subjectName = '', actualDiscountAmount }) => ({ label: subjectName, text: deduction(actualDiscountAmount) })),
    { label: '游玩日期', text: detail.fixedTime },
    periodStartTime && { label: '场次时间', text: `${periodStartTime}-${periodEndTime ?? ''}` },
  ]
}
