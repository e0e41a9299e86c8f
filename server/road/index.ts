import { RouteOrderStatus as Status } from '../../src/core/enums/route-order'
import { failErrorCode, okErrorCode, pageOf, Refusal } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { writeOffPicture } from '../scenic/appointments'
import { asyncOrder } from '../user-orders/paying'
import { findOrder, moveOrder, rowsOfLine } from '../user-orders/store'
import { catalogueCalls } from './catalogue'
import { evaluationCalls } from './evaluations'
import { productCalls } from './products'

/** Tour routes; their service also draws the codes that sellers scan. */
export const road = service()

road.onError((error, call) => {
  if (error instanceof Refusal && error.status === 200) return failErrorCode(call, error.message)
  throw error
})

road.route('/', catalogueCalls)
road.route('/product/client', productCalls)
road.route('/product/client/evaluation', evaluationCalls)

road.get('/fundamental/common/qr/writeOffCode/generate', writeOffPicture)

road.use('/order/*', signedIn)

async function orderAsked(call: Call) {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  return findOrder(call.var.world, call.var.person, orderId)
}

road.post('/order/client/route/order/v2/queryOrderListForClient', encrypted, async (call) => {
  const { pageNo, pageSize, statusArray = [] } = await bodyOf<{ pageNo: number; pageSize: number; statusArray: number[] }>(call)
  const orders = rowsOfLine(call.var.world, call.var.person, 'route')
    .filter(({ initStatus }) => !statusArray.length || statusArray.includes(initStatus))
    .map(({ orderId, productId, productName, storeName, initStatus, url, price, num, orderTime, refundable }) => ({
      orderId,
      productId,
      productName,
      saleSubMerchantName: storeName,
      status: initStatus,
      orderProductAttribute: { productCoverUrl: url },
      currentPrice: price,
      quantity: num,
      orderTime,
      refundable,
    }))
  const { records: list, total } = pageOf(orders, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { list, total }))
})

road.post('/order/client/route/order/queryAsynOrder', async (call) => {
  const order = await orderAsked(call)
  const { callbackUrl } = await bodyOf<{ callbackUrl: string }>(call)
  const payment = { callbackUrl, open: Status.waitPay, paid: Status.waitUse }
  const { cashier: cashStageResultVO, ...progress } = asyncOrder(call, order, payment)
  return okErrorCode(call, { ...progress, cashStageResultVO })
})

road.post('/order/order/cancelOrder', async (call) => {
  moveOrder(await orderAsked(call), [Status.waitPay, Status.payFail], Status.cancel)
  return okErrorCode(call)
})

road.post('/order/query/queryOrderSubMerchantPhone', async (call) => {
  await orderAsked(call)
  return okErrorCode(call, '0851-85556666')
})
