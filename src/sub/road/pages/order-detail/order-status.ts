/*
 * Works out the head of an order's page: its status with tone and hint, the amount and the time
 * left to pay. All of it comes from the order and the present time, so a later call may give less
 * time.
 */
import type { OrderHead } from '@/components/orders/order-page/order-page'
import { isUnpaid } from '@/components/orders/route-order-card/route-order-actions'
import type { RouteOrderDetail } from '@/core/apis/road/orders'
import { RouteOrderCreateType, RouteOrderStatus as Status } from '@/core/enums/route-order'
import { byCode } from '@/core/enums/tables'
import { payTimeLeft } from '@/core/orders/pay-time'

/** What a status means for the user. */
const hints = byCode({
  [Status.waitPay]: '逾期未支付订单将自动关闭',
  [Status.payFail]: '支付失败，请重新下单或联系商家',
  [Status.refundApplying]: '已提交退款申请，商家审核后退款',
  [Status.refunding]: '已提交退款申请，详情查看退款进度',
  [Status.refundSuccess]: '退款已完成，钱已退还至交易账户',
  [Status.waitTicketing]: '商家出票中，请稍候！',
  [Status.waitTicketCheck]: '商家已出票，请参照使用方式核销',
  [Status.waitConfirm]: '酒店正在确认订单，请稍等！',
  [Status.waitMove]: '订单已确认，请在指定时间入驻',
  [Status.waitDelivery]: '商家发货中，如有疑惑请及时联系商家！',
  [Status.delivering]: '商家已发货，详情查看物流信息！',
  [Status.waitUse]: '商家已出票，如有疑惑请及时联系商家',
})

/**
 * Typed loosely so that `includes` takes any status number.
 */
const over: unknown[] = [Status.cancel, Status.refundSuccess, Status.expired]
const minute = 60_000

export function headOf(order: RouteOrderDetail): OrderHead {
  const { status = 0, orderStatusName, currentPrice, paidPrice, orderTime, createType } = order
  // In milliseconds: 3 * 60,000 = 180,000 for orders with the `yes` create type, 30 * 60,000 =
  // 1,800,000 for others. It is used only while the order is unpaid. The amount falls back to
  // `currentPrice` if `paidPrice` is missing, but a `paidPrice` of 0 stands.
  const window = (createType === RouteOrderCreateType.yes ? 3 : 30) * minute
  return {
    status: orderStatusName,
    tone: over.includes(status) ? 'over' : status === Status.payFail ? 'failed' : 'active',
    hint: hints[status],
    // What the cashier will ask for.
    amount: (isUnpaid(order) ? paidPrice : undefined) ?? currentPrice,
    payTime: isUnpaid(order) ? payTimeLeft(orderTime, Date.now(), window) : undefined,
  }
}
