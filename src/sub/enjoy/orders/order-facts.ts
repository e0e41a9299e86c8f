import { issuerName } from '@/components/coupons/confirm-order-use-coupon/groups'
import type { EnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { PayStatus } from '@/core/enums/enjoy-order'
import { formatSum } from '@/core/utils/format'

/** A line about an order: what, and how much or which; some can be copied. */
export interface OrderFact {
  label: string
  text?: string
  copies?: boolean
}

export const paymentFacts = ({ payStatus, payTime, payNo }: { payStatus?: number; payTime?: string; payNo?: string }): OrderFact[] =>
  payStatus === PayStatus.PaySuccess
    ? [
        { label: '支付时间', text: payTime },
        { label: '支付编号', text: payNo },
      ]
    : []

export function activityOrderInfoRows({ orderBasicInfo: order, orderCouponDetails = [], __useTime }: EnjoyOrderDetail): OrderFact[] {
  return [
    { label: '商品名称', text: order.productTicketName },
    { label: '商品数量', text: `×${order.quantity ?? 0}` },
    { label: '商品单价', text: formatSum(order.saleUnitPrice) },
    { label: '订单金额', text: formatSum(order.currentPrice) },
    ...orderCouponDetails.map(({ subjectId = '', subjectName = '', actualDiscountAmount }) => ({
      label: issuerName({ subjectId, subjectName }) ?? '',
      text: `-${formatSum(actualDiscountAmount)}`,
    })),
    { label: '订单实付金额', text: formatSum(order.paidPrice) },
    { label: '观演时间', text: __useTime },
    { label: '订单编号', text: order.orderNo, copies: true },
    { label: '下单时间', text: order.orderTime },
    ...paymentFacts(order),
  ]
}
