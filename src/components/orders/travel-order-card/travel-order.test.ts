// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { ServerError } from '@/core/apis/answers'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { FcxClientStatus as Status, TravelOrderType } from '@/core/enums/travel-order'
import type { OrderActionContext } from '@/core/orders/use-order-actions'
import { canReturnTravelOrder } from './travel-order'
import { travelOrderActions } from './travel-order-actions'

// Keeps the real module and replaces just the list of unpaid orders. As that list is empty, `idOf`
// finds nothing for an order without an `id`.
vi.mock('@/core/apis/travel/orders', async (original) => ({
  ...(await original<object>()),
  queryTravelOrderList: () => Promise.resolve({ records: [], total: 0 }),
}))

// The comparison is strict. A charter at 10:00:00 the next day is exactly 24 hours away and is
// refused, while one second more is enough. For a transfer the limit is one hour: 61 minutes pass,
// 59 don't.
test.each([
  [TravelOrderType.Charter, '2026-03-02 10:00:01', true],
  [TravelOrderType.Charter, '2026-03-02 10:00:00', false],
  [TravelOrderType.PlanePick, '2026-03-01 11:01:00', true],
  [TravelOrderType.PlanePick, '2026-03-01 10:59:00', false],
])('a trip of type %i at %s can go back the day before at 10: %s', (orderType, travelTimeStart, isPossible) => {
  expect(canReturnTravelOrder({ orderType, travelTimeStart, currentDateTime: '2026-03-01 10:00:00' })).toBe(isPossible)
})

test('leaves it to the service whether a trip can go back where nobody tells the time', () => {
  // `currentDateTime` is missing, so the function returns true before it compares anything.
  expect(canReturnTravelOrder({ orderType: TravelOrderType.Charter, travelTimeStart: '2026-03-01 10:00:00' })).toBe(true)
})

test('a refund can be followed from the moment it is asked for', () => {
  const offers = (clientStatus: number) => travelOrderActions({ clientStatus }).some(({ text, when }) => when && text === '查看退款记录')
  // The type check keeps only the codes, should the enum also list its names. `toEqual` minds the
  // order, which is that of `Object.values(Status)`, not that of the `refunds` list in the code.
  const followed = Object.values(Status).filter((status) => typeof status === 'number' && offers(status))
  expect(followed).toEqual([Status.ToBeRefund, Status.RefundSuccess, Status.PartialRefund, Status.RefundFail, Status.Refunding])
})

test('a refund that was refused can be looked at, though the order goes on', () => {
  // `ToBeReceiving` is no refund status, so the button for the records comes from the second
  // argument alone.
  const offered = travelOrderActions({ clientStatus: Status.ToBeReceiving }, true).filter(({ when }) => when)
  expect(offered.map(({ text }) => text)).toEqual(['申请退款', '查看退款记录'])
})

test('says of an order that waits for no money any more that it was paid or canceled', async () => {
  const hasChanged = '订单已支付或已取消'
  // These only record what they are given; the test itself calls `ask` and `send` further down.
  const [pay, change] = [vi.fn<OrderActionContext['pay']>(), vi.fn<OrderActionContext['change']>()]
  // The order has an `orderNo` but no `id`, which forces the lookup in the mocked list.
  for (const { text, run } of travelOrderActions({ orderNo: '7', clientStatus: Status.ToBePay })) {
    if (['去支付', '取消订单'].includes(text)) await run({ pay, change } as Partial<OrderActionContext> as OrderActionContext)
  }
  expect(await pay.mock.calls[0]![0].ask()).toEqual({ flag: AsyncOrderFlag.fail, message: hasChanged })
  await expect(change.mock.calls[0]![0].send()).rejects.toThrow(ServerError)
  // Comes after `send` has failed, since cancelling shows the message itself, whereas `ask` merely
  // returns it.
  expect(feedback.notice?.title).toBe(hasChanged)
})
