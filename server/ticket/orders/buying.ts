/*
 * Takes a ticket order from the form to the cashier. Placing it answers with a number only; the
 * client then asks queryAsynOrder with that number until the order has left the pending state.
 * Some goods carry a trouble that makes one of these steps go wrong, and each is acted out at the
 * step it belongs to.
 */
import { AsyncOrderFlag } from '../../../src/core/enums/scenic-order'
import { voidCoupons } from '../../coupons/wallet'
import { okErrorCode, Refusal } from '../../lib/answers'
import { bodyOf, needs, service } from '../../lib/service'
import { cashierOf } from '../../user-orders/paying'
import { stateOf } from '../../user-orders/status'
import { happen } from '../../user-orders/store'
import { findProduct } from '../products.data'
import { ticketAsked } from './asked'
import { checkEntitled } from './entitled'
import { failureOf } from './failures'
import { orderTickets } from './place'
import { requestFrom, type PlaceOrder } from './request'

/** Placing an order, asking for its cashier, giving it up. */
export const buyingCalls = service()

/** Headers have gone out when the line breaks, so nobody learns the order's number. */
const lostAnswer = () => new Response(new ReadableStream({ start: (stream) => stream.error(new Error('connection lost')) }))

/** What the form of an order sends. */
export const orderFields = [
  'periodId', 'periodStartTime', 'periodEndTime', 'purchaserOpenId', 'productId', 'saleMerchantId', 'quantity', 'businessTypeId', 'purchaserName',
  'purchaserPhone', 'purchaserCardNo', 'purchaserIdentifyType', 'payMethod', 'orderPersonList', 'receiptInfo', 'useStartTime', 'useEndTime',
  'originChannel', 'couponInfos',
]

buyingCalls.post('/placeOrder', needs(...orderFields), async (call) => {
  const request = requestFrom(await bodyOf<PlaceOrder>(call))
  const product = findProduct(request.productId)
  const { world, person } = call.var
  // Coupons are voided before the order is placed, so that placing it already meets them in that
  // state.
  if (product.trouble === 'couponVoid') voidCoupons(world, person, request.couponInfos, '活动已结束')
  // Whoever may not have the ticket is refused here, before an order exists.
  checkEntitled(call, product, request)
  const { order, isNew } = orderTickets(call, product, request)
  // The answer is lost only for a new order. Sending the same request again, when it leads to the
  // existing order, returns the number.
  return isNew && product.trouble === 'answerLost' ? lostAnswer() : okErrorCode(call, order.orderId)
})

/** Asked again and again until there is a cashier, nothing to pay, or a reason why not. */
buyingCalls.post('/queryAsynOrder', needs('callbackUrl'), async (call) => {
  const order = await ticketAsked(call)
  const state = stateOf(order)
  // Flag 0 tells the client to ask again; the other answers end the asking.
  if (state === 'pending') return okErrorCode(call, { flag: 0 })
  if (state === 'failed') return okErrorCode(call, { flag: AsyncOrderFlag.fail, ...failureOf(order) })
  if (state === 'canceled') return okErrorCode(call, { flag: AsyncOrderFlag.fail, message: '订单已取消，请重新下单' })
  // Must stay below the checks above: whatever is not pending, failed, canceled or payable counts
  // as having nothing left to pay.
  if (state !== 'payable') return okErrorCode(call, { flag: AsyncOrderFlag.success, noPayment: true })
  // The callback lets the goods refuse the payment itself, with the order already placed and
  // payable.
  const cashStageUrl = await cashierOf(call, order, () => {
    if (order.product.trouble === 'bankRefuses') throw new Refusal('银行卡余额不足，请更换支付方式')
  })
  return okErrorCode(call, { flag: AsyncOrderFlag.success, cashStageResultVO: { cashStageUrl } })
})

buyingCalls.post('/cancelOrder', async (call) => {
  const order = await ticketAsked(call)
  happen(order, 'cancel')
  return okErrorCode(call)
})
