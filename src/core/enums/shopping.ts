import type { Options } from './tables'

/** `refundStatus` of the lines of a shopping order. */
export const buyRefundStatusOptions: Options = [
  { value: 1, label: '待卖家确认' },
  { value: 2, label: '卖家拒绝' },
  { value: 3, label: '待买家发货' },
  { value: 4, label: '卖家待收货' },
  { value: 5, label: '退款关闭' },
  { value: 6, label: '退款成功' },
  { value: 7, label: '退款中' },
  { value: 8, label: '退款失败' },
  { value: 9, label: '退款成功' },
  { value: 10, label: '退款撤销' },
]
