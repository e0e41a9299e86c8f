/*
 * Lets visitors in by a code: an appointment is tried first, then the ticket orders of the whole
 * world, whoever owns them.
 */
import { okErrorCode, Refusal } from '../../lib/answers'
import { bodyOf, service } from '../../lib/service'
import { enterWithAppointment } from '../appointments'
import { happen, ordersOf } from '../../user-orders/store'
import { ticketsFor } from './codes'
import { ticket } from './line'

/** The gate of a spot, where a code is scanned or typed in. */
export const gateCalls = service()

gateCalls.post('/check', async (call) => {
  const { code = '' } = await bodyOf<{ code: string }>(call)
  if (enterWithAppointment(call.var.world, String(code))) return okErrorCode(call, { tickets: 1 })
  const order = ordersOf(call.var.world, ticket).find((one) => ticketsFor(one, String(code)).length > 0)
  if (!order) throw new Refusal('核销码无效')
  // An order's number yields all its tickets, a ticket's code just that one; the event and the
  // count answered cover exactly these.
  const tickets = ticketsFor(order, String(code))
  happen(order, 'use', tickets, '门票已使用或不可用')
  return okErrorCode(call, { tickets: tickets.length })
})
