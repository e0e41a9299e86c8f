/*
 * Plays a service whose orders are kept in an array. `send` records the evening before it may
 * throw, so a lost answer still leaves an order behind, and `find` returns the first one outside
 * the settled set.
 */
import { expect, it } from 'vitest'
import { createOrderPlacer } from './order-placer'

it('never takes the order of an earlier choice for that of a later one whose answer is lost', async () => {
  const orders: string[] = []
  const placer = createOrderPlacer<{ evening: string }>({
    async send({ evening }) {
      orders.push(evening)
      if (evening === 'late') throw new Error('lost')
      return { errorCode: '00000', data: evening }
    },
    find: async (_, settled) => orders.find((order) => !settled.has(order)),
  })
  expect(await placer.place({ evening: 'early' })).toBe('early')
  expect(await placer.place({ evening: 'late' })).toBe('late')
  expect(await placer.place({ evening: 'late' })).toBe('late')
  expect(orders).toEqual(['early', 'late'])
})
