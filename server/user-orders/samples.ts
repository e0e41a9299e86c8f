import { goodsOf, selection } from '../decoration/goods'
import type { World } from '../lib/world'
import { lines } from './lines'
import { newOrder } from './new-order'
import type { Line, Order } from './order'

export const member = '2013800000001'
const minute = 60_000
const hour = 60 * minute

/** Every state of every business that leaves its samples to this file. */
const cases = lines.flatMap((line) => (line.goods ? Object.keys(line.machine.codes).map((state) => ({ line, state, goods: line.goods! })) : []))

export const caseCount = cases.length

/** Neighbours in the list are of different businesses. */
const ageOf = (number: number) => (1 + ((number * 37) % cases.length) + cases.length * Math.floor(number / cases.length)) * 3 * hour

/** The member's orders, so many; each case comes in its turn. */
export const samples = (first: number, count: number): Order[] => Array.from({ length: count }, (_, at) => sample(first + at))

function sample(number: number): Order {
  const { line, state, goods } = cases[number % cases.length]!
  const offer = selection(goods)
  const isNew = line.machine.rows[state]?.byItself?.[0] === 'cancel'
  const placedAt = Date.now() - (isNew ? 3 * minute : ageOf(number))
  const start = {
    orderId: `7${String(number).padStart(11, '0')}`,
    userId: member,
    goods: offer[number % offer.length] ?? goodsOf('2001'),
    quantity: 1 + (number % 3),
    placedAt,
    state,
    // What waits to be paid is new and runs out; the others stand still, so that each state can be seen.
    since: isNew ? placedAt : Infinity,
  }
  return withRefund(newOrder(line, start, (head) => line.sample?.(head, state) ?? {}))
}

/** What has gone back was asked for an hour after it was ordered. */
function withRefund(order: Order): Order {
  const { orderId, items, placedAt, toPay, line } = order
  const { tab, repay, isRefused } = line.machine.rows[items[0]!.state] ?? {}
  if (tab !== 4) return order
  order.refunds.push({
    refundId: `${orderId}81`,
    orderItemIds: items.map(({ orderItemId }) => orderItemId),
    appliedAt: placedAt + hour,
    answeredAt: repay ? Infinity : placedAt + 2 * hour,
    reasonType: '1',
    reason: '行程有变',
    imageUrls: [],
    money: toPay,
    fee: 0,
    feeRate: 0,
    refuseReason: isRefused ? '已过可退时间' : undefined,
  })
  return order
}

/** Those that a business tells itself. */
export const firstOrders = (world: World, line: Line) =>
  (line.first?.(world) ?? []).map(({ start, own }) => withRefund(newOrder(line, start, () => own)))
