import type { OrderService, OrderStanding } from './order-placer'

interface OrderLookup<Row, Order, Request> {
  /** The newest orders of a business, of which one that was just placed is one. Nobody is told when they don't come. */
  newest: () => Promise<Row[]>
  idOf: (row: Row) => string | undefined
  /** What a row tells already: no other order is read. */
  mayBe?: (row: Row, request: Request) => boolean
  read: (orderId: string) => Promise<Order>
  /** Whether the order is about the same things, days and people. */
  isIt?: (order: Order, request: Request) => boolean
  standing: (order: Order) => OrderStanding
}

/** How an order is found again of a business that lists its orders. */
export function lostOrder<Row, Order, Request>({ newest, idOf, mayBe, read, isIt, standing }: OrderLookup<Row, Order, Request>) {
  /** An order that can't be read doesn't end the search; but only if all could be read is it sure that there is none. */
  async function find(request: Request, known: ReadonlySet<string>): Promise<string | undefined> {
    const faults: unknown[] = []
    for (const row of await newest()) {
      const id = idOf(row)
      if (!id || known.has(id) || mayBe?.(row, request) === false) continue
      const order = await read(id).catch((fault: unknown) => void faults.push(fault))
      if (order && standing(order) !== 'over' && isIt?.(order, request) !== false) return id
    }
    if (faults.length) throw faults[0]
    return undefined
  }

  return {
    earlier: async () => (await newest()).flatMap((row) => idOf(row) ?? []),
    find,
    standingOf: async (orderId: string) => standing(await read(orderId)),
  } satisfies Partial<OrderService<Request>>
}

/** How an order stands by its state. */
export const standingBy =
  (unpaid: readonly unknown[], over: readonly unknown[]) =>
  (status: unknown): OrderStanding =>
    unpaid.includes(status) ? 'unpaid' : over.includes(status) ? 'over' : 'done'
