import { randomUUID } from 'node:crypto'
import { addressOf, type Call } from '../lib/service'
import { perWorld } from '../lib/world'

export interface Bill {
  subject: string
  /** Fen. */
  amount: number
  /** Where the app goes once it is paid. */
  callbackUrl: string
  /** Takes the money; throws a `Refusal` when it can't. */
  pay: () => void
}

export const bills = perWorld(() => new Map<string, Bill>())

/** Asks for money: the address is what the app hands to its cashier. */
export function cashierAddress(call: Call, bill: Bill): string {
  const id = randomUUID()
  bills(call.var.world).set(id, bill)
  return addressOf(call, `/-/cashier/pqmv2/cashier?bill=${id}`)
}
