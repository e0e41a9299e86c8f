import { makeEnum, type EnumValue } from './make-enum'
import { orderStatusLabels } from './order-status'
import { byCode } from './tables'

/** The codes of `OrderStatus` as the route service names them. */
export const RouteOrderStatus = makeEnum({
  waitPay: 1,
  cancel: 2,
  paying: 3,
  payFail: 4,
  paySuccess: 5,
  refundApplying: 6,
  refunding: 7,
  refundFail: 8,
  refundSuccess: 9,
  waitTicketing: 10,
  waitTicketCheck: 11,
  ticketCheck: 12,
  waitConfirm: 13,
  waitMove: 14,
  moved: 15,
  waitDelivery: 16,
  delivering: 17,
  received: 18,
  waitUse: 19,
  used: 20,
  expired: 21,
  waitEvaluate: 22,
})
export type RouteOrderStatus = EnumValue<typeof RouteOrderStatus>

/** For route pages and cards; the order hub reads `orderStatusLabels`. */
export const routeOrderStatusLabels = byCode({
  ...orderStatusLabels,
  [RouteOrderStatus.ticketCheck]: '已检票',
  [RouteOrderStatus.used]: '已完成',
})

/** The tabs of a list of route orders, with the states that each lists; none means all. */
export const routeOrderStatusTabs: readonly { readonly value: string; readonly label: string; readonly statuses: readonly RouteOrderStatus[] }[] = [
  { value: '1', label: '全部', statuses: [] },
  { value: '2', label: '待付款', statuses: [1, 4] },
  { value: '3', label: '待使用', statuses: [10, 11, 13, 14, 16, 17, 19, 21] },
  { value: '4', label: '待评价', statuses: [22] },
  { value: '5', label: '已完成', statuses: [12, 15, 18, 20] },
  { value: '6', label: '退款单', statuses: [6, 7, 8, 9] },
]

/** By `triggerOperation`: a listed one takes the place of the status. */
export const routeOrderOperationLabels = byCode({ 101: '超时未支付' })

/** Why users give route tickets back. */
export const RefundReason = makeEnum({
  badWeather: '1',
  changeTicketUnhandy: '2',
  certificateNotCarried: '3',
  needPurchaseAdvance: '4',
  moreFavorablePrice: '5',
  planChange: '6',
  venueClosed: '7',
  noTicketReceived: '8',
  canNotCheckTicket: '9',
  tooManyTourists: '10',
})
export type RefundReason = EnumValue<typeof RefundReason>

export const refundReasonLabels = byCode({
  [RefundReason.badWeather]: '天气原因不方便出行',
  [RefundReason.changeTicketUnhandy]: '换票不方便',
  [RefundReason.certificateNotCarried]: '入场证件未带/带错',
  [RefundReason.needPurchaseAdvance]: '需要提前购买，不能马上使用',
  [RefundReason.moreFavorablePrice]: '有价格更优惠的票',
  [RefundReason.planChange]: '计划有变/拍错，不想去了',
  [RefundReason.venueClosed]: '场地关闭不营业',
  [RefundReason.noTicketReceived]: '未收到入场券码',
  [RefundReason.canNotCheckTicket]: '现场设备故障无法验票',
  [RefundReason.tooManyTourists]: '商家接待能力有限，游客过多',
})

/** Badge colours by `newStatus` of a refund. */
export const refundStatusColors = byCode({
  1: '#FFAE00',
  2: '#165DFF',
  3: '#55D091',
  4: '#FF4F32',
  5: '#FF4F32',
  8: '#FF4F32',
})

/** `oldFlag`: old orders and refunds go the former way. */
export const OrderVersionFlag = makeEnum({ new: 0, old: 1 })
export type OrderVersionFlag = EnumValue<typeof OrderVersionFlag>

/** `createType` of an order: whether 3 minutes are left to pay it, or 30. */
export const RouteOrderCreateType = makeEnum({ no: 0, yes: 1 })
export type RouteOrderCreateType = EnumValue<typeof RouteOrderCreateType>

/** A refund that was agreed on names neither travellers nor a number of tickets. */
export const CustomizedRefundFlag = makeEnum({ yes: 1, no: 0 })
export type CustomizedRefundFlag = EnumValue<typeof CustomizedRefundFlag>
