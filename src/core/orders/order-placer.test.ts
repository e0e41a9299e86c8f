import { expect, it, vi } from 'vitest'
import { lostOrder } from './lost-order'
import { createOrderPlacer, OrderUnknownError } from './order-placer'

it('never takes the order of an earlier choice for that of a later one whose answer is lost', async () => {
  const orders: string[] = []
  const placer = createOrderPlacer<{ evening: string }>({
    async send({ evening }) {
      orders.push(evening)
      if (evening === 'late') throw new Error('lost')
      return { errorCode: '00000', data: evening }
    },
    keyOf: ({ evening }) => evening,
    find: async (_, settled) => orders.find((order) => !settled.has(order)),
  })
  expect(await placer.place({ evening: 'early' })).toBe('early')
  expect(await placer.place({ evening: 'late' })).toBe('late')
  expect(await placer.place({ evening: 'late' })).toBe('late')
  expect(orders).toEqual(['early', 'late'])
})

it('takes a wish for the same though a detail of it has changed, and looks for it before it asks again', async () => {
  const orders: string[] = []
  const placer = createOrderPlacer<{ evening: string; coupon?: string }>({
    async send({ evening }) {
      orders.push(evening)
      throw new Error('lost')
    },
    keyOf: ({ evening }) => evening,
    find: async () => (orders.length ? 'mine' : undefined),
  })
  expect(await placer.place({ evening: 'late', coupon: '1' })).toBe('mine')
  expect(await placer.place({ evening: 'late' })).toBe('mine')
  expect(orders).toEqual(['late'])
})

it('finds the lost order of a wish again after another one was refused, and none from before', async () => {
  const orders = ['before']
  let isOffline = true
  const placer = createOrderPlacer<{ evening: string }>({
    async send({ evening }) {
      if (evening === 'full') return { errorCode: '50022', message: '余票不足' }
      orders.push(evening)
      throw new Error('lost')
    },
    keyOf: ({ evening }) => evening,
    earlier: async () => orders.map((id) => ({ id })),
    async find(_, known) {
      if (isOffline) throw new Error('offline')
      return orders.find((order) => !known.has(order))
    },
  })
  vi.useFakeTimers()
  const lost = expect(placer.place({ evening: 'late' })).rejects.toBeInstanceOf(OrderUnknownError)
  await vi.runAllTimersAsync()
  await lost
  vi.useRealTimers()
  await expect(placer.place({ evening: 'full' })).rejects.toThrow('余票不足')
  isOffline = false
  expect(await placer.place({ evening: 'late' })).toBe('late')
  expect(orders).toEqual(['before', 'late'])
})

it('finds an order behind one that cannot be read, and says of none that it is not there', async () => {
  let rows = ['odd', 'mine']
  const { find, findUnpaid } = lostOrder<string, object>({
    newest: async () => rows,
    idOf: (row) => row,
    sumOf: () => 100,
    mayBe: () => true,
    isIt: async (id) => (id === 'odd' ? Promise.reject(new Error('unreadable')) : true),
  })
  expect(await findUnpaid({})).toMatchObject({ id: 'mine' })
  rows = ['odd']
  await expect(find({}, new Set())).rejects.toThrow('unreadable')
  expect(await find({}, new Set(rows))).toBeUndefined()
})
