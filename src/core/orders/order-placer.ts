import { dataOrReject, isSuccess, type Answer } from '@/core/apis/answers'

/** Nobody can say yet whether there is an order now. */
export class OrderUnknownError extends Error {}

/** Nothing was ordered, and the user knows why. */
export class OrderDroppedError extends Error {}

/** The sign-in page has opened. */
export class SessionOverError extends OrderDroppedError {}

/** An order from before. */
interface EarlierOrder {
  id?: string
  /** It still waits for its money. */
  isUnpaid?: boolean
}

/** An order that can still be paid. */
export interface UnpaidOrder {
  id: string
  /** Fen. */
  sum?: number | string
  /** In what it may differ from the new one, as in "同场次6排7座的"; nothing where it is the same. */
  kind?: string
}

export interface OrderService<Request> {
  /** Places the order; the answer's data is its number. */
  send: (request: Request) => Promise<Answer<string>>
  /**
   * What the request is about: the goods, the day, the people. Whoever asks for the same again wants one of it,
   * also when his phone, his coupons or his reasons are others by then.
   */
  keyOf: (request: Request) => unknown
  /** The orders from before: the user may want the same once more. Where that can't be, they aren't asked for. */
  earlier?: () => Promise<EarlierOrder[]>
  /** The order that a request has led to though its answer never came; those that are `known` are none. */
  find: (request: Request, known: ReadonlySet<string | undefined>) => Promise<string | undefined>
  /** The order for the same that waits for its money. */
  findUnpaid?: (request: Request) => Promise<UnpaidOrder | undefined>
  /** Whether the service itself turned the order down; a gateway's refusal says as little as no answer at all. */
  isRefusal?: (answer: Answer<string>) => boolean
}

const isOfService = ({ errorCode }: Answer<string>) => errorCode !== undefined

/** The same for services that answer with `code` and `msg`. */
export const isToldRefusal = ({ code, msg }: Answer<string>) => Boolean(code && msg)

/** Milliseconds that a new order waits for the word on an old one; then the user decides. */
const patience = 5000

/**
 * Places orders so that one wish never makes two of them: asked again while its order is open it answers
 * that order, and after a lost answer it looks for the order first, also when the user has wished for something
 * else in between. The same holds for whatever else comes with a number: refunds, appointments.
 */
export function createOrderPlacer<Request>({ send, keyOf, earlier, find, findUnpaid, isRefusal = isOfService }: OrderService<Request>) {
  /** What was asked for, with its order as soon as that is known. */
  const wishes = new Map<string, string | undefined>()
  /** Orders that are no answer to a wish without one. */
  const known = new Set<string | undefined>()
  const keyFor = (request: Request) => JSON.stringify(keyOf(request))

  let hasUnpaid = false
  async function readEarlier(): Promise<boolean> {
    const orders = earlier ? await earlier().catch(() => undefined) : []
    orders?.forEach(({ id }) => known.add(id))
    hasUnpaid = Boolean(orders?.some(({ isUnpaid }) => isUnpaid))
    return Boolean(orders)
  }
  let looking: Promise<boolean> | undefined
  /** Whether the orders from before are known. */
  const look = () => (looking ??= readEarlier())
  /** For each tap: there may be one of another window by now. They are only read while none of this form can be among them. */
  function lookAnew(): void {
    if (wishes.size) return
    looking = undefined
    void look()
  }

  function keep(key: string, orderId?: string): string | undefined {
    wishes.set(key, orderId)
    if (orderId) known.add(orderId)
    return orderId
  }

  async function search(request: Request): Promise<string | undefined> {
    try {
      if (await look()) return await find(request, known)
      // Whenever it was placed, one that still waits for its money will do.
      const unpaid = await findUnpaid?.(request)
      if (unpaid) return unpaid.id
    } catch {
      // Nobody can tell.
    }
    throw new OrderUnknownError()
  }

  /** A busy service may need a moment until it shows the order. */
  async function findSoon(request: Request): Promise<string | undefined> {
    for (const delay of [0, 1000, 2000]) {
      await new Promise((resolve) => setTimeout(resolve, delay))
      const orderId = await search(request).catch(() => undefined)
      if (orderId) return orderId
    }
    return undefined
  }

  /** The order that this wish has led to already. */
  async function placed(request: Request): Promise<string | undefined> {
    const key = keyFor(request)
    if (!wishes.has(key)) return undefined
    return wishes.get(key) ?? keep(key, await search(request))
  }

  /** The order from before that waits for its money, for the same; only where one waits at all it is searched for. */
  async function leftUnpaid(request: Request): Promise<UnpaidOrder | 'unknown' | undefined> {
    if (!findUnpaid || wishes.has(keyFor(request))) return undefined
    const late = new Promise<'unknown'>((resolve) => setTimeout(resolve, patience, 'unknown'))
    const search = async () => ((await look()) && !hasUnpaid ? undefined : findUnpaid(request))
    return Promise.race([search().catch((): 'unknown' => 'unknown'), late])
  }

  async function place(request: Request): Promise<string> {
    const present = await placed(request)
    if (present) return present
    await look()
    const key = keyFor(request)
    wishes.set(key, undefined)
    const answer = await send(request).catch(() => undefined)
    if (answer?.code === 401) {
      wishes.delete(key)
      throw new SessionOverError()
    }
    if (answer && !isSuccess(answer) && isRefusal(answer)) {
      wishes.delete(key)
      dataOrReject(answer)
    }
    const orderId = keep(key, answer && isSuccess(answer) ? answer.data : await findSoon(request))
    if (!orderId) throw new OrderUnknownError()
    return orderId
  }

  return {
    lookAnew,
    placed,
    place,
    leftUnpaid,
    /** The user pays this order in place of another. */
    take: (request: Request, orderId: string) => void keep(keyFor(request), orderId),
    /** Whether there is an order for this already, or may be. */
    mayHavePlaced: (request: Request) => wishes.has(keyFor(request)),
    /** The service says no more of the order: the next request looks whether it is still open. */
    doubt(request: Request) {
      const key = keyFor(request)
      known.delete(wishes.get(key))
      wishes.set(key, undefined)
    },
    /** Once an order has failed: the next request starts anew. */
    settle: (request: Request) => void wishes.delete(keyFor(request)),
  }
}
