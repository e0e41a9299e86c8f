/*
 * Keeps the user's choice as a set of keys, each made of a stub's order number and an activity's
 * id. The offer stays the source of the activities: chosenOf looks them up by key, and both the
 * submission and the licence check build on it.
 */
import type { ExchangeActivity, ExchangeListResult, ExchangeSubmitBody, ExchangeTicket } from '@/core/apis/ticket-wallet'
import { CollectionMethod } from '@/core/enums/ticket-wallet'

/** Which activities each stub is to be exchanged for. */
export type Selection = ReadonlySet<string>

/**
 * The same activity under two stubs gives two keys, '1 stay' and '2 stay', so each can be chosen
 * by itself.
 */
export const choiceKey = ({ orderNumber }: ExchangeTicket, { id }: ExchangeActivity) => `${orderNumber} ${id}`

/** What there is to begin with. */
export const everything = (stubs: readonly ExchangeTicket[]): Selection =>
  new Set(stubs.flatMap((stub) => (stub.exchangeableActivities ?? []).map((activity) => choiceKey(stub, activity))))

export const chosenOf = (stub: ExchangeTicket, selection: Selection) =>
  (stub.exchangeableActivities ?? []).filter((activity) => selection.has(choiceKey(stub, activity)))

export const toggled = (selection: Selection, key: string): Selection => {
  // The copy leaves the given selection as it was. Set.delete answers false for a key that wasn't
  // there, which is then added.
  const next = new Set(selection)
  if (!next.delete(key)) next.add(key)
  return next
}

export const submissionOf = ({ exchanges = [], sessionId = '' }: ExchangeListResult, selection: Selection): ExchangeSubmitBody => ({
  ticketRootList: exchanges
    .map((stub) => ({ orderNumber: stub.orderNumber, activityIds: chosenOf(stub, selection).map(({ id }) => id) }))
    .filter(({ activityIds }) => activityIds.length > 0),
  sessionId,
})

/** The chosen activities whose benefits need a driving licence, each once. */
export function licensedOf({ exchanges = [], collectionMethodTypeActivityList: methods }: ExchangeListResult, selection: Selection): ExchangeActivity[] {
  // The licence list isn't split by stub, so ids alone are compared here.
  const chosen = new Set(exchanges.flatMap((stub) => chosenOf(stub, selection)).map(({ id }) => id))
  const licensed = methods?.[CollectionMethod.WITH_DRIVING_LICENSE] ?? []
  // findIndex gives an id's first place: of [drive, drive] only place 0 passes. Entries without an
  // id are left out.
  return licensed.filter(({ id }, at) => id && chosen.has(id) && licensed.findIndex((other) => other.id === id) === at)
}
