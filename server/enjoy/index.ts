/*
 * Joins the calls about shows, museums and films into one service and adds those that the lines
 * share: paying, cancelling and reviewing. The order of registration decides who gets in, since
 * the sign-in and decryption in the middle cover only routes added after them. The shared calls
 * are built in loops from a path and its line, find the order with `orderAsked` and then let an
 * event happen to it.
 */
import { AsyncOrderFlag } from '../../src/core/enums/scenic-order'
import { failErrorCode, okErrorCode, Refusal } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import type { Line } from '../user-orders/order'
import { asyncOrder } from '../user-orders/paying'
import { canHappen, happen, orderAsked, review } from '../user-orders/store'
import { appointmentCalls } from './appointments'
import { detailCalls } from './details'
import { evaluationCalls } from './evaluations'
import { film, museum, show } from './lines'
import { movieConfirmCalls, movieOrderCalls } from './movies'
import { orderDetailCalls } from './order-details'
import { orderLists } from './order-lists'
import { placingCalls, ticketCalls } from './ordering'
import { searchCalls } from './search'

/** Shows, activities and museums. */
export const enjoy = service()

enjoy.onError((error, call) => {
  // Only a refusal with status 200 becomes an answer in this service's shape; other errors are
  // thrown on.
  if (error instanceof Refusal && error.status === 200) return failErrorCode(call, error.message)
  throw error
})

// Calls in these groups that need a user name `signedIn` themselves, as nothing guards them from
// here.
for (const calls of [detailCalls, searchCalls, appointmentCalls, ticketCalls, movieConfirmCalls]) enjoy.route('/', calls)
enjoy.route('/order/client/evaluation', evaluationCalls)
enjoy.route('/', orderLists)

// What stands above is open to guests.
enjoy.use('/order/client/*', signedIn, encrypted)
// Lies outside /order/client, so the guard above does not reach it and it needs its own.
enjoy.use('/smart-travel/reservation/cancleAppointEncrypt', signedIn, encrypted)
enjoy.route('/', placingCalls)
enjoy.route('/order/client', orderDetailCalls)
enjoy.route('/order/client/movie', movieOrderCalls)

// The empty key gives shows the path without a part of their own, films get /movie. A visit of a
// museum costs nothing and has no such call.
for (const [kind, line] of Object.entries<Line>({ '': show, '/movie': film })) {
  enjoy.post(`/order/client${kind}/pay/queryAsyncOrderEncrypt`, needs('callbackUrl', 'paymentResource'), async (call) => {
    const order = await orderAsked(call, 'orderId', line)
    // Where there is nothing to pay the order stands at once, and has no cashier.
    if (!order.toPay) {
      // The question may be asked again after the order stands, when paying is no longer possible;
      // the test keeps a repeat from failing.
      if (canHappen(order, 'pay')) happen(order, 'pay')
      return okErrorCode(call, { flag: AsyncOrderFlag.success })
    }
    // This service calls the cashier cvo; the other fields keep their names.
    const { cashier: cvo, ...progress } = await asyncOrder(call, order)
    return okErrorCode(call, { ...progress, cvo })
  })
}

const cancellations = {
  '/order/client/movie/order/cancelOrderEncrypt': film,
  '/order/client/pay/cancelOrderEncrypt': show,
  '/smart-travel/reservation/cancleAppointEncrypt': museum,
}
for (const [path, line] of Object.entries<Line>(cancellations)) {
  enjoy.post(path, async (call) => {
    // Visits send their order as id, shows and films as orderId.
    happen(await orderAsked(call, line === museum ? 'id' : 'orderId', line), 'cancel')
    return okErrorCode(call)
  })
}

enjoy.post('/order/client/evaluation/createEvaluationEncrypt', async (call) => {
  const { rate = 0 } = await bodyOf<{ rate: number }>(call)
  // A missing rate counts as 0 and is refused too.
  if (rate < 1) throw new Refusal('请打分')
  // Serves shows and visits alike, hence the loose types. The rate is only checked: `review`
  // receives the order alone.
  review(await orderAsked<object, object>(call, 'orderId', show, museum))
  return okErrorCode(call)
})
