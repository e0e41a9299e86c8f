/*
 * Runs ticket orders through the service's own calls, from placing and polling to the cashier, the
 * gate and refunds. The buyer helper binds these calls to one mobile number, and orderBody fills
 * in a valid request from which each test changes a few fields. The clock is set by hand, so that
 * waiting costs no real time and the dates in the requests stay bookable. The last test draws
 * mixes of goods and coupons from a fixed seed and compares the sum to pay wherever it is shown.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { idNumber } from '../../contacts/records'
import { clientOf } from '../../lib/test-client'
import { numberAs } from '../../user-orders/numbers'
import { orderFields } from './buying'

const orderPath = '/gateway/scenic/api/order/client/scenic/order'
const verified = '13800000001'
const today = '2026-03-10'

// Only Date is faked. Real timers and promises go on working, so awaited calls do not hang on a
// clock that stands still.
beforeEach(() => void vi.useFakeTimers({ now: new Date(`${today}T09:30:00+08:00`), toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

/**
 * The number ends up in the identity card as well, so different numbers give visitors with
 * different cards, as checkVisitors demands within one order.
 */
const someone = (at: number) => ({ id: String(at), name: `游客${at}`, cardType: '1', cardId: idNumber('510104', '1990-04-12', at) })

/**
 * What a test may vary; the defaults in orderBody cover the rest.
 */
interface Choice {
  productId: string
  quantity?: number
  couponInfos?: object[]
  day?: string
  periodId?: string
  /** Number of the first visitor; the next ones follow. */
  first?: number
}

/** Fields that count for nothing here. */
const emptyOrder = Object.fromEntries(orderFields.map((field) => [field, '']))

/**
 * The empty fields are spread first so that the real values below replace them. Visitors are
 * numbered in steps of two: with first 2 and quantity 2 they are 2 and 4. That keeps them all even
 * or all odd, which matters because the parity of this number decides the sex in a Chinese
 * identity card number.
 */
const orderBody = ({ productId, quantity = 1, couponInfos = [], day = '2026-03-12', periodId = '', first = 2 }: Choice) => ({
  ...emptyOrder,
  productId,
  quantity,
  couponInfos,
  periodId,
  useStartTime: `${day} 00:00:00`,
  purchaserName: '杨秀英',
  purchaserPhone: verified,
  purchaserCardNo: '520102198805124227',
  purchaserIdentifyType: '1',
  orderPersonList: Array.from({ length: quantity }, (_, at) => someone(first + at * 2)),
})

/**
 * A flag of 0 means that the order is still being prepared; the failing goods below expect -1.
 */
interface Progress {
  flag: number
  message?: string
  nextStepMethod?: string
  redirectType?: string
  noPayment?: boolean
  cashStageResultVO?: { cashStageUrl: string }
}

interface Detail {
  orderId: string
  status: number
  currentPrice: number
  paidPrice: number
  orderItemList: { orderItemId: string; status: number; paidPrice: number }[]
  ticketCode: { assistCode: string }[]
}

/**
 * Placing returns the whole answer, so tests can look at error codes; polling and the detail
 * return just the data.
 */
function buyer(mobile = verified) {
  const { ask, services } = clientOf(mobile)
  const place = (choice: Choice) => ask<string>(`${orderPath}/placeOrder`, orderBody(choice))
  const poll = async (orderId: string) =>
    (await ask<Progress>(`${orderPath}/queryAsynOrder`, { orderId, callbackUrl: '/pages/pay-success/index' })).data
  /** As the pay page does it: once at once, then a second later. */
  const ready = async (orderId: string) => {
    // The order needs 0.8 seconds to become payable, so the first poll must still find it pending.
    expect((await poll(orderId)).flag).toBe(0)
    // One second is past those 0.8. Setting the time runs no timers, so the next poll has to find
    // the new state from the clock.
    vi.setSystemTime(Date.now() + 1000)
    return poll(orderId)
  }
  // Without a status it reads what is to be paid; with one it posts the outcome of the payment.
  // The cashier's address must already have a query, since more is added with an ampersand.
  const cashier = async (progress: Progress, status?: string): Promise<unknown> => {
    const address = `${progress.cashStageResultVO?.cashStageUrl}&applicationTypeCode=android`
    const headers = { 'Content-Type': 'application/json' }
    const init = status ? { method: 'POST', headers, body: JSON.stringify({ status }) } : {}
    return (await services.fetch(new Request(address, init))).json()
  }
  const detail = async (orderId: string) => (await ask<Detail>(`${orderPath}/queryOrderForClient`, { orderId })).data
  return { ask, place, poll, ready, cashier, detail }
}

