// @vitest-environment node
import { beforeEach, expect, it, vi } from 'vitest'
import { EnjoyOrderStatus, EnjoyRefundStatus } from '../../src/core/enums/enjoy-order'
import { HotOrderStatus, ThirdMallOrderStatus } from '../../src/core/enums/hotel-order'
import { RefundReason, RouteOrderStatus } from '../../src/core/enums/route-order'
import { clientOf } from '../lib/test-client'

const show = '/gateway/fun/api/order/client'
const hotel = '/gateway/hotel/api/varnelo-hotel-mall'
const route = '/gateway/route/api/order'
const minute = 60_000

/**
 * Just the fields of a list row that the tests read.
 */
interface Row {
  id: string
  orderId: string
  orderNo: string
  type?: string
  initStatus: number
}

let client: ReturnType<typeof clientOf>

// Only `Date` is faked; real timers go on, so awaited calls can finish. Vitest runs the returned
// function after each test, which gives the real clock back.
beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-03-10T09:30:00+08:00'), toFake: ['Date'] })
  client = clientOf('13800000001')
  return () => void vi.useRealTimers()
})

/** By which number of the common list the calls of a business know an order. */
const names: Partial<Record<number, 'id' | 'orderNo'>> = { 3: 'orderNo', 8: 'id' }

/**
 * Gives the number of the first order in that state, or '' when there is none. Without `type` it
 * takes only rows that have no type themselves. The `userId` must be that of the signed-in client,
 * or the list refuses the call.
 */
async function find(businessType: number, state: number, type?: string) {
  const query = { page: 1, pageSize: 200, userId: '2013800000001', businessTypes: [businessType], initStatusList: [state] }
  const { data } = await client.ask<{ data: Row[] }>('/gateway/api/userOrder/getPage', query)
  return data.data.find((row) => row.type === type)?.[names[businessType] ?? 'orderId'] ?? ''
}

it('takes no money for an order whose time is up', async () => {
  const { ask, askSealed } = client
  const orderId = await find(8, EnjoyOrderStatus.ToBePay, '3')
  const poll = async () => (await askSealed<{ cvo?: { cashStageUrl: string } }>(`${show}/pay/queryAsyncOrderEncrypt`, { orderId, callbackUrl: '/', paymentResource: 0 })).data.cvo
  // The cashier isn't ready at once, so it is asked for up to three times, each further time only
  // if `cvo` was missing. What follows '/-' in the address is the path to call.
  const [, cashier = ''] = ((await poll()) ?? (await poll()) ?? (await poll()))!.cashStageUrl.split('/-')
  // The cashier was opened in time, but the order runs out before the money comes; paying must
  // check the state again.
  vi.setSystemTime(Date.now() + 30 * minute)
  expect(await ask(cashier, { status: 'success' })).toMatchObject({ payResult: { status: 'fail', msg: '订单已支付或已取消' } })
  expect(await find(8, EnjoyOrderStatus.ToBePay, '3')).toBe('')
})

it('tells of a refund until the money is back', async () => {
  const { ask, askSealed } = client
  const orderId = await find(4, RouteOrderStatus.waitUse)
  // Pieces are numbered from 1 behind the order's number, so this gives back the first one.
  const application = { orderId, orderItemIdStr: `${orderId}1`, reasonType: RefundReason.planChange }
  const { data: refundId } = await askSealed(`${route}/client/route/order/refund/v2/orderRefundApply`, application)
  const steps = async () => (await ask<{ title: string }[]>(`${route}/refund/queryRefundApplyHistory`, { refundId })).data.map(({ title }) => title)
  expect(await steps()).toEqual(['提交申请'])
  // Exactly `refundPause`: a refund counts as answered in the very millisecond it is due.
  vi.setSystemTime(Date.now() + 10_000)
  expect(await steps()).toEqual(['退款成功', '提交申请'])
})

it('tells what became of a show that was given back', async () => {
  const { askSealed } = client
  const orderId = await find(8, EnjoyOrderStatus.Refunded, '3')
  const { data } = await askSealed<{ refundId: string }[]>(`${show}/refund/queryRefundRecordListEncrypt`, { orderId })
  const progress = await askSealed(`${show}/refund/getRefundProgressDetailEncrypt`, { refundId: data[0]?.refundId })
  // The empty object stands for a second step of whatever content; the array still has to have
  // exactly two.
  expect(progress).toMatchObject({ data: { status: EnjoyRefundStatus.Success, refundOperationRecords: [{ nodeTitle: '退款成功' }, {}] } })
})

it('keeps a room whose house refuses the refund', async () => {
  const { ask } = client
  const orderId = await find(2, ThirdMallOrderStatus.waitingCheckIn, 'hotel')
  const status = async () => (await ask<{ orderStatus: number }>(`${hotel}/thirdMallOrder/thirdQueryForDetail`, { id: orderId })).data.orderStatus
  // The 拒绝 in the reason makes the seller refuse. The room is in canceling until his answer is due
  // and then returns to the state it had.
  await ask(`${hotel}/thirdMallOrder/thirdRefundApply`, { orderId, reason: '请拒绝', orderStatus: ThirdMallOrderStatus.waitingCheckIn, penaltyAmount: 0 })
  expect(await status()).toBe(ThirdMallOrderStatus.canceling)
  vi.setSystemTime(Date.now() + 10_000)
  expect(await status()).toBe(ThirdMallOrderStatus.waitingCheckIn)
})

it.each([
  [HotOrderStatus.cancel, '订单状态已变更，暂不能预约'],
  [HotOrderStatus.waitingUse, 'success'],
])('lets nights be chosen while a package can be used alone: %i', async (state, msg) => {
  const orderId = await find(3, state)
  const { data } = await client.ask<{ id: string }[]>(`${hotel}/order/getAppointData?orderNo=${orderId}`)
  // Each entry gets the same night, ten days after the faked today.
  const nights = data.map(({ id }) => ({ id, roomTime: '2026-03-20', leaveTime: '2026-03-21' }))
  expect(await client.ask(`${hotel}/order/submitAppointInfo`, nights)).toMatchObject({ msg })
})
