import { perWorld, type World } from '../../lib/world'
import type { Product } from '../product'

const raised = perWorld(() => new Set<string>())
const rise = 800

/** Fen for one ticket, as of now. */
export const priceOf = (world: World, { id, currentPrice }: Product) => currentPrice + (raised(world).has(id) ? rise : 0)

/** Raises it once; tells whether it did. */
export function raisePrice(world: World, { id }: Product): boolean {
  const isNew = !raised(world).has(id)
  raised(world).add(id)
  return isNew
}
