import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Shared by scenic orders and the order hub. */
export const OrderStatus = makeEnum({
  ToBePay: 1,
  Canceled: 2,
  Paying: 3,
  PayFail: 4,
  Paid: 5,
  ToBeRefund: 6,
  Refunding: 7,
  RefundFail: 8,
  Refunded: 9,
  ToBeDraft: 10,
  ToBeCheck: 11,
  Completed: 12,
  ToBeConfirm: 13,
  ToBeCheckIn: 14,
  CheckedIn: 15,
  ToBeSent: 16,
  Sented: 17,
  Received: 18,
  ToBeUse: 19,
  Used: 20,
  Expired: 21,
  ToBeEvaluate: 22,
})
export type OrderStatus = EnumValue<typeof OrderStatus>

/** Route pages name two of these codes otherwise: `routeOrderStatusLabels`. */
export const orderStatusLabels = byCode({
  [OrderStatus.ToBePay]: '待付款',
  [OrderStatus.Canceled]: '已取消',
  [OrderStatus.Paying]: '支付中',
  [OrderStatus.PayFail]: '支付失败',
  [OrderStatus.Paid]: '已支付',
  [OrderStatus.ToBeRefund]: '待退款',
  [OrderStatus.Refunding]: '退款中',
  // The platform tries again: to the user the refund is still on its way.
  [OrderStatus.RefundFail]: '退款中',
  [OrderStatus.Refunded]: '已退款',
  [OrderStatus.ToBeDraft]: '待出票',
  [OrderStatus.ToBeCheck]: '待检票',
  [OrderStatus.Completed]: '已完成',
  [OrderStatus.ToBeConfirm]: '待确认',
  [OrderStatus.ToBeCheckIn]: '待入住',
  [OrderStatus.CheckedIn]: '已入住',
  [OrderStatus.ToBeSent]: '待发货',
  [OrderStatus.Sented]: '已发货',
  [OrderStatus.Received]: '已收货',
  [OrderStatus.ToBeUse]: '待使用',
  [OrderStatus.Used]: '已使用',
  [OrderStatus.Expired]: '已过期',
  [OrderStatus.ToBeEvaluate]: '待评价',
})

/** How far a scenic appointment is. */
export const ParkEntryStatus = makeEnum({
  notStarted: -1,
  waitToPark: 0,
  enteredPark: 1,
  canceled: 2,
  expired: 3,
  ended: 4,
})
export type ParkEntryStatus = EnumValue<typeof ParkEntryStatus>

export const parkEntryStatusLabels = byCode({
  [ParkEntryStatus.notStarted]: '未到入园时间',
  [ParkEntryStatus.waitToPark]: '待入园',
  [ParkEntryStatus.enteredPark]: '已入园',
  [ParkEntryStatus.canceled]: '已取消',
  [ParkEntryStatus.expired]: '已过期',
  [ParkEntryStatus.ended]: '已结束',
})

/** How a visit stands; the orders of shows tell some of its states by number alone. */
export const visitStatusText = (status: string | number) => (typeof status === 'number' ? (parkEntryStatusLabels[status] ?? '') : status)
