/*
 * Checks an order placer against mocked requests: it should reuse its order until that is settled,
 * find one whose answer was lost, and send again after a refusal. A case sets what `placing` and
 * `unpaid` answer, runs the request through `placed` and compares the outcome. The defaults are
 * restored before each case, so the cases don't depend on their order.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { placeScenicOrder, queryScenicOrderDetail, queryUnpaidScenicOrderIds, type ScenicPlaceOrderBody } from '@/core/apis/scenic/orders'
import { createOrderPlacer, OrderUnknownError } from './place-once'

vi.mock('@/core/apis/scenic/orders')
const placing = vi.mocked(placeScenicOrder)
const unpaid = vi.mocked(queryUnpaidScenicOrderIds)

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
/**
 * Agrees with `request` in product, quantity, day and the discount of 500, so the visitor's name
 * alone tells whose order it is.
 */
const orderFor = (name: string) => ({
  productId: '100101',
  quantity: 1,
  useStartTime: '2026-05-01',
  orderItemList: [{ orderItemId: '1', name }],
  platformOrderCouponDetailList: [{ actualDiscountAmount: 500 }],
})

beforeEach(() => {
  vi.useFakeTimers()
  placing.mockReset().mockResolvedValue({ errorCode: '00000', data: 'new' })
  unpaid.mockReset().mockResolvedValue([])
  // The id 'mine' alone gets the visitor of `request`; 'other' and 'new' get somebody else.
  vi.mocked(queryScenicOrderDetail).mockImplementation(async (id) => ({ orderId: `${id}`, ...orderFor(id === 'mine' ? '杨小满' : '龙建国') }))
  // Vitest runs a function returned from `beforeEach` as the cleanup after the test.
  return () => void vi.useRealTimers()
})

/** What comes of a request, after all waiting. */
async function placed(place: (request: ScenicPlaceOrderBody) => Promise<string>) {
  // The catch is attached before the timers run, or a rejection during the waiting would count as
  // unhandled. It also turns an error into a value that can be compared.
  const outcome = place(request).catch((error: unknown) => error)
  await vi.runAllTimersAsync()
  return outcome
}

it('goes on with the order that it has placed until that is settled', async () => {
  const { place, settle } = createOrderPlacer()
  // The second request starts when the first is done, because array elements are evaluated in
  // order. Both yield 'new' from one sending.
  expect([await placed(place), await placed(place)]).toEqual(['new', 'new'])
  expect(placing).toHaveBeenCalledTimes(1)
  settle()
  await placed(place)
  expect(placing).toHaveBeenCalledTimes(2)
})

it.each([
  ['no answer', () => Promise.reject(new Error('offline'))],
  ['a record of somebody else', () => Promise.resolve({ code: 500 })],
])('finds its order after %s, and takes nobody else’s', async (_, answer) => {
  placing.mockImplementation(answer)
  // The first list lacks 'mine' and later ones have it, like an order that shows up late.
  unpaid.mockResolvedValueOnce(['other']).mockResolvedValue(['other', 'mine'])
  expect(await placed(createOrderPlacer().place)).toBe('mine')
})

it('looks for a lost order before it places another', async () => {
  const { place } = createOrderPlacer()
  placing.mockRejectedValue(new Error('offline'))
  unpaid.mockRejectedValue(new Error('offline'))
  expect(await placed(place)).toBeInstanceOf(OrderUnknownError)
  expect(await placed(place)).toBeInstanceOf(OrderUnknownError)
  unpaid.mockResolvedValue(['mine'])
  expect(await placed(place)).toBe('mine')
  // Three calls, one sending: the first two end as unknown, and the third finds the order in the
  // list.
  expect(placing).toHaveBeenCalledTimes(1)
})

it('asks again after a refusal', async () => {
  const { place } = createOrderPlacer()
  // Just the first sending is refused. The second gets the default answer from `beforeEach`.
  placing.mockResolvedValueOnce({ errorCode: '50022', message: '所选日期余票不足，请选择其他日期' })
  expect(await placed(place)).toMatchObject({ message: '所选日期余票不足，请选择其他日期' })
  expect(await placed(place)).toBe('new')
})
