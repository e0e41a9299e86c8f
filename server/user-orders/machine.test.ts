/*
 * Runs the real table of tickets through `move`, `leading` and `catchUp`, so a change to that
 * table can fail here too. Pieces are bare states with a time, without an order around them, and
 * the last test passes its own clock and its own "now" so that nothing depends on the real time.
 */
import { expect, it } from 'vitest'
import { ticket } from '../ticket/orders/line'
import { catchUp, leading, move, type Happening, type Moving } from './machine'

const { machine } = ticket

const tickets = (...states: string[]): Moving[] => states.map((state) => ({ state, since: 0 }))

// 'refused' is no state: it marks a road on which some step has to throw.
it.each<[roads: string, from: string, happenings: Happening[], to: string]>([
  ['paid, used and reviewed', 'pending', ['prepare', 'pay', 'issue', 'use', 'review'], 'completed'],
  ['drawn by another system', 'payable', ['pay', 'draw', 'issue'], 'toBeChecked'],
  ['given back', 'toBeChecked', ['refund', 'repay'], 'refunded'],
  ['given back after it ran out', 'toBeChecked', ['expire', 'refund', 'repay'], 'refunded'],
  ['canceled before there was a cashier', 'pending', ['cancel'], 'canceled'],
  ['turned down', 'pending', ['refuse'], 'failed'],
  ['paid twice', 'payable', ['pay', 'pay'], 'refused'],
  ['paid after it was canceled', 'payable', ['cancel', 'pay'], 'refused'],
  ['canceled after it was paid', 'payable', ['pay', 'issue', 'cancel'], 'refused'],
  ['used twice', 'toBeChecked', ['use', 'use'], 'refused'],
  ['given back after use', 'toBeChecked', ['use', 'refund'], 'refused'],
  ['used while it is given back', 'toBeChecked', ['refund', 'use'], 'refused'],
])('%s', (_road, from, happenings, to) => {
  const order = tickets(from)
  const walk = () => {
    for (const happening of happenings) move(machine, order, happening)
    return leading(machine, order)
  }
  // `toThrow` looks for a part of the message, so the beginning of the refusal is enough.
  if (to === 'refused') expect(walk).toThrow('订单状态已变更')
  else expect(walk()).toBe(to)
})

it('lets the tickets of an order part once they are issued', () => {
  const order = tickets('toBeChecked', 'toBeChecked', 'toBeChecked')
  // The slice holds the same piece objects, so the move shows in `order`. The later 'use' skips
  // the piece in refunding and throws nothing, as two others can still move.
  move(machine, order.slice(0, 1), 'refund')
  expect(leading(machine, order)).toBe('toBeChecked')
  move(machine, order, 'use')
  expect(order.map(({ state }) => state)).toEqual(['refunding', 'used', 'used'])
})

it('does at once what was due while nobody looked', () => {
  const order = tickets('pending')
  const clock = { pending: ['prepare', 1], payable: ['cancel', 10] } as const
  // Due times count from when a state was due, not from when somebody looked: pending ends at 0 +
  // 1 = 1, payable at 1 + 10 = 11, so at 10 the order still stands.
  catchUp(machine, order, clock, 10)
  expect(order).toEqual([{ state: 'payable', since: 1 }])
  catchUp(machine, order, clock, 11)
  expect(order).toEqual([{ state: 'canceled', since: 11 }])
})
