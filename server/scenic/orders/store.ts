import { perWorld, type World } from '../../lib/world'
import type { Deduction } from '../../coupons/wallet'
import type { Person } from '../../people'
import type { Session } from '../calendar'
import type { Product } from '../product'
import { clockOf } from './clock'
import { catchUp, leading, statusOf, type Moving, type State } from './machine'
import type { PlaceOrder, Visitor } from './request'
import { sampleOrders } from './samples'

export interface Ticket extends Moving {
  orderItemId: string
  visitor?: Visitor
  /** Its share of what was paid, in fen. */
  paidPrice: number
}

export interface RefundApplication {
  refundId: string
  orderItemIds: string[]
  appliedAt: number
  reasonType: string
  reason: string
  imageUrls: string[]
  /** Fen. */
  money: number
  fee: number
  feeRate: number
  /** The seller's, who keeps the money: the tickets stay good. */
  refuseReason?: string
}

export interface Order {
  orderId: string
  userId: string
  /** As it was when the order was placed. */
  product: Product
  day: string
  session?: Session
  request: PlaceOrder
  deductions: Deduction[]
  /** Fen: the goods, and what is left to pay. */
  total: number
  toPay: number
  placedAt: number
  tickets: Ticket[]
  refunds: RefundApplication[]
  /** The price went up while it was placed. */
  isOutdated?: boolean
}

const allOrders = perWorld(sampleOrders)

/** Newest first, as they are at this moment. */
export function orders(world: World): Order[] {
  const known = allOrders(world)
  for (const order of known) catchUp(order.tickets, clockOf(order))
  return known
}

export const addOrder = (world: World, order: Order) => void allOrders(world).unshift(order)

export const stateOf = ({ tickets }: Order): State => leading(tickets)

const isGone = (state: State) => state === 'canceled' || state === 'failed' || state === 'refunded'

/** Tickets that take a place: neither given up nor given back. */
export const livingTickets = ({ tickets }: Order) => tickets.filter(({ state }) => !isGone(state))

export const isLiving = (order: Order) => livingTickets(order).length > 0

const ordersFor = (world: World, { userId }: Person, productId: string) =>
  orders(world).filter((order) => order.userId === userId && order.product.id === String(productId) && isLiving(order))

export const hasBought = (world: World, person: Person, productId: string) =>
  ordersFor(world, person, productId).some((order) => !['pending', 'payable'].includes(stateOf(order)))

/** The paid order on which somebody is still to come; his relatives come with him. */
export const visitOf = (world: World, person: Person, productId: string) =>
  ordersFor(world, person, productId).find((order) => stateOf(order) === 'toBeChecked')

/** The status of an order that waits to be paid or used. */
export function unusedStatus(world: World, person: Person, productId: string): number | undefined {
  const waiting = ordersFor(world, person, productId).find((order) => !['used', 'completed', 'expired'].includes(stateOf(order)))
  return waiting && statusOf[stateOf(waiting)]
}
