import { dataOrReject, isSuccess, type Answer } from '@/core/apis/answers'

/** Nobody can say yet whether there is an order now. */
export class OrderUnknownError extends Error {}

/** Nothing was ordered, and the user knows why. */
export class OrderDroppedError extends Error {}

/** The sign-in page has opened. */
export class SessionOverError extends OrderDroppedError {}

export interface OrderRoad<Request> {
  /** Places the order; the answer's data is its number. */
  send: (request: Request) => Promise<Answer<string>>
  /**
   * What the request is about: the goods, the day, the people. Whoever asks for the same again wants one of it,
   * also when his phone, his coupons or his reasons are others by then.
   */
  keyOf: (request: Request) => unknown
  /** The order that a request has led to though its answer never came; those of `settled` are none. */
  find: (request: Request, settled: ReadonlySet<string>) => Promise<string | undefined>
  /** Whether the service itself turned the order down; a gateway's refusal says as little as no answer at all. */
  isRefusal?: (answer: Answer<string>) => boolean
}

const isOfService = ({ errorCode }: Answer<string>) => errorCode !== undefined

/** The same for services that answer with `code` and `msg`. */
export const isToldRefusal = ({ code, msg }: Answer<string>) => Boolean(code && msg)

/**
 * Places orders so that one wish never makes two of them: asked again while its order is open it answers
 * that order, and after a lost answer it looks for the order first. The same holds for whatever else comes
 * with a number: refunds, appointments.
 */
export function createOrderPlacer<Request>({ send, keyOf, find, isRefusal = isOfService }: OrderRoad<Request>) {
  let last: { key: string; orderId?: string } | undefined
  const settled = new Set<string>()

  /** A busy service may need a moment until it shows the order. */
  async function findSoon(request: Request): Promise<string | undefined> {
    for (const delay of [0, 1000, 2000]) {
      await new Promise((resolve) => setTimeout(resolve, delay))
      const orderId = await find(request, settled).catch(() => undefined)
      if (orderId) return orderId
    }
    return undefined
  }

  async function place(request: Request): Promise<string> {
    const key = JSON.stringify(keyOf(request))
    if (last?.key === key) {
      last.orderId ??= await find(request, settled).catch(() => {
        throw new OrderUnknownError()
      })
      if (last.orderId) return last.orderId
    } else if (last?.orderId) {
      // What the user had asked for before is no answer to this.
      settled.add(last.orderId)
    }
    const mine: { key: string; orderId?: string } = { key }
    last = mine
    const answer = await send(request).catch(() => undefined)
    if (answer?.code === 401) {
      last = undefined
      throw new SessionOverError()
    }
    if (answer && isSuccess(answer)) mine.orderId = answer.data
    else if (answer && isRefusal(answer)) {
      last = undefined
      dataOrReject(answer)
    } else mine.orderId = await findSoon(request)
    if (!mine.orderId) throw new OrderUnknownError()
    return mine.orderId
  }

  return {
    place,
    /** Whether there is an order already, or may be. */
    mayHavePlaced: () => Boolean(last),
    /** The service says no more of the order: the next request looks whether it is still open. */
    doubt() {
      if (last) last.orderId = undefined
    },
    /** Once an order has failed: the next request starts anew. */
    settle() {
      if (last?.orderId) settled.add(last.orderId)
      last = undefined
    },
  }
}
