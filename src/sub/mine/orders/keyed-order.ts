import type { UserOrderRow } from '@/core/apis/user-order-rows'

let nameless = 0

/** An order of the common list with a key of its own: an order of several products stands there once for each. */
export function keyedOrder(order: UserOrderRow) {
  const number = order.orderNo || order.orderId || order.id || `nameless-${++nameless}`
  return { ...order, uniqueId: `${number}${order.productId ?? ''}`, playTime: order.playTime?.slice(0, 10) }
}
