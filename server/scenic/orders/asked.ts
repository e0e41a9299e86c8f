import { Refusal } from '../../lib/answers'
import { bodyOf, type Call } from '../../lib/service'
import { orders, type Order } from './store'

/** The order that a call is about; nobody sees another's. */
export async function orderAsked(call: Call): Promise<Order> {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  const order = orders(call.var.world).find((one) => one.orderId === String(orderId) && one.userId === call.var.person.userId)
  if (!order) throw new Refusal('订单不存在')
  return order
}
