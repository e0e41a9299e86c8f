/*
 * Gives the codes that a shopping order can be in and the Chinese text for each. The label table
 * takes its keys from the enum, so a code is written down once and both sides stay in step.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/**
 * 8, 10 and 11 concern the deposit and the final payment, 12 and 13 verification. Numbers don't
 * follow an order's course: PendingDepositPayment is 8, Completed is 5.
 */
export const ShoppingOrderStatus = makeEnum({
  PendingPayment: 1,
  PendingShipment: 2,
  AwaitingReceipt: 3,
  AwaitingReview: 4,
  Completed: 5,
  Cancelled: 6,
  Closed: 7,
  PendingDepositPayment: 8,
  OrderExpired: 9,
  PendingFinalPayment: 10,
  FinalPaymentNotPaid: 11,
  PendingVerification: 12,
  Verified: 13,
})
export type ShoppingOrderStatus = EnumValue<typeof ShoppingOrderStatus>

/**
 * Covers every member; any other code yields undefined.
 */
export const shoppingOrderStatusLabels = byCode({
  [ShoppingOrderStatus.PendingPayment]: '待付款',
  [ShoppingOrderStatus.PendingShipment]: '待发货',
  [ShoppingOrderStatus.AwaitingReceipt]: '待收货',
  [ShoppingOrderStatus.AwaitingReview]: '待评价',
  [ShoppingOrderStatus.Completed]: '已完成',
  [ShoppingOrderStatus.Cancelled]: '已取消',
  [ShoppingOrderStatus.Closed]: '已关闭',
  [ShoppingOrderStatus.PendingDepositPayment]: '待付定金',
  [ShoppingOrderStatus.OrderExpired]: '订单过期',
  [ShoppingOrderStatus.PendingFinalPayment]: '待付尾款',
  [ShoppingOrderStatus.FinalPaymentNotPaid]: '未付尾款',
  [ShoppingOrderStatus.PendingVerification]: '待核销',
  [ShoppingOrderStatus.Verified]: '已核销',
})
