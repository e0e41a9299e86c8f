import type { World } from '../../lib/world'
import { sessionsOf } from '../calendar'
import type { Product } from '../product'
import { livingTickets, orders } from './store'

/** Tickets that can still be had for a day, or for one of its sessions. */
export function left(world: World, product: Product, day: string, sessionId = ''): number {
  const stock = sessionId ? (sessionsOf(product, day).find((session) => session.sessionId === sessionId)?.stock ?? 0) : product.capacity
  const taken = orders(world).filter(
    (order) => order.product.id === product.id && order.day === day && (order.session?.sessionId ?? '') === sessionId,
  )
  return stock - taken.reduce((sum, order) => sum + livingTickets(order).length, 0)
}
