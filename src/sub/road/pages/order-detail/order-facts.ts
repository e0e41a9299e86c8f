/*
 * Turns an order into the labelled rows of its detail page: the trip with its sums, the
 * travellers, and the record of ordering and paying. Each function reads the order alone and
 * changes nothing. A row that doesn't apply may leave a false or empty entry in its place.
 */
import type { Facts, FactsOfPeople } from '@/components/facts/fact-list/facts'
import { isUnpaid } from '@/components/orders/route-order-card/route-order-actions'
import type { RouteOrderDetail } from '@/core/apis/road/orders'
import { CouponSubject } from '@/core/enums/coupon'
import { NeedUseDateFlag } from '@/core/enums/route'
import { RouteOrderStatus } from '@/core/enums/route-order'
import { formatSum } from '@/core/utils/format'
import { maskMiddle, maskPhone } from '@/core/utils/mask'
import { ticketLines } from '../../ticket-lines'
import { tripDays } from '../../trip-days'

/**
 * Trips without a fixed day are settled first, so a start time that such an order may carry is not
 * shown. An empty result leaves out the row of dates.
 */
function datesOf({ useStartTime, orderProductAttribute: product, productVO }: RouteOrderDetail): string {
  if (productVO?.needUseDate === NeedUseDateFlag.no) return '使用期内任意一天出发'
  if (!useStartTime || !product) return ''
  const { leave, back } = tripDays(useStartTime, product.travelDays)
  return `${leave}出发 ${back}返程`
}

/** The trip that was booked, and for how much. */
export function tripFacts(order: RouteOrderDetail): Facts {
  const { orderProductAttribute: product, orderCouponDetailList: coupons = [] } = order
  const dates = datesOf(order)
  // Coupon ids are compared as strings, so a number matches as well. A cancelled order shows no
  // amount paid. For the others the same `paidPrice` is read, labelled as due while the order is
  // unpaid and as paid afterwards. The refund deadline needs both `returnSet` and the product.
  return [
    ...ticketLines(order).map(({ kind, price, count }) => ({ label: `${formatSum(price)}（${kind}）`, text: `x${count}` })),
    { label: '订单金额', text: formatSum(order.currentPrice) },
    ...coupons.map(({ subjectId, subjectName = '', actualDiscountAmount }) => ({
      label: String(subjectId) === CouponSubject.platform ? '平台优惠券' : subjectName,
      text: `- ${formatSum(actualDiscountAmount)}`,
    })),
    order.status !== RouteOrderStatus.cancel && {
      label: isUnpaid(order) ? '应付金额' : '订单实付金额',
      text: formatSum(order.paidPrice),
      isLoud: true,
    },
    dates && { label: '出行时间', text: dates },
    order.returnSet && product && { label: '截止退款', text: product.returnableEndTime },
  ]
}

/** The travellers of an order. */
export const travellersOf =
  ({ orderItemList = [] }: RouteOrderDetail): FactsOfPeople =>
  (isMasked) =>
    orderItemList.map(({ name, phone = '', cardNo, orderStatusName }, at) => [
      { label: `游客${at + 1}：${name ?? ''}`, text: orderStatusName },
      { label: '手机号：', text: isMasked && phone ? maskPhone(phone) : phone },
      { label: '证件号：', text: isMasked ? maskMiddle(cardNo) : cardNo },
    ])

/**
 * Number, way and time of payment hang together on `payNo`: without it none of the three is shown.
 */
export function recordsOf({ orderId, orderTime, payNo, payTime, completeTime }: RouteOrderDetail): Facts {
  return [
    { label: '订单编号', text: orderId, copies: true },
    { label: '下单时间', text: orderTime },
    ...(payNo ? [{ label: '支付编号', text: payNo }, { label: '支付方式', text: '微信支付' }, { label: '支付时间', text: payTime }] : []),
    completeTime && { label: '完成时间', text: completeTime },
  ]
}
