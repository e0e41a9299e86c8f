import { catchUp, leading, move, next, type Happening, type Moving } from './machine'
import type { Order, Piece } from './order'

export const stateOf = ({ line, items }: Order) => leading(line.machine, items)

/** The state of an order, or of one of its pieces, as its service calls it. */
export const statusOf = (order: Order, piece?: Moving) => order.line.machine.codes[piece?.state ?? stateOf(order)]!

/** The tab of the hub that it stands under; 2 for what is still to be used. */
export const tabOf = (order: Order) => order.line.machine.rows[stateOf(order)]?.tab

/** Lets the time that has gone by do its work. */
export const letTimeWork = (order: Order) => catchUp(order.line.machine, order.items, order.line.clock?.(order))

export const canHappen = (order: Order, happening: Happening, pieces: readonly Moving[] = order.items) =>
  pieces.some((piece) => next(order.line.machine, piece, happening))

/** Moves an order, or some of its pieces; refuses when it is too late. */
export function happen(order: Order, happening: Happening, pieces: readonly Moving[] = order.items, refusal?: string): void {
  letTimeWork(order)
  move(order.line.machine, pieces, happening, refusal)
}

const givesUp: Happening[] = ['cancel', 'refuse', 'repay']

/** Neither given up nor given back. */
export function livingPieces<Kind extends Piece>({ line, items }: Pick<Order, 'line'> & { items: Kind[] }): Kind[] {
  const gone = Object.values(line.machine.rows).flatMap((row) => givesUp.map((happening) => row?.[happening]))
  return items.filter(({ state }) => !gone.includes(state))
}

export const isLiving = (order: Order) => livingPieces(order).length > 0

/** Once an order. */
export function review(order: Order, refusal?: string): void {
  happen(order, 'review', order.items, refusal)
  order.isReviewed = true
}
