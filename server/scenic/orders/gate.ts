/*
 * Lets a visitor in by a code, tried first as an appointment and then against the tickets of all
 * orders, whoever owns them.
 */
import { okErrorCode, Refusal } from '../../lib/answers'
import { bodyOf, service } from '../../lib/service'
import { enterWithAppointment } from '../appointments'
import { ticketsFor } from './codes'
import { happen } from './machine'
import { orders } from './store'

/** The gate of a spot: whoever stands there scans a code, or types it in. */
export const gateCalls = service()

gateCalls.post('/check', async (call) => {
  const { code = '' } = await bodyOf<{ code: string }>(call)
  if (enterWithAppointment(call.var.world, String(code))) return okErrorCode(call, { tickets: 1 })
  const tickets = orders(call.var.world).flatMap((order) => ticketsFor(order, String(code)))
  if (tickets.length === 0) throw new Refusal('核销码无效')
  // Moves those tickets of the code that are still to be checked, and refuses only when none of
  // them is.
  happen(tickets, 'check', '门票已使用或不可用')
  return okErrorCode(call, { tickets: tickets.length })
})
