// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { OrderStatus } from '@/core/enums/order-status'
import { ticketOrderActions } from './ticket-order-actions'

/**
 * The two rows for `ToBeDraft` differ in these fields alone: with them a refund is offered,
 * without them nothing is.
 */
const outside = { resourcesSkuId: '1', ticketPlatform: 45 }
const refundCount = 1

// The last entry of a row holds the offered texts from left to right, so a changed order of
// buttons fails too.
it.each([
  ['to be paid', { status: OrderStatus.ToBePay }, '取消订单 去支付'],
  ['to be paid, with a refund', { status: OrderStatus.ToBePay, refundCount }, '取消订单 查看退款记录 去支付'],
  ['canceled', { status: OrderStatus.Canceled }, ''],
  ['to be checked', { status: OrderStatus.ToBeCheck }, '申请退款'],
  ['to be checked, free', { status: OrderStatus.ToBeCheck, price: 0 }, '取消预约'],
  ['to be checked, not refundable', { status: OrderStatus.ToBeCheck, refundable: false }, ''],
  ['to be confirmed', { status: OrderStatus.ToBeConfirm }, '申请退款'],
  ['to be issued', { status: OrderStatus.ToBeDraft }, ''],
  ['to be issued by another system', { status: OrderStatus.ToBeDraft, ...outside }, '申请退款'],
  ['refunding', { status: OrderStatus.Refunding, refundCount }, '查看退款记录'],
  ['expired', { status: OrderStatus.Expired, expireAllowRefund: 0 }, ''],
  ['expired, refundable', { status: OrderStatus.Expired, expireAllowRefund: 1 }, '申请退款'],
  ['used', { status: OrderStatus.ToBeEvaluate }, '去评价'],
])('%s', (_, order, texts) => {
  // `order` is spread last so that a row can override the defaults, as with `price: 0` or
  // `refundable: false`.
  const actions = ticketOrderActions({ orderId: '1', count: 1, refundable: true, price: 100, ...order })
  // A button whose `when` is false becomes `[]`, which `flatMap` drops, so no stray spaces are
  // left.
  expect(actions.flatMap(({ text, when }) => (when ? text : [])).join(' ')).toBe(texts)
})
