// @vitest-environment happy-dom
import { beforeEach, expect, it, vi } from 'vitest'
import { placeScenicOrder, queryScenicOrderDetail, queryNewestScenicOrders, type ScenicPlaceOrderBody } from '@/core/apis/ticket/orders'
import { createOrderPlacer, OrderUnknownError } from '@/core/orders/order-placer'
import { ticketOrdering } from './ticket-ordering'

vi.mock('@/core/apis/ticket/orders')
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

const row = (orderId: string, status = 1, useStartTime = '2026-05-01') => ({ orderId, status, productId: '100101', quantity: 1, useStartTime })
const earlier = [row('mine before', 11)]
const ticketPlacer = () => createOrderPlacer(ticketOrdering)

beforeEach(() => {
  vi.useFakeTimers()
  placing.mockReset().mockResolvedValue({ errorCode: '00000', data: 'new' })
  newest.mockReset().mockResolvedValue([])
  vi.mocked(queryScenicOrderDetail).mockImplementation(async (id) => ({ orderId: `${id}`, ...orderFor(`${id}`.startsWith('mine') ? '杨小满' : '龙建国') }))
  return () => void vi.useRealTimers()
})

/** What comes of a request, after all waiting. */
async function placed(place: (request: ScenicPlaceOrderBody) => Promise<string>) {
  const outcome = place(request).catch((error: unknown) => error)
  await vi.runAllTimersAsync()
  return outcome
}

it('goes on with the order that it has placed until that is settled', async () => {
  const { place, settle } = ticketPlacer()
  expect([await placed(place), await placed(place)]).toEqual(['new', 'new'])
  expect(placing).toHaveBeenCalledTimes(1)
  settle(request)
  await placed(place)
  expect(placing).toHaveBeenCalledTimes(2)
})

it.each([
  ['no answer', () => Promise.reject(new Error('offline'))],
  ['a record of somebody else', () => Promise.resolve({ code: 500 })],
])('finds its order after %s, and takes nobody else’s', async (_, answer) => {
  placing.mockImplementation(answer)
  newest.mockResolvedValueOnce([row('other')]).mockResolvedValue([row('other'), row('mine'), ...earlier])
  expect(await placed(ticketPlacer().place)).toBe('mine')
})

it('looks for a lost order before it places another', async () => {
  const { place } = ticketPlacer()
  placing.mockRejectedValue(new Error('offline'))
  newest.mockResolvedValueOnce(earlier).mockRejectedValue(new Error('offline'))
  expect(await placed(place)).toBeInstanceOf(OrderUnknownError)
  expect(await placed(place)).toBeInstanceOf(OrderUnknownError)
  newest.mockResolvedValue([row('mine')])
  expect(await placed(place)).toBe('mine')
  expect(placing).toHaveBeenCalledTimes(1)
})

it('asks again after a refusal', async () => {
  const { place } = ticketPlacer()
  placing.mockResolvedValueOnce({ errorCode: '50022', message: '所选日期余票不足，请选择其他日期' })
  expect(await placed(place)).toMatchObject({ message: '所选日期余票不足，请选择其他日期' })
  expect(await placed(place)).toBe('new')
})

it('finds a free ticket that was booked at once, reads no other order for it, and books again once it is canceled', async () => {
  const { place, doubt } = ticketPlacer()
  placing.mockRejectedValueOnce(new Error('offline'))
  newest.mockResolvedValueOnce(earlier).mockResolvedValue([row('another day', 1, '2026-05-02'), row('mine', 11), ...earlier])
  vi.mocked(queryScenicOrderDetail).mockClear()
  expect(await placed(place)).toBe('mine')
  expect(queryScenicOrderDetail).toHaveBeenCalledTimes(1)
  doubt(request)
  newest.mockResolvedValue([row('mine', 2), ...earlier])
  expect(await placed(place)).toBe('new')
})
