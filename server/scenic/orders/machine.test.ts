/*
 * Walks tickets along the roads of the machine without a server or a real clock. The table plays a
 * row of happenings and compares where the order ends; the two tests after it cover tickets that
 * part from each other and steps that time takes by itself.
 */
import { expect, it } from 'vitest'
import { catchUp, happen, leading, type Happening, type Moving, type State } from './machine'

/**
 * All start at time 0, so the times in the last test can be read as plain distances.
 */
const tickets = (...states: State[]): Moving[] => states.map((state) => ({ state, since: 0 }))

// A row expecting 'refused' must fail at some step, such as the second 'pay', as paid has no road
// for it.
it.each<[roads: string, from: State, happenings: Happening[], to: State | 'refused']>([
  ['paid, used and reviewed', 'pending', ['prepare', 'pay', 'issue', 'check', 'evaluate'], 'completed'],
  ['drawn by another system', 'payable', ['pay', 'draw', 'issue'], 'toBeChecked'],
  ['given back', 'toBeChecked', ['refund', 'repay'], 'refunded'],
  ['given back after it ran out', 'toBeChecked', ['expire', 'refund', 'repay'], 'refunded'],
  ['canceled before there was a cashier', 'pending', ['cancel'], 'canceled'],
  ['turned down', 'pending', ['refuse'], 'failed'],
  ['paid twice', 'payable', ['pay', 'pay'], 'refused'],
  ['paid after it was canceled', 'payable', ['cancel', 'pay'], 'refused'],
  ['canceled after it was paid', 'payable', ['pay', 'issue', 'cancel'], 'refused'],
  ['used twice', 'toBeChecked', ['check', 'check'], 'refused'],
  ['given back after use', 'toBeChecked', ['check', 'refund'], 'refused'],
  ['used while it is given back', 'toBeChecked', ['refund', 'check'], 'refused'],
])('%s', (_road, from, happenings, to) => {
  const order = tickets(from)
  // Kept as a function because toThrow has to call it itself to catch the refusal.
  const walk = () => {
    for (const happening of happenings) happen(order, happening)
    return leading(order)
  }
  // A text given to toThrow needs to be only a part of the message, here the start of happen's
  // default one.
  if (to === 'refused') expect(walk).toThrow('订单状态已变更')
  else expect(walk()).toBe(to)
})

it('lets the tickets of an order part once they are issued', () => {
  const order = tickets('toBeChecked', 'toBeChecked', 'toBeChecked')
  happen(order.slice(0, 1), 'refund')
  expect(leading(order)).toBe('toBeChecked')
  // Called for all three, but the ticket being refunded has no road for 'check' and is passed over
  // without an error.
  happen(order, 'check')
  expect(order.map(({ state }) => state)).toEqual(['refunding', 'used', 'used'])
})

it('does at once what was due while nobody looked', () => {
  const order = tickets('pending')
  const clock = { pending: { happening: 'prepare', after: 1 }, payable: { happening: 'cancel', after: 10 } } as const
  // At 10 the ticket has been payable since 1, when it was due and not when somebody looked. Its
  // cancellation is due at 1 + 10 = 11, so it must still stand.
  catchUp(order, clock, 10)
  expect(order).toEqual([{ state: 'payable', since: 1 }])
  // A step due exactly now is done.
  catchUp(order, clock, 11)
  expect(order).toEqual([{ state: 'canceled', since: 11 }])
})
