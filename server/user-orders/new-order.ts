import type { Added, Line, Order, OrderHead, Start } from './order'

/** Shares in whole fen that make up the sum; the first ones carry what is left over. */
export const shares = (sum: number, count: number): number[] =>
  Array.from({ length: count }, (_, at) => Math.floor(sum / count) + (at < sum % count ? 1 : 0))

let lastNumber = 0

/** The time in milliseconds, or the next number that is free. */
const newNumber = () => `8${(lastNumber = Math.max(lastNumber + 1, Date.now()))}`

/** An order with a piece for each of its people, or for each thing that was ordered. */
export function newOrder<Own extends object, Person extends object>(
  line: Line<Own, Person>,
  { state = Object.keys(line.machine.rows)[0]!, since, ...start }: Start,
  add: (head: OrderHead) => Added<Own, Person>,
): Order<Own, Person> {
  const { goods, quantity, placedAt = Date.now(), orderId = newNumber(), toPay = (goods.minPrice ?? 0) * quantity, deductions = [] } = start
  const head: OrderHead = { ...start, line, orderId, placedAt, toPay, deductions, refunds: [] }
  const { people = Array.from({ length: quantity }, () => ({}) as Person & { paidPrice?: number }), ...own } = add(head)
  const prices = shares(toPay, people.length)
  const items = people.map((one, at) => ({ paidPrice: prices[at]!, ...one, orderItemId: `${orderId}${at + 1}`, state, since: since ?? placedAt }))
  return Object.assign(head, own as unknown as Own, { items })
}
