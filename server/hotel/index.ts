import { BusinessType } from '../../src/core/enums/business-type'
import { ResponseCode } from '../../src/core/enums/response-code'
import { HotOrderStatus, ThirdMallOrderStatus } from '../../src/core/enums/hotel-order'
import { goodsOf } from '../decoration/goods'
import { isKept } from '../favourites/kept'
import { fail, ok } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { findOrder, moveOrder, removeOrder } from '../user-orders/store'
import { detailCalls } from './details'
import { packageCalls } from './packages'
import { searchCalls } from './search'

/** Hotels, and packages of them. */
export const hotel = service()

for (const calls of [searchCalls, detailCalls, packageCalls]) hotel.route('/', calls)

/** The kinds share their ids. */
hotel.get('/favorite/get', (call) => {
  const isFavourite = [BusinessType.Hotel, BusinessType.Homestay].some((line) => isKept(call, line, call.req.query('id')))
  return ok(call, isFavourite ? { id: call.req.query('id') } : null)
})

hotel.get('/time/getCurrentTime', (call) => ok(call, dateTime()))
hotel.get('/platformConfig/getTimeRangeConfig', (call) => ok(call, { validPayPeriod: 30 }))

/** A hotel as a stop of a route. */
hotel.post('/varnelo-mall/tmcHotel/detail', async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const { goodsName: hotelName, coverUrl: hotelPicUrl, customizeKeyword, customizeDescription } = goodsOf(String(id))
  const record = { hotelName, hotelPicUrl, hotelScore: 4.8, hotelStar: 4, themeTagName: customizeKeyword.join(','), address: customizeDescription }
  return ok(call, withAddresses(call, record))
})

hotel.use('/order/*', signedIn)
hotel.use('/thirdMallOrder/*', signedIn)

const orderOf = (call: Call, id: unknown) => findOrder(call.var.world, call.var.person, id)

hotel.get('/order/cancelOrder', (call) => {
  moveOrder(orderOf(call, call.req.query('orderNo')), [HotOrderStatus.waitingPay], HotOrderStatus.cancel)
  return ok(call)
})

hotel.post('/order/deleteUserOrder', async (call) => {
  const { orderNo } = await bodyOf<{ orderNo: string }>(call)
  removeOrder(call.var.world, orderOf(call, orderNo))
  return ok(call)
})

hotel.get('/order/orderList/:orderNo', (call) => {
  const { orderId } = orderOf(call, call.req.param('orderNo'))
  return ok(call, { orderNo: orderId, verificationCode: `H${orderId.slice(-8)}` })
})

hotel.post('/thirdMallOrder/thirdCancelOrder', async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  moveOrder(orderOf(call, id), [ThirdMallOrderStatus.waitingPay], ThirdMallOrderStatus.closed)
  return ok(call)
})

/** Whoever is expected today can't go back. */
hotel.post('/thirdMallOrder/thirdUserRefundPreCheck', async (call) => {
  const { id } = await bodyOf<{ id: string }>(call)
  const isExpected = orderOf(call, id).state === ThirdMallOrderStatus.waitingCheckIn
  return isExpected ? fail(call, '该订单已过免费取消时间，请联系民宿商家协商退款。', ResponseCode.userRefundPreCheckFail) : ok(call)
})
