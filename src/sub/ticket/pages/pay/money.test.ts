/*
 * Places orders against the test server and compares the bill at the cashier with the sum worked
 * out as on the page. For several quantities it takes the usable coupons, goes through their
 * mixes, and sends each mix through the same reconciling and body building that the form uses. The
 * order is then followed to its cashier address, where the bill is read, and cancelled.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { idNumber } from '~server/contacts/records'
import { dayFromToday } from '~server/lib/dates'
import { clientOf } from '~server/lib/test-client'
import { orderAmount, reconcileCouponGroups, reportOf } from '@/components/coupons/confirm-order-use-coupon/reconcile'
import type { CouponSubjectGroup } from '@/components/coupons/confirm-order-use-coupon/groups'
import { couponInfosOf, discountOf } from '@/components/orders/order-form/coupons'
import type { ScenicAsynOrderAnswer } from '@/core/apis/ticket/orders'
import type { ScenicProductDetail, TicketSession } from '@/core/apis/ticket/products'
import { orderBody } from './order-body'

const scenic = '/gateway/scenic/api'
const day = dayFromToday(2)

// Only `Date` is replaced, so promises and real timers go on working during the requests. The
// fixed morning hour keeps the outcome from depending on when the tests run.
beforeEach(() => void vi.useFakeTimers({ now: new Date(`${dayFromToday()}T09:30:00`), toFake: ['Date'] }))
afterEach(() => void vi.useRealTimers())

/** None, or any one, of the coupons of each issuer. */
const allPicks = (groups: CouponSubjectGroup[]): CouponSubjectGroup[][] =>
  groups.reduce<CouponSubjectGroup[][]>(
    (mixes, group) =>
      mixes.flatMap((mix) => ['', ...(group.usableUserCouponDtoList ?? []).map(({ id }) => id)].map((selectedId) => [...mix, { ...group, selectedId }])),
    [[]],
  )

const person = (at: number) => ({ id: `${at}`, name: `游客${at}`, phone: '13800000001', cardType: '1', cardId: idNumber('520102', '1990-04-12', at) })

it.each(['100101', '100109', '100110'])('asks at the cashier for the sum that the page shows: ticket %s', async (id) => {
  const { ask, services } = clientOf('13800000001')
  const { data: detail } = await ask<ScenicProductDetail>(`${scenic}/product/scenic/product/weixin/detailProduct`, { id })
  const stock = `${scenic}/product/ticket/weixin/queryTicketSurplusStock`
  // A ticket with appointments takes the first session of the day; the others are ordered without
  // one.
  const session = detail.appointType ? (await ask<TicketSession[]>(stock, { productId: id, sessionDate: day })).data[0] : undefined

  let checked = 0
  for (const quantity of [2, 3, 4]) {
    const { currentPrice: price = 0, categoryId, subMchId: shopId } = detail
    const lines = [{ businessId: '1', categoryId, shopId, spuId: id, unionId: id, skuId: '', number: quantity, price }]
    const { data: groups } = await ask<CouponSubjectGroup[]>('/gateway/api/market/coupon/queryUsableCoupon', { commodityList: lines })
    // Two issuers with two coupons and one coupon give (2 + 1) × (1 + 1) = 6 mixes, the one
    // without coupons included.
    for (const mix of allPicks(groups)) {
      const picked = reportOf(reconcileCouponGroups(mix, orderAmount(lines)))
      // At a price of 5000, three tickets with 1000 off come to 14000, which the bill must state
      // as "140.00".
      const shown = price * quantity - discountOf(picked)
      // As many tourists as tickets, each with a number of his own, so that nobody is named twice.
      const tourists = Array.from({ length: quantity }, (_, at) => person(at + 1))
      const choice = { detail, quantity, dates: [], day, session, reserver: person(1), tourists }
      const body = orderBody({ choice, couponInfos: couponInfosOf(picked), query: {}, originChannel: '' })
      const { data: orderId, message } = await ask<string>(`${scenic}/order/client/scenic/order/placeOrder`, body)
      expect(orderId, message).toBeTruthy()
      // The replaced clock stands still, so the time between placing an order and asking after it
      // has to be added by hand.
      vi.setSystemTime(Date.now() + 1000)
      const progress = await ask<ScenicAsynOrderAnswer>(`${scenic}/order/client/scenic/order/queryAsynOrder`, { orderId, callbackUrl: '/' })
      const address = progress.data.cashStageResultVO?.cashStageUrl ?? ''
      const bill = await (await services.fetch(new Request(address))).json()
      expect(bill).toMatchObject({ amount: (shown / 100).toFixed(2) })
      // The groups are read once for each quantity, and the same coupon ids come up again in later
      // mixes.
      await ask(`${scenic}/order/client/scenic/order/cancelOrder`, { orderId })
      checked++
    }
  }
  // With no coupons at all, the three quantities would give just three orders. This keeps the test
  // from passing without having tried discounts.
  expect(checked).toBeGreaterThan(10)
})