it('takes two tickets from the order to the gate, and one of them back', async () => {
  const { ask, place, ready, cashier, detail } = buyer()
  const { data: orderId } = await place({ productId: '100101', quantity: 2 })
  const progress = await ready(orderId)
  // Two tickets at 15000 fen make 30000 fen, which the cashier shows as 300.00.
  expect(await cashier(progress)).toEqual({ subject: '黄果树瀑布成人票', amount: '300.00' })
  // Leaving the cashier must change nothing: the order still waits to be paid and has no ticket
  // codes.
  expect(await cashier(progress, 'back')).toMatchObject({ payResult: { status: 'back' } })
  expect(await detail(orderId)).toMatchObject({ status: 1, ticketCode: [] })
  expect(await cashier(progress, 'success')).toMatchObject({ payResult: { status: 'success', redirectUrl: '/pages/pay-success/index' } })
  // Paying a second time through the same address must fail, or the order would be charged twice.
  expect(await cashier(progress, 'success')).toMatchObject({ payResult: { status: 'fail', msg: '订单已支付或已取消' } })

  const { orderItemList, ticketCode } = await detail(orderId)
  expect(ticketCode).toHaveLength(2)
  // Asks for the first ticket alone: 15000 fen is half of the 30000 paid.
  const application = { orderId, orderItemList: [orderItemList[0]?.orderItemId], reasonType: '1', refundApplyMoney: 15_000, refundFeeRate: 0 }
  // The fee worked out by the server is 0, so a request that names 100 is turned down with 00019.
  // It must leave the ticket untouched, because the next request asks for the same one.
  expect(await ask(`${orderPath}/refund/orderRefundApply`, { ...application, refundFee: 100 })).toMatchObject({ errorCode: '00019' })
  expect(await ask(`${orderPath}/refund/orderRefundApply`, { ...application, refundFee: 0 })).toMatchObject({ errorCode: '00000' })
  await ask('/gateway/scenic/api/gate/check', { code: ticketCode[1]?.assistCode })
  vi.setSystemTime(Date.now() + 10_000)
  // The first ticket was given back and the second went through the gate, so each must show its
  // own status rather than one for the whole order.
  expect((await detail(orderId)).orderItemList.map(({ status }) => status)).toEqual([9, 22])
})

it('finds an order again when its answer was lost', async () => {
  const { ask, place } = buyer()
  // The order is stored although its answer never arrives, so the buyer can do no more than ask
  // again with the same body.
  await expect(place({ productId: '101610' })).rejects.toThrow()
  const { data: orderId } = await place({ productId: '101610' })
  const { data } = await ask<{ data: { productId: string }[] }>('/gateway/api/userOrder/getPage', { page: 1, pageSize: 20, userId: '2013800000001' })
  // An array in toMatchObject must match in length too, so a second order for the same goods would
  // fail here.
  expect(data.data.filter(({ productId }) => productId === '101610')).toMatchObject([{ id: numberAs('id', orderId), initStatus: 1 }])
})

// Each row gives the choice that breaks a rule and the message expected for it. The error code is
// the same for these refusals, so the message is what shows which check stopped the order.
it.each<[what: string, choice: Choice, message: string]>([
  ['a full session', { productId: '101604', periodId: '101604202603120' }, '所选场次余票不足，请选择其他场次'],
  ['more than one may have', { productId: '101605', quantity: 2 }, '每人每个游玩日限购1份，已超出限购数量'],
  ['goods off sale', { productId: '100108' }, '该产品已下架'],
  ['a day that has passed', { productId: '100101', day: '2026-03-09' }, '所选游玩日期不可预订，请重新选择'],
  ['a man on a ticket for women', { productId: '100111', first: 1 }, '游客1不符合购票的性别要求'],
  ['a home outside the province', { productId: '100112' }, '游客2的身份证归属地受到购买限制'],
  ['a coupon of somebody else', { productId: '100101', couponInfos: [{ couponId: '5001', userCouponId: '1', discountAmount: 2000 }] }, '所选优惠券已失效，请重新选择'],
])('refuses %s', async (_what, choice, message) => {
  expect(await buyer().place(choice)).toMatchObject({ errorCode: '50000', message })
})

// Uses another mobile number than the default one, whose user counts as verified.
it('asks unverified users for their identity where a ticket needs it', async () => {
  expect(await buyer('13800000002').place({ productId: '101606' })).toMatchObject({ message: expect.stringContaining('实名认证') })
})

