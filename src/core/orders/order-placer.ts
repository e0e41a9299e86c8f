import { dataOrReject, isSuccess, ServerError, type Answer } from '@/core/apis/answers'
import { currentSession } from '@/core/session-token'
import { pageNotes, phoneNotes, type SentOrder } from './sent-orders'

/** Nobody can say yet whether there is an order now. */
export class OrderUnknownError extends Error {}

/** Nothing was ordered, and the user knows why. */
export class OrderDroppedError extends Error {}

/** The sign-in page has opened. */
export class SessionOverError extends OrderDroppedError {}

/** `unpaid`: waits for its money. `done`: paid, or free. `over`: canceled or given back, as if there had been none. */
export type OrderStanding = 'unpaid' | 'done' | 'over'

export interface OrderService<Request> {
  /**
   * The name of the business, for its orders: what was sent is remembered beyond the page and the app then. Nothing
   * for a refund or an appointment, of which the service itself allows no second one.
   */
  line?: string
  /** Places the order; the answer's data is its number. */
  send: (request: Request) => Promise<Answer<string>>
  /** What the request is about: the goods, the day, the people. Two requests about the same want one order. */
  keyOf: (request: Request) => unknown
  /** What the user may put right without wanting another order, by its name on the form: who books, his number. */
  pointsOf?: (request: Request) => SentOrder['points']
  /** The newest orders. The user may want the same once more: those from before are no answer to a new request. */
  earlier?: () => Promise<string[]>
  /** The order that a request has led to though its answer never came; those that are `known` are none. */
  find: (request: Request, known: ReadonlySet<string>) => Promise<string | undefined>
  standingOf?: (orderId: string) => Promise<OrderStanding>
  /** Whether the service itself turned the order down; a gateway's refusal says as little as no answer at all. */
  isRefusal?: (answer: Answer<string>) => boolean
}

const isOfService = ({ errorCode }: Answer<string>) => errorCode !== undefined

/** The same for services that answer with `code` and `msg`. */
export const isToldRefusal = ({ code, msg }: Answer<string>) => Boolean(code && msg)

/** What has become of an order that was sent before. */
export interface KnownOrder extends SentOrder {
  /**
   * `awaited`: it may still come. `missing`: nobody has found it, for so long that the user may decide.
   * Nothing where the service can't say.
   */
  standing?: OrderStanding | 'awaited' | 'missing'
  /** The user hasn't seen it yet: this form has sent it, or its answer was lost. */
  isNew: boolean
}

/** Milliseconds in which a busy service may still take an order whose answer was lost. */
const patience = 120_000

/**
 * Places orders so that one wish never makes two of them: each is noted before it is sent, and a user who asks for the
 * same again finds that one first. Nothing is sent a second time unless the user wants it. The same holds for anything
 * else that comes with a number: refunds, appointments.
 */
export function createOrderPlacer<Request>(service: OrderService<Request>) {
  const { line, send, keyOf, pointsOf, earlier, find, standingOf, isRefusal = isOfService } = service
  const notes = line ? phoneNotes : pageNotes()
  const keyFor = (request: Request) => JSON.stringify([line, keyOf(request)])
  const noteOf = async (key: string) => (await notes.read()).find((note) => note.key === key)

  /** Sent by this form. */
  const own = new Set<string>()
  /** Orders of wishes that are done with. */
  const settled = new Set<string>()

  let looking: Promise<string[] | undefined> | undefined
  /** Reads the orders from before, while the user still has something else to wait for. */
  const look = () => (looking ??= earlier?.().catch(() => undefined) ?? Promise.resolve([]))

  const knownIds = async () => [...settled, ...(await notes.read()).flatMap(({ id }) => id ?? [])]

  /** Rejects when nobody can tell. What another wish has led to meanwhile may look the same. */
  async function search(request: Request, { before }: SentOrder): Promise<string | undefined> {
    const id = await find(request, new Set([...(before ?? []), ...(await knownIds())]))
    // It may be one from before; if it waits for its money it will do all the same.
    const isSure = before || !id || !standingOf || (await standingOf(id)) === 'unpaid'
    return isSure ? id : undefined
  }

  /** A busy service may need a moment until it shows the order. */
  async function findSoon(request: Request, note: SentOrder): Promise<string | undefined> {
    for (const delay of [0, 1000, 2000]) {
      await new Promise((resolve) => setTimeout(resolve, delay))
      const id = await search(request, note).catch(() => undefined)
      if (id) return id
    }
    return undefined
  }

  async function forget(request: Request): Promise<void> {
    const key = keyFor(request)
    const note = await noteOf(key)
    if (note?.id) settled.add(note.id)
    own.delete(key)
    await notes.drop(key)
  }

  /** A service that refuses to tell leaves it open how the order stands. */
  const askStanding = async (id: string): Promise<OrderStanding | undefined> =>
    standingOf
      ? standingOf(id).catch((error: unknown) => {
          if (error instanceof ServerError) return undefined
          throw error
        })
      : 'unpaid'

  /** What was sent for the same before; nothing where a new order is due. */
  async function sent(request: Request): Promise<KnownOrder | undefined> {
    const key = keyFor(request)
    const note = await noteOf(key)
    if (!note) return undefined
    const id = note.id ?? (await search(request, note).catch(() => (line ? undefined : Promise.reject(new OrderUnknownError()))))
    if (!id && !line) return undefined
    if (!id) return { ...note, standing: Math.abs(Date.now() - note.at) < patience ? 'awaited' : 'missing', isNew: true }
    if (!note.id) await notes.write({ ...note, id })
    const standing = await askStanding(id)
    if (standing !== 'over') return { ...note, id, standing, isNew: own.has(key) || !note.id }
    await forget(request)
    return undefined
  }

  /** `sum` is what the user has been shown. */
  async function place(request: Request, sum?: number): Promise<string> {
    const session = currentSession()
    const newest = await look()
    const before = newest && [...newest, ...(await knownIds())]
    const note = { key: keyFor(request), at: Date.now(), sum, points: pointsOf?.(request), before }
    own.add(note.key)
    await notes.write(note)
    const answer = await send(request).catch(() => undefined)
    if (answer?.code === 401 || currentSession() !== session) {
      if (answer && !isSuccess(answer)) await forget(request)
      throw new SessionOverError()
    }
    if (answer && !isSuccess(answer) && isRefusal(answer)) {
      await forget(request)
      dataOrReject(answer)
    }
    const id = (answer && isSuccess(answer) && answer.data) || (await findSoon(request, note))
    if (!id) throw new OrderUnknownError()
    await notes.write({ ...note, id })
    return id
  }

  return {
    /** For each tap: there may be other orders by now. */
    begin: () => void (looking = undefined),
    look,
    /** Whether anything was sent before; else nothing needs to be asked. */
    hasSent: async () => (await notes.read()).length > 0,
    sent,
    place,
    /** The next request for the same is a new one. */
    forget,
  }
}
