import type { OrderRoad } from './order-placer'

interface Traces<Row, Request> {
  /** The newest orders of a business, of which one that was just placed is one. */
  newest: () => Promise<Row[]>
  idOf: (row: Row) => string | undefined
  /** What a row tells already: no other order is read. */
  mayBe: (row: Row, request: Request) => boolean
  /** Whether the order is about the same things, days and people. */
  isIt: (orderId: string, request: Request) => Promise<boolean>
}

/** How an order is found again of a business that lists its orders. */
export const lostOrder = <Row, Request>({ newest, idOf, mayBe, isIt }: Traces<Row, Request>): Pick<Required<OrderRoad<Request>>, 'earlier' | 'find'> => ({
  earlier: async () => (await newest()).map(idOf),
  async find(request, known) {
    for (const row of await newest()) {
      const id = idOf(row)
      if (id && !known.has(id) && mayBe(row, request) && (await isIt(id, request))) return id
    }
    return undefined
  },
})
