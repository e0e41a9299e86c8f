import type { LocalKeys } from '../../build/local-keys'

/** One independent state of all services; a new one has the sample data alone. */
export interface World {
  keys: LocalKeys
}

/**
 * What a service remembers, made on first use in each world:
 * `const orders = perWorld(() => new Map<string, Order>())`, then `orders(world).get(id)`.
 */
export function perWorld<State>(create: (world: World) => State): (world: World) => State {
  const states = new WeakMap<World, { state: State }>()
  return (world) => {
    let held = states.get(world)
    if (!held) states.set(world, (held = { state: create(world) }))
    return held.state
  }
}