// Because ready() wants flag 0 from its first poll, even goods that end badly must first be
// accepted and look pending. 101609 is still at 0 after the second has passed.
it.each<[productId: string, answer: Partial<Progress>]>([
  ['101602', { flag: -1, nextStepMethod: 'RETURN' }],
  ['101603', { flag: -1, message: '商品价格已变更，请返回后重新下单' }],
  ['101609', { flag: 0 }],
  ['101611', { flag: -1, redirectType: 'APPEALING' }],
  ['101612', { flag: -1, nextStepMethod: 'REDIRECT_FRONTEND' }],
])('goods %s end as they are meant to', async (productId, answer) => {
  const { place, ready } = buyer()
  expect(await ready((await place({ productId })).data)).toMatchObject(answer)
})

// After the bank's refusal the status is still 1, so the buyer can try to pay again.
it('keeps the money of a refused payment, and the order open', async () => {
  const { place, ready, cashier, detail } = buyer()
  const { data: orderId } = await place({ productId: '101608' })
  expect(await cashier(await ready(orderId), 'success')).toMatchObject({ payResult: { status: 'fail', msg: '银行卡余额不足，请更换支付方式' } })
  expect(await detail(orderId)).toMatchObject({ status: 1 })
})

interface Group {
  usableUserCouponDtoList: { id: string; activityId: string; discountPrice: number }[]
}

/** The same numbers on every run. */
function* numbers(seed: number) {
  // The seed itself comes first and must not be 0, which would repeat for ever. The largest
  // product is about 1.04e14, well below 2 to the power of 53, so the arithmetic stays exact.
  for (let value = seed; ; value = (value * 48_271) % 2_147_483_647) yield value
}

it('asks for the same sum everywhere, for any mix of goods and coupons', async () => {
  const random = numbers(20_260_310)
  // The first draw is 20260310, and its remainder by 4 is 2, so the first round takes the third
  // product, 101605.
  const pick = <Item>(items: readonly Item[]) => items[Number(random.next().value) % items.length]
  let withCoupons = 0
  for (let round = 0; round < 60; round += 1) {
    const { ask, place, ready, cashier, detail } = buyer()
    const productId = pick(['100101', '100109', '101605', '101615']) ?? ''
    // 101605 is limited to one for each person and day, so any larger quantity would be refused.
    const quantity = productId === '101605' ? 1 : (pick([2, 3, 4]) ?? 2)
    const { data: product } = await ask<{ currentPrice: number; subMchId: string; categoryId: string }>(
      '/gateway/scenic/api/product/scenic/product/weixin/detailProduct',
      { id: productId },
    )
    const { currentPrice: price, subMchId: shopId, categoryId } = product
    const line = { businessId: '1', categoryId, shopId, spuId: productId, skuId: '', unionId: productId, number: quantity, price }
    const { data: groups } = await ask<Group[]>('/gateway/api/market/coupon/queryUsableCoupon', { commodityList: [line] })
    const couponInfos = groups.flatMap(({ usableUserCouponDtoList }) => {
      // Undefined is among the choices, so some groups go without a coupon. No group gives more
      // than one.
      const coupon = pick([undefined, ...usableUserCouponDtoList])
      return coupon ? [{ couponId: coupon.activityId, userCouponId: coupon.id, discountAmount: Math.floor(coupon.discountPrice) }] : []
    })
    const toPay = price * quantity - couponInfos.reduce((sum, { discountAmount }) => sum + discountAmount, 0)

    const { data: orderId, message } = await place({ productId, quantity, couponInfos })
    // Coupons may not cover the whole sum. Such a round ends with the refusal and is not counted.
    if (toPay <= 0) {
      expect(message).toBe('优惠金额需小于订单金额')
      continue
    }
    withCoupons += couponInfos.length ? 1 : 0
    const order = await detail(orderId)
    expect(order).toMatchObject({ currentPrice: price * quantity, paidPrice: toPay })
    // The discount is spread over the tickets, and their shares must add up to the fen, with
    // nothing lost in rounding.
    expect(order.orderItemList.reduce((sum, { paidPrice }) => sum + paidPrice, 0)).toBe(toPay)
    expect(await cashier(await ready(orderId))).toMatchObject({ amount: (toPay / 100).toFixed(2) })
  }
  // Guards against a run that passes because hardly any of the 60 rounds used a coupon.
  expect(withCoupons).toBeGreaterThan(20)
})
