/*
 * Gives food orders their codes for tabs, states, kinds and delivery, with texts for the order and
 * refund states. The enums number independently, so the same small number means different things
 * in different fields.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/**
 * Tab codes are not order states: pending_pay is 1 here but 100 in `FoodOrderStatus`.
 */
export const FoodOrderTab = makeEnum({
  all: 0,
  pending_pay: 1,
  pending_rev: 2,
  pending_use: 3,
  pending_evaluate: 4,
  refund: 5,
})
export type FoodOrderTab = EnumValue<typeof FoodOrderTab>

export const FoodTakeoutType = makeEnum({ recharge: 0, takeaway: 1, eatIn: 2, mail: 3, offline: 4, arrive: 5 })
export type FoodTakeoutType = EnumValue<typeof FoodTakeoutType>

export const FoodOrderStatus = makeEnum({
  pending_pay: 100,
  canceled: 101,
  pending_confirm: 102,
  pending_pay_deposit: 103,
  pending_pay_balance: 104,
  no_pay_balance: 105,
  pending_dispatch: 106,
  pending_receive: 107,
  pending_use: 108,
  expired: 109,
  pending_evaluate: 110,
  pending_reply_evaluate: 111,
  completed: 112,
  closed: 113,
  refund: 114,
})
export type FoodOrderStatus = EnumValue<typeof FoodOrderStatus>

/**
 * Has a text for every member of `FoodOrderStatus`. A new state needs a row here as well; `byCode`
 * accepts partial tables, so a gap would go unnoticed.
 */
export const foodOrderStatusLabels = byCode({
  [FoodOrderStatus.pending_pay]: '待付款',
  [FoodOrderStatus.canceled]: '已取消',
  [FoodOrderStatus.pending_confirm]: '待接单',
  [FoodOrderStatus.pending_pay_deposit]: '待付订金',
  [FoodOrderStatus.pending_pay_balance]: '待付尾款',
  [FoodOrderStatus.no_pay_balance]: '未付尾款',
  [FoodOrderStatus.pending_dispatch]: '待配送',
  [FoodOrderStatus.pending_receive]: '进行中',
  [FoodOrderStatus.pending_use]: '待使用',
  [FoodOrderStatus.expired]: '已过期',
  [FoodOrderStatus.pending_evaluate]: '待评价',
  [FoodOrderStatus.pending_reply_evaluate]: '待回复评价',
  [FoodOrderStatus.completed]: '已完成',
  [FoodOrderStatus.closed]: '已关闭',
  [FoodOrderStatus.refund]: '退款',
})

export const FoodCommentStatus = makeEnum({ pending_comment: 1, pending_reply: 2, replied: 3 })
export type FoodCommentStatus = EnumValue<typeof FoodCommentStatus>

export const FoodOrderType = makeEnum({ purchase: 1, commodity: 2, prepay: 3, distribution: 4, vip: 5, offline: 6 })
export type FoodOrderType = EnumValue<typeof FoodOrderType>

/**
 * Here distribution is 2, while in `FoodOrderType` it is 4.
 */
export const FoodDeliveryMethod = makeEnum({ help_yourself: 1, distribution: 2 })
export type FoodDeliveryMethod = EnumValue<typeof FoodDeliveryMethod>

/**
 * Code 109 reads the same as `FoodOrderStatus.expired`; the others start at 200, clear of the
 * order states, which end at 114.
 */
export const foodRefundStatusLabels = byCode({
  109: '已过期',
  200: '待退款',
  201: '退款中',
  202: '退款成功',
  203: '待商家审核',
  204: '待平台审核',
  205: '退款失败',
  206: '平台拒绝',
  207: '审核未通过',
})
