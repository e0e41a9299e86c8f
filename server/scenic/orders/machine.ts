import { OrderStatus } from '../../../src/core/enums/order-status'
import { Refusal } from '../../lib/answers'

/** What can happen to a ticket, and what it is then. Before payment all tickets of an order move together. */
const roads = {
  pending: { prepare: 'payable', refuse: 'failed', cancel: 'canceled' },
  payable: { pay: 'paid', refuse: 'failed', cancel: 'canceled' },
  paid: { issue: 'toBeChecked', draw: 'toBeDrawn' },
  toBeDrawn: { issue: 'toBeChecked', refund: 'refunding' },
  toBeChecked: { check: 'used', expire: 'expired', refund: 'refunding' },
  expired: { refund: 'refunding' },
  used: { evaluate: 'completed' },
  refunding: { repay: 'refunded' },
  failed: {},
  canceled: {},
  completed: {},
  refunded: {},
} as const

export type State = keyof typeof roads
export type Happening = { [From in State]: keyof (typeof roads)[From] }[State]

/** Where it leads; nothing when it can't happen now. */
export const next = (state: State, happening: Happening): State | undefined =>
  (roads[state] as Partial<Record<Happening, State>>)[happening]

export const statusOf: Record<State, number> = {
  pending: OrderStatus.ToBePay,
  payable: OrderStatus.ToBePay,
  paid: OrderStatus.Paid,
  toBeDrawn: OrderStatus.ToBeDraft,
  toBeChecked: OrderStatus.ToBeCheck,
  expired: OrderStatus.Expired,
  used: OrderStatus.ToBeEvaluate,
  completed: OrderStatus.Completed,
  refunding: OrderStatus.Refunding,
  refunded: OrderStatus.Refunded,
  failed: OrderStatus.Canceled,
  canceled: OrderStatus.Canceled,
}

/** An order is what the first of its tickets in this sequence is. */
const sequence: State[] = [
  'pending',
  'payable',
  'paid',
  'toBeDrawn',
  'toBeChecked',
  'refunding',
  'expired',
  'used',
  'completed',
  'refunded',
  'failed',
  'canceled',
]

export interface Moving {
  state: State
  /** When it came into this state. */
  since: number
}

export const leading = (tickets: Moving[]): State => sequence.find((state) => tickets.some((ticket) => ticket.state === state)) ?? 'canceled'

/** Moves every ticket that this can happen to; refuses when there is none. */
export function happen(tickets: Moving[], happening: Happening, refusal = '订单状态已变更，请刷新后重试', now = Date.now()): void {
  const movable = tickets.filter(({ state }) => next(state, happening))
  if (movable.length === 0) throw new Refusal(refusal)
  for (const ticket of movable) Object.assign(ticket, { state: next(ticket.state, happening), since: now })
}

/** What happens by itself: some time after a ticket came into a state, or at a given time. */
export type Clock = Partial<Record<State, { happening: Happening; after: number } | { happening: Happening; at: number }>>

/** Lets the time that has gone by do its work. */
export function catchUp(tickets: Moving[], clock: Clock, now = Date.now()): void {
  for (const ticket of tickets) {
    for (let due = clock[ticket.state]; due; due = clock[ticket.state]) {
      const time = 'at' in due ? Math.max(due.at, ticket.since) : ticket.since + due.after
      const state = next(ticket.state, due.happening)
      if (time > now || !state) break
      Object.assign(ticket, { state, since: time })
    }
  }
}
