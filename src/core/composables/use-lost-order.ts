import { useEarlierOrders } from './use-earlier-orders'

interface Traces<Row, Request> {
  /** The newest orders of a business, of which one that was just placed is one. */
  newest: () => Promise<Row[]>
  idOf: (row: Row) => string | undefined
  /** What a row tells already: no other order is read. */
  mayBe: (row: Row, request: Request) => boolean
  /** Whether the order is about the same things, days and people. */
  isIt: (orderId: string, request: Request) => Promise<boolean>
  /** Those that are never the answer. */
  earlier?: () => Promise<Row[]>
}

/** The `find` of `createOrderPlacer` for a business that lists its orders. */
export const useLostOrder =
  <Row, Request>({ newest, idOf, mayBe, isIt, earlier = useEarlierOrders(newest) }: Traces<Row, Request>) =>
  async (request: Request, settled: ReadonlySet<string>): Promise<string | undefined> => {
    const known = new Set((await earlier()).map(idOf))
    for (const row of await newest()) {
      const id = idOf(row)
      if (id && !known.has(id) && !settled.has(id) && mayBe(row, request) && (await isIt(id, request))) return id
    }
    return undefined
  }
