import type { Call } from '../../lib/service'
import { ownNumber } from '../../user-orders/numbers'
import { numberAsked, ownOrder } from '../../user-orders/store'
import { ticket } from './line'

/** The order that a call is about: by its own number, or by the `id` that the list of all orders has for it. */
export async function ticketAsked(call: Call) {
  const number = await numberAsked(call, 'orderId')
  return ownOrder(call, ownNumber('id', number) ?? number, ticket)
}
