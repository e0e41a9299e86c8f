// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { queryScenicOrderDetail } from '@/core/apis/ticket/orders'
import { ticketRefunds } from './ticket-refunds'

// The whole module is mocked, so each answer about an order is set by the tests.
vi.mock('@/core/apis/ticket/orders')
const order = vi.mocked(queryScenicOrderDetail)

const items = ['1', '2', '3'].map((orderItemId) => ({ orderItemId, status: 11, paidPrice: 5000 }))
const refund = (refundId: string, orderItemList: string[], status = 0) => ({ refundId, orderItemList, status })

// The reset drops the answer that an earlier test left behind; each test starts from a paid order
// with three open tickets.
beforeEach(() => void order.mockReset().mockResolvedValue({ orderId: '7', paidPrice: 15_000, orderItemList: items }))

// Type '2' opens a refund of some tickets, '1' one of the whole order. The first row lists the
// tickets in reverse, so their order must not matter.
it.each([
  ['the refund of the same tickets', '2', [refund('mine', ['2', '1'])], 'mine'],
  ['no refund of other tickets, asked for in another window', '2', [refund('other', ['3'])], undefined],
  ['none that was refused', '2', [refund('refused', ['1', '2'], 1)], undefined],
  ['that of the whole order', '1', [refund('other', ['3']), refund('mine', ['1', '2', '3'])], 'mine'],
])('finds after a lost answer %s', async (_, refundType, refundApplyList, found) => {
  const open = await ticketRefunds.open({ id: '7', refundType })
  // From here on the order is answered with its applications, as `find` would read it after
  // sending.
  order.mockResolvedValue({ orderId: '7', refundApplyList })
  expect(await open?.find({ orderId: '7', items: open.people ? ['1', '2'] : [], words: '', pictures: [] })).toBe(found)
})

it('opens no form for an order whose price nobody knows', async () => {
  // The same order, but without `paidPrice`.
  order.mockResolvedValue({ orderId: '7', orderItemList: items })
  expect(await ticketRefunds.open({ id: '7', refundType: '1' })).toBeUndefined()
})
