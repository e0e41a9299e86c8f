import type { World } from '../../lib/world'
import { livingPieces, ordersOf } from '../../user-orders/store'
import { sessionsOf } from '../calendar'
import type { Product } from '../product'
import { ticket } from './line'

/** Tickets that can still be had for a day, or for one of its sessions. */
export function left(world: World, product: Product, day: string, sessionId = ''): number {
  const stock = sessionId ? (sessionsOf(product, day).find((session) => session.sessionId === sessionId)?.stock ?? 0) : product.capacity
  const taken = ordersOf(world, ticket).filter(
    (order) => order.product.id === product.id && order.day === day && (order.session?.sessionId ?? '') === sessionId,
  )
  return stock - taken.reduce((sum, order) => sum + livingPieces(order).length, 0)
}
