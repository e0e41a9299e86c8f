import type { OrderService, UnpaidOrder } from './order-placer'

interface OrderLookup<Row, Request> {
  /** The newest orders of a business, of which one that was just placed is one. Nobody is told when they don't come. */
  newest: () => Promise<Row[]>
  idOf: (row: Row) => string | undefined
  /** Where the newest aren't all still to be paid. */
  isUnpaid?: (row: Row) => boolean
  /** What it costs, in fen. */
  sumOf: (row: Row) => UnpaidOrder['sum']
  /** See `UnpaidOrder`. */
  kindOf?: (row: Row) => string
  /** What a row tells already: no other order is read. */
  mayBe: (row: Row, request: Request) => boolean
  /** Whether the order is about the same things, days and people. */
  isIt: (orderId: string, request: Request) => Promise<boolean>
}

type Search<Request> = Pick<Required<OrderService<Request>>, 'earlier' | 'find' | 'findUnpaid'>

/** How an order is found again of a business that lists its orders. */
export function lostOrder<Row, Request>({ newest, idOf, isUnpaid = () => true, sumOf, kindOf, mayBe, isIt }: OrderLookup<Row, Request>): Search<Request> {
  /** An order that can't be read hides none behind it; but who has read them all alone can say that there is none. */
  async function search(request: Request, fits: (row: Row, id: string) => boolean): Promise<UnpaidOrder | undefined> {
    const faults: unknown[] = []
    for (const row of await newest()) {
      const id = idOf(row)
      const isSame = id && fits(row, id) && mayBe(row, request) && (await isIt(id, request).catch((fault) => void faults.push(fault)))
      if (isSame) return { id, sum: sumOf(row), kind: kindOf?.(row) }
    }
    if (faults.length) throw faults[0]
    return undefined
  }

  return {
    earlier: async () => (await newest()).map((row) => ({ id: idOf(row), isUnpaid: isUnpaid(row) })),
    find: async (request, known) => (await search(request, (_, id) => !known.has(id)))?.id,
    findUnpaid: (request) => search(request, isUnpaid),
  }
}
