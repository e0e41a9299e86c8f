import type { World } from '../../lib/world'
import type { Person } from '../../people'
import { stateOf, statusOf } from '../../user-orders/status'
import { isLiving, ordersOf } from '../../user-orders/store'
import { ticket } from './line'

/** What somebody has of a ticket already, where that decides what else he may buy. */
const ordersFor = (world: World, { userId }: Person, productId: string) =>
  ordersOf(world, ticket).filter((order) => order.userId === userId && order.product.id === String(productId) && isLiving(order))

export const hasBought = (world: World, person: Person, productId: string) =>
  ordersFor(world, person, productId).some((order) => !['pending', 'payable'].includes(stateOf(order)))

/** The paid order on which somebody is still to come; his relatives come with him. */
export const visitOf = (world: World, person: Person, productId: string) =>
  ordersFor(world, person, productId).find((order) => stateOf(order) === 'toBeChecked')

/** The status of an order that waits to be paid or used. */
export function unusedStatus(world: World, person: Person, productId: string): number | undefined {
  const waiting = ordersFor(world, person, productId).find((order) => !['used', 'completed', 'expired'].includes(stateOf(order)))
  return waiting && statusOf(waiting)
}
