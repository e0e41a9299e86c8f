/*
 * Makes a complete order, with its tickets, from a checked request. State and time of placing can
 * be given, so an order may also begin further along or in the past.
 */
import { sumOf } from '../../coupons/wallet'
import { dateTime } from '../../lib/dates'
import type { State } from './machine'
import { shares } from './prices'
import type { Order } from './store'

type Given = Pick<Order, 'userId' | 'product' | 'day' | 'session' | 'request' | 'deductions'>

/** An order with a ticket for each piece; `number` tells those of one second apart. */
export function newOrder(given: Given & { number: number; placedAt?: number; state?: State }): Order {
  const { number, placedAt = Date.now(), state = 'pending', ...order } = given
  const { quantity, orderPersonList } = order.request
  // The digits of the time, then the number in five places: 7 becomes 00007. Two orders of one
  // second need different numbers.
  const orderId = `${dateTime(placedAt).replace(/\D/g, '')}${String(number).padStart(5, '0')}`
  const total = order.product.currentPrice * quantity
  const toPay = total - sumOf(order.deductions)
  // Each ticket takes the order's id plus 01, 02 and so on, and counts its time from placing. The
  // amount to pay, not the total, is split among them; a piece without a person has no visitor.
  return {
    ...order,
    orderId,
    total,
    toPay,
    placedAt,
    refunds: [],
    tickets: shares(toPay, quantity).map((paidPrice, at) => ({
      orderItemId: `${orderId}${String(at + 1).padStart(2, '0')}`,
      visitor: orderPersonList[at],
      paidPrice,
      state,
      since: placedAt,
    })),
  }
}
