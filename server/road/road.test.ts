/*
 * Runs whole purchases of routes against the gateway through a test client: placing an order,
 * waiting for its cashier, paying and asking for a refund. The helper place sends the sealed order
 * and bought carries it on until it is paid, so each test starts from an order in a known state.
 * The products are picked by the special ways that the route data gives them.
 */
import { expect, it } from 'vitest'
import { RefundReason } from '../../src/core/enums/route-order'
import { dayFromToday } from '../lib/dates'
import { clientOf } from '../lib/test-client'

const api = '/gateway/route/api/order'
const order = `${api}/client/route/order`
/**
 * The index keeps the two travellers apart: it ends both the phone (1 and 2) and the card number
 * (0 and 1).
 */
const people = ['杨秀英', '龙建国'].map((name, at) => ({ name, phone: `1380000000${at + 1}`, cardNo: `52263419881205002${at}`, cardType: 1 }))

const { ask, askSealed } = clientOf('13800000001')

const place = (productId: string, day: string) =>
  askSealed<string>(`${order}/v2/placeOrder`, {
    productId,
    quantity: people.length,
    purchaserName: '杨秀英',
    purchaserPhone: '13800000001',
    purchaserCardNo: people[0]?.cardNo,
    purchaserIdentifyType: 1,
    purchaserOpenId: '',
    saleMerchantId: '',
    useStartTime: `${day} 00:00:00`,
    orderPersonList: people,
    currentSecondPriceQuantity: 0,
    couponInfos: [],
  })

/**
 * Three days ahead keeps clear of the first day, which 4002 doesn't sell.
 */
async function bought(productId: string): Promise<string> {
  const { data: orderId } = await place(productId, dayFromToday(3))
  // Asks again without a pause until there is a cashier; only the time limit of the test ends this
  // if none ever comes.
  for (;;) {
    const { data } = await ask<{ cashStageResultVO?: { cashStageUrl: string } }>(`${order}/queryAsynOrder`, { orderId, callbackUrl: '/' })
    // What follows '/-' in the cashier's address is the path that takes the payment.
    const cashier = data.cashStageResultVO?.cashStageUrl.split('/-')[1]
    if (!cashier) continue
    await ask(cashier, { status: 'success' })
    return orderId
  }
}

it('sells no day that is sold out', async () => {
  // Tomorrow is refused and the day after is sold, so the refusal hangs on the day and not on the
  // product.
  expect(await place('4002', dayFromToday(1))).toMatchObject({ message: '所选日期已售罄，请重新选择' })
  expect(await place('4002', dayFromToday(2))).toMatchObject({ errorCode: '00000' })
})

it('unlocks a hike once its route is paid', async () => {
  const start = async () => (await ask<string | null>('/gateway/hiking/center/api/home/activity/startGame?activityId=7106')).data
  // An order that is only placed must not unlock the hike, hence the first look before anything is
  // paid.
  await place('4101', dayFromToday(3))
  expect(await start()).toBeFalsy()
  await bought('4101')
  expect(await start()).toBeTruthy()
})

it('takes each order back in its own way alone: by traveller, or as a whole', async () => {
  const asWhole = (orderId: string) => ask(`${api}/refund/orderRefundApply`, { orderId, reason: '不去了' })
  const byTraveller = (orderId: string, orderItemIdStr: string) =>
    askSealed(`${order}/refund/v2/orderRefundApply`, { orderId, orderItemIdStr, reasonType: RefundReason.planChange })

  const orderId = await bought('4001')
  // 4001 is taken back by traveller and 4004 as a whole; each is first tried the wrong way, which
  // must leave the order fit for the right one.
  expect(await asWhole(orderId)).toMatchObject({ errorCode: '50000' })
  expect(await byTraveller(orderId, `${orderId}1`)).toMatchObject({ errorCode: '00000' })
  // The same traveller a second time is refused, as that ticket has already been given back.
  expect(await byTraveller(orderId, `${orderId}1`)).toMatchObject({ message: '所选游客已不可退款，请刷新后重试' })

  const oldId = await bought('4004')
  expect(await byTraveller(oldId, '')).toMatchObject({ errorCode: '50000' })
  expect(await asWhole(oldId)).toMatchObject({ errorCode: '00000' })
})
