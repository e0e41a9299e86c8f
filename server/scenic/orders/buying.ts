/*
 * Takes an order from its request to the cashier. Placing answers with a number only; the client
 * then keeps asking with it until the state of the tickets yields a cashier, a failure or nothing
 * to pay. Payment comes back through the pay callback given to the cashier, and moves the tickets
 * by happen, as canceling does. A product's trouble switches on a failure at one chosen step.
 */
import { AsyncOrderFlag } from '../../../src/core/enums/scenic-order'
import { cashierAddress } from '../../cashier/bills'
import { voidCoupons } from '../../coupons/wallet'
import { okErrorCode, Refusal } from '../../lib/answers'
import { bodyOf, service } from '../../lib/service'
import { findProduct } from '../products.data'
import { orderAsked } from './asked'
import { checkEntitled } from './entitled'
import { failureOf } from './failures'
import { happen } from './machine'
import { placeOrder } from './place'
import { requestFrom, type PlaceOrder } from './request'
import { orders, stateOf } from './store'

/** Placing an order, asking for its cashier, giving it up. */
export const buyingCalls = service()

/** Headers have gone out when the line breaks, so nobody learns the order's number. */
const lostAnswer = () => new Response(new ReadableStream({ start: (stream) => stream.error(new Error('connection lost')) }))

buyingCalls.post('/placeOrder', async (call) => {
  const request = requestFrom(await bodyOf<PlaceOrder>(call))
  const product = findProduct(request.productId)
  const { world, person } = call.var
  // Goes before the order is placed, so that the coupons picked in the request are already void by
  // then.
  if (product.trouble === 'couponVoid') voidCoupons(world, person, request.couponInfos, '活动已结束')
  checkEntitled(call, product, request)
  const { order, isNew } = placeOrder(world, person, product, request)
  // Only a new order loses its answer; a repeat that finds the order already there gets its
  // number.
  return isNew && product.trouble === 'answerLost' ? lostAnswer() : okErrorCode(call, order.orderId)
})

/** Asked again and again until there is a cashier, nothing to pay, or a reason why not. */
buyingCalls.post('/queryAsynOrder', async (call) => {
  const order = await orderAsked(call)
  const { callbackUrl = '' } = await bodyOf<{ callbackUrl: string }>(call)
  const state = stateOf(order)
  if (state === 'pending') return okErrorCode(call, { flag: 0 })
  if (state === 'failed') return okErrorCode(call, { flag: AsyncOrderFlag.fail, ...failureOf(order) })
  if (state === 'canceled') return okErrorCode(call, { flag: AsyncOrderFlag.fail, message: '订单已取消，请重新下单' })
  // By now the order is past paying. One with nothing to pay comes here too, since the clock pays
  // it as soon as it is payable.
  if (state !== 'payable') return okErrorCode(call, { flag: AsyncOrderFlag.success, noPayment: true })
  const cashStageUrl = cashierAddress(call, {
    subject: order.product.name,
    amount: order.toPay,
    callbackUrl,
    // Runs when the cashier is paid, not now, so it must look at the order's state afresh.
    pay: () => {
      // Whoever took too long finds the order canceled.
      orders(call.var.world)
      // Thrown before happen, so the tickets stay payable and another try is possible until time
      // runs out.
      if (order.product.trouble === 'bankRefuses') throw new Refusal('银行卡余额不足，请更换支付方式')
      // Only payable tickets can be paid; a second payment moves none and is refused with this
      // text.
      happen(order.tickets, 'pay', '订单已支付或已取消')
    },
  })
  return okErrorCode(call, { flag: AsyncOrderFlag.success, cashStageResultVO: { cashStageUrl } })
})

buyingCalls.post('/cancelOrder', async (call) => {
  const order = await orderAsked(call)
  // Works while the order is pending or payable; once paid, no ticket has such a road and the call
  // is refused.
  happen(order.tickets, 'cancel')
  return okErrorCode(call)
})
