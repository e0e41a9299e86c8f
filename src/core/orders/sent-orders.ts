import { keepDraft, readDraft } from '@/core/drafts'
import { currentSession } from '@/core/session-token'
import { signedInUserId } from '@/core/storage'

/** An order that was sent, as the phone remembers it. */
export interface SentOrder {
  /** What it is about; see `keyOf` of an `OrderService`. */
  key: string
  /** The phone's time. */
  at: number
  /** Fen, as the form showed it. */
  sum?: number
  /** What could be put right since, by its name on the form. */
  points?: Readonly<Record<string, string | undefined>>
  /** The orders from before, none of which is this one; nothing where they couldn't be read. */
  before?: string[]
  /** Once it is known. */
  id?: string
}

/** Remembers one order for each key. */
export interface OrderNotes {
  read: () => Promise<SentOrder[]>
  write: (order: SentOrder) => Promise<unknown>
  drop: (key: string) => Promise<unknown>
}

/** For what one page alone has to know. */
export function pageNotes(): OrderNotes {
  const notes = new Map<string, SentOrder>()
  return {
    read: async () => [...notes.values()],
    write: async (order) => notes.set(order.key, order),
    drop: async (key) => notes.delete(key),
  }
}

const entry = 'sentOrders'

/** By then each has been paid, or is canceled. */
const lifetime = 2 * 3_600_000

/** For a phone that can't keep them, and for a user whose session has ended meanwhile. */
let unkept = pageNotes()
let owner: string | number | undefined

async function read(): Promise<SentOrder[]> {
  const user = signedInUserId() ?? currentSession()
  if (user && user !== owner) unkept = pageNotes()
  owner = user ?? owner
  const [own, { orders: kept = [] } = {}] = await Promise.all([unkept.read(), readDraft<{ orders: SentOrder[] }>(entry)])
  // Another window may have sent the same since.
  const others = own.filter(({ key }) => !kept.some((one) => one.key === key))
  return [...kept, ...others].filter(({ at }) => Math.abs(Date.now() - at) < lifetime)
}

const change = async (key: string, order?: SentOrder) => {
  const others = (await read()).filter((other) => other.key !== key)
  await (order ? unkept.write(order) : unkept.drop(key))
  await keepDraft(entry, { orders: order ? [...others, order] : others })
}

/**
 * For orders: they outlive their page and the app, and every window knows them. Sealed like drafts, they end with the
 * session; but the running app knows them for its user's return.
 */
export const phoneNotes: OrderNotes = {
  read,
  write: (order) => change(order.key, order),
  drop: (key) => change(key),
}

/** An order that was given back or deleted stands in the way of no other. Cars go by two numbers. */
export async function forgetSentOrder(number: string): Promise<void> {
  for (const { key, id } of await read()) if (id?.split(' ').includes(number)) await change(key)
}
