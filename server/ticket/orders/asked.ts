import type { Call } from '../../lib/service'
import { ownNumber } from '../../user-orders/numbers'
import { numberAsked, ownOrder } from '../../user-orders/store'
import { ticket } from './line'

/** The order that a call is about: by its own number, or by the one that this call takes from the list of all orders. */
export async function ticketAsked(call: Call, listed: 'id' | 'orderId' = 'id') {
  const number = await numberAsked(call, 'orderId')
  return ownOrder(call, ownNumber(listed, number) ?? number, ticket)
}
