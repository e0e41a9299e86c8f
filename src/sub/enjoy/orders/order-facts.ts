/*
 * Turns the detail of an order into labelled rows for a fact list: what was bought and paid, who
 * bought it and who attends. The order's rows end with those of the payment, which are there only
 * once it has succeeded. The facts about people come as a function of `isMasked`, so the caller
 * can switch between full and masked numbers without handing over the order again.
 */
import type { Fact, Facts, FactsOfPeople } from '@/components/facts/fact-list/facts'
import { issuerName } from '@/components/coupons/confirm-order-use-coupon/groups'
import type { EnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { EnjoyOrderStatus, PayStatus } from '@/core/enums/enjoy-order'
import { formatSum } from '@/core/utils/format'

export const paymentFacts = ({ payStatus, payTime, payNo }: { payStatus?: number; payTime?: string; payNo?: string }): Fact[] =>
  payStatus === PayStatus.PaySuccess
    ? [
        { label: '支付时间：', text: payTime },
        { label: '支付编号：', text: payNo },
      ]
    : []

/**
 * A count of 0 still reads "×0"; only an undefined one leaves the text empty.
 */
export const countFact = (count?: number): Fact => ({ label: '商品数量：', text: count === undefined ? '' : `×${count}` })

export function activityOrderInfoRows({ orderBasicInfo: order, orderCouponDetails = [], __useTime }: EnjoyOrderDetail): Facts {
  // Coupons stand between the order's amount and the sum due, each as a row with a minus sign. A
  // cancelled order puts `false` where the sum due would be, so whoever reads the rows has to skip
  // it.
  return [
    { label: '商品名称：', text: order.productTicketName },
    countFact(order.quantity),
    { label: '商品单价：', text: formatSum(order.saleUnitPrice) },
    { label: '订单金额：', text: formatSum(order.currentPrice) },
    ...orderCouponDetails.map(({ subjectId = '', subjectName = '', actualDiscountAmount }) => ({
      label: `${issuerName({ subjectId, subjectName }) ?? ''}：`,
      text: `-${formatSum(actualDiscountAmount)}`,
    })),
    order.status !== EnjoyOrderStatus.Canceled && {
      label: order.payStatus === PayStatus.PaySuccess ? '订单实付金额：' : '应付金额：',
      text: formatSum(order.paidPrice),
    },
    { label: '观演时间：', text: __useTime },
    { label: '订单编号：', text: order.orderNo, copies: true },
    { label: '下单时间：', text: order.orderTime },
    ...paymentFacts(order),
  ]
}

export const buyerOf =
  ({ purchaserName, purchaserPhone, __purchaserPhone }: EnjoyOrderDetail): FactsOfPeople =>
  (isMasked) => [
    [
      { label: '预订人：', text: purchaserName },
      { label: '手机号：', text: isMasked ? __purchaserPhone : purchaserPhone },
    ],
  ]

/**
 * One group for each viewer, counted from 1 while `at` starts at 0. A refund leaves the tag empty,
 * and without a seat an empty value takes the place of that row.
 */
export const viewersOf =
  ({ orderItemList, isRefund }: EnjoyOrderDetail): FactsOfPeople =>
  (isMasked) =>
    orderItemList.map(({ name, seatName, phone, __phone, cardNo, __cardNo, __tag }, at) => [
      { label: `观演人${at + 1}：${name ?? ''}`, text: isRefund ? undefined : __tag },
      seatName && { label: '座位号：', text: seatName },
      { label: '手机号：', text: isMasked ? __phone : phone },
      { label: '证件号：', text: isMasked ? __cardNo : cardNo },
    ])
