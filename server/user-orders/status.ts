import { leading, type Moving } from './machine'
import type { Order } from './order'

export const stateOf = ({ line, items }: Order) => leading(line.machine, items)

/** The state of an order, or of one of its pieces, as its service calls it. */
export const statusOf = (order: Order, piece?: Moving) => order.line.machine.codes[piece?.state ?? stateOf(order)]!

/** The tab of the hub that it stands under; 2 for what is still to be used. */
export const tabOf = (order: Order) => order.line.machine.rows[stateOf(order)]?.tab
