// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { beginSession } from '@/core/session-token'
import { setStorage, StorageKey } from '@/core/storage'
import { lostOrder, standingBy } from './lost-order'
import { createOrderPlacer, OrderUnknownError, type OrderService } from './order-placer'

/**
 * The evening alone makes the key, while the booker goes into the points. A wish that names no
 * booker therefore still finds the note of one that did.
 */
interface Wish {
  evening: string
  booker?: string
}

/** What the service has, and how its line is. */
const service = { orders: [] as string[], isLost: false, isHidden: false }
let tests = 0

/** The session before has left nothing on the phone. */
function signIn(userId: string) {
  localStorage.clear()
  // A random token makes each sign-in a new session, even for the same user.
  beginSession(`token ${Math.random()}`)
  setStorage(StorageKey.userInfo, { userId })
}

beforeEach(() => {
  Object.assign(service, { orders: [], isLost: false, isHidden: false })
  signIn(`of test ${++tests}`)
  // Both the delays between searches and the two minutes of patience run on these, so the tests
  // can pass them at once.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  return () => void vi.useRealTimers()
})

/** Each form has a placer of its own. */
const openForm = (more: Partial<OrderService<Wish>> = {}) =>
  createOrderPlacer<Wish>({
    line: 'show',
    async send({ evening }) {
      // The order is stored before the line fails, as when only the answer gets lost. The number
      // is the new length of the list: the first "late" becomes "late 1", the same id that newest
      // builds from its position.
      const id = `${evening} ${service.orders.push(evening)}`
      if (service.isLost) throw new Error('lost')
      return { errorCode: '00000', data: id }
    },
    keyOf: ({ evening }) => evening,
    pointsOf: ({ booker }) => ({ booker }),
    ...lostOrder({
      newest: async () => (service.isHidden ? [] : service.orders.map((evening, at) => `${evening} ${at + 1}`)),
      idOf: (id) => id,
      read: async (id) => id,
      isIt: (id, { evening }: Wish) => id.startsWith(evening),
      standing: () => 'unpaid',
    }),
    ...more,
  })

/** Keys are made in real time: minutes must not pass meanwhile. */
const realTimeout = setTimeout
/**
 * Uses the timer kept from before the fake ones were installed, so it really waits.
 */
const moment = () => new Promise((resolve) => realTimeout(resolve, 2))

/**
 * Turns a rejection into a plain value and moves the fake clock on until the work ends. A search
 * for a lost order waits 0, 1000 and 2000 ms, which takes several rounds of 500 ms.
 */
async function outcome<T>(work: Promise<T>): Promise<T | unknown> {
  const done = work.catch((error: unknown) => error)
  let isDone = false
  void done.finally(() => (isDone = true))
  while (!isDone) {
    await vi.advanceTimersByTimeAsync(500)
    await moment()
  }
  return done
}

it('tells every other form of the phone what was sent, for how much and for whom, but nobody else', async () => {
  expect(await outcome(openForm().place({ evening: 'late', booker: '杨秀英' }, 15_000))).toBe('late 1')
  const known = await outcome(openForm().sent({ evening: 'late' }))
  // Not new, because the note already has its id and this second form hasn't sent anything itself.
  expect(known).toMatchObject({ id: 'late 1', sum: 15_000, points: { booker: '杨秀英' }, standing: 'unpaid', isNew: false })
  expect(await outcome(openForm().sent({ evening: 'early' }))).toBeUndefined()
  expect(JSON.stringify({ ...localStorage })).not.toContain('杨秀英')
  signIn(`of test ${tests}`)
  expect(await outcome(openForm().sent({ evening: 'late' }))).toMatchObject({ id: 'late 1' })
  signIn('somebody else')
  expect(await outcome(openForm().sent({ evening: 'late' }))).toBeUndefined()
})

it('finds the order when its answer was lost, also after a restart, and mistakes none from before for it', async () => {
  service.orders = ['late']
  service.isLost = true
  // The list is hidden while the order is placed, so the order from before has to be told here. It
  // is kept in the note as known, which lets a later form skip "late 1" and find "late 2".
  const form = openForm({ earlier: async () => ['late 1'] })
  service.isHidden = true
  expect(await outcome(form.place({ evening: 'late' }))).toBeInstanceOf(OrderUnknownError)
  expect(await outcome(openForm().sent({ evening: 'late' }))).toMatchObject({ standing: 'awaited' })
  service.isHidden = false
  expect(await outcome(openForm().sent({ evening: 'late' }))).toMatchObject({ id: 'late 2', isNew: true })
  expect(service.orders).toHaveLength(2)
})

it('takes no order for the lost one that another wish has led to, however alike they are', async () => {
  // Without isIt any listed order would match. Only the ids already noted for other wishes keep
  // "early 1" from being taken as the answer to "late".
  const more = lostOrder({ newest: async () => service.orders.map((_, at) => `early ${at + 1}`), idOf: (id) => id, read: async (id) => id, standing: () => 'unpaid' })
  await outcome(openForm({ ...more, send: () => Promise.reject(new Error('lost')) }).place({ evening: 'late' }))
  expect(await outcome(openForm(more).place({ evening: 'early' }))).toBe('early 1')
  expect(await outcome(openForm(more).sent({ evening: 'late' }))).toMatchObject({ standing: 'awaited' })
})

it('leaves it to the user once nobody has found his order for two minutes', async () => {
  service.isLost = service.isHidden = true
  const form = openForm()
  await outcome(form.place({ evening: 'late' }))
  expect(await outcome(form.sent({ evening: 'late' }))).toMatchObject({ standing: 'awaited' })
  // The age counts from when the note was made, and at exactly 120 seconds an order is no longer
  // awaited.
  vi.advanceTimersByTime(120_000)
  expect(await outcome(form.sent({ evening: 'late' }))).toMatchObject({ standing: 'missing' })
  await form.forget({ evening: 'late' })
  expect(await outcome(form.sent({ evening: 'late' }))).toBeUndefined()
})

// The canceled order is placed and noted first; its note goes when sent learns that it is over.
// The refusal carries an errorCode, so place drops the note itself and then rejects.
it.each([
  ['was canceled', { standingOf: async () => 'over' as const }],
  ['was turned down', { send: async () => ({ errorCode: '50022', message: '余票不足' }) }],
])('asks for nothing when the order %s', async (_, more) => {
  const form = openForm(more)
  await outcome(form.place({ evening: 'late' }))
  expect(await outcome(form.sent({ evening: 'late' }))).toBeUndefined()
})

it('finds an order behind one that cannot be read, and says of none that it is not there', async () => {
  let rows = ['odd', 'mine']
  const { find } = lostOrder<string, string, object>({
    newest: async () => rows,
    idOf: (row) => row,
    read: async (id) => (id === 'odd' ? Promise.reject(new Error('unreadable')) : id),
    standing: standingBy([], ['over']),
  })
  expect(await find({}, new Set())).toBe('mine')
  // The only readable order is over, so the fault from "odd" is thrown at the end instead of
  // answering that there is none.
  rows = ['odd', 'over']
  await expect(find({}, new Set())).rejects.toThrow('unreadable')
  // A known id is skipped before it is read, so there is no fault and the answer is a sure no.
  expect(await find({}, new Set(['odd']))).toBeUndefined()
})
