// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { placeScenicOrder, queryScenicOrderDetail, queryNewestScenicOrders, type ScenicPlaceOrderBody } from '@/core/apis/ticket/orders'
import { createOrderPlacer } from '@/core/orders/order-placer'
import { beginSession } from '@/core/session-token'
import { ticketOrdering } from './ticket-ordering'

vi.mock('@/core/apis/ticket/orders')
/**
 * The whole module is mocked, so these requests answer with what a test or `beforeEach` has set.
 */
const placing = vi.mocked(placeScenicOrder)
const newest = vi.mocked(queryNewestScenicOrders)

const request: ScenicPlaceOrderBody = {
  productId: '100101',
  businessTypeId: 1,
  quantity: 1,
  periodId: '',
  periodStartTime: '',
  periodEndTime: '',
  useStartTime: '2026-05-01 00:00:00',
  useEndTime: '2026-05-02 00:00:00',
  purchaserOpenId: '',
  payMethod: 1,
  orderPersonList: [{ name: '杨小满' }],
  receiptInfo: {},
  originChannel: '',
  couponInfos: [{ couponId: '1', userCouponId: '2', discountAmount: 500 }],
}
const orderFor = (name: string) => ({
  productId: '100101',
  quantity: 1,
  useStartTime: '2026-05-01',
  orderItemList: [{ orderItemId: '1', name }],
  platformOrderCouponDetailList: [{ actualDiscountAmount: 500 }],
})

/**
 * Like a row of the list, it tells ticket, day and status but no visitors. Whose order it is shows
 * in the detail alone.
 */
const row = (orderId: string, status = 1, useStartTime = '2026-05-01') => ({ orderId, status, productId: '100101', quantity: 1, useStartTime })
/**
 * Its id starts with 'mine', so its detail names the visitor of `request` too. That it was there
 * before is what sets it apart from a new order.
 */
const earlier = [row('mine before', 11)]
const ticketPlacer = () => createOrderPlacer(ticketOrdering)

beforeEach(() => {
  localStorage.clear()
  // Empty storage and a new random token keep what one test leaves behind away from the next.
  beginSession(`token ${Math.random()}`)
  // Just these are faked; the other timer functions stay real.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] })
  placing.mockReset().mockResolvedValue({ errorCode: '00000', data: 'new' })
  newest.mockReset().mockResolvedValue([])
  // Ids that start with 'mine' get the visitor of `request`, all others somebody else.
  vi.mocked(queryScenicOrderDetail).mockImplementation(async (id) => ({ orderId: `${id}`, status: 1, ...orderFor(`${id}`.startsWith('mine') ? '杨小满' : '龙建国') }))
  return () => void vi.useRealTimers()
})

/** What comes of a request, after all waiting. */
async function outcome<T>(work: Promise<T>): Promise<T | unknown> {
  const done = work.catch((error: unknown) => error)
  let isDone = false
  void done.finally(() => (isDone = true))
  // Time moves on in steps of 500 ms until the work has settled, so timers that are set along the
  // way are reached too. Work that doesn't settle would keep this loop going.
  while (!isDone) await vi.advanceTimersByTimeAsync(500)
  return done
}

it.each([
  ['no answer', () => Promise.reject(new Error('offline'))],
  ['a record of somebody else', () => Promise.resolve({ code: 500 })],
])('finds its order after %s, and takes nobody else’s', async (_, answer) => {
  placing.mockImplementation(answer)
  // 'other' agrees in product, quantity and day, so the visitor in its detail has to rule it out.
  newest.mockResolvedValueOnce([row('other')]).mockResolvedValue([row('other'), row('mine'), ...earlier])
  expect(await outcome(ticketPlacer().place(request))).toBe('mine')
})

it('asks again after a refusal', async () => {
  const { place } = ticketPlacer()
  placing.mockResolvedValueOnce({ errorCode: '50022', message: '所选日期余票不足，请选择其他日期' })
  expect(await outcome(place(request))).toMatchObject({ message: '所选日期余票不足，请选择其他日期' })
  expect(await outcome(place(request))).toBe('new')
})

it('finds a free ticket that was booked at once, and reads no other order for it', async () => {
  placing.mockRejectedValueOnce(new Error('offline'))
  // Of the three later rows, one is for another day and one stood in the first list already. That
  // leaves 'mine' as the one order whose detail is worth reading.
  newest.mockResolvedValueOnce(earlier).mockResolvedValue([row('another day', 1, '2026-05-02'), row('mine', 11), ...earlier])
  // `beforeEach` gives this mock its answers anew but doesn't reset its count, so calls from
  // earlier tests would add to the one expected below.
  vi.mocked(queryScenicOrderDetail).mockClear()
  expect(await outcome(ticketPlacer().place(request))).toBe('mine')
  expect(queryScenicOrderDetail).toHaveBeenCalledTimes(1)
})
