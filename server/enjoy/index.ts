import { EnjoyOrderStatus } from '../../src/core/enums/enjoy-order'
import { ParkEntryStatus } from '../../src/core/enums/order-status'
import { failErrorCode, okErrorCode, Refusal } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { asyncOrder } from '../user-orders/paying'
import { findOrder, moveOrder } from '../user-orders/store'
import { appointmentCalls } from './appointments'
import { detailCalls } from './details'
import { evaluationCalls } from './evaluations'
import { movieConfirmCalls, movieOrderCalls } from './movies'
import { orderDetailCalls } from './order-details'
import { orderLists } from './order-lists'
import { placingCalls, ticketCalls } from './ordering'
import { searchCalls } from './search'

/** Shows, activities and museums. */
export const enjoy = service()

enjoy.onError((error, call) => {
  if (error instanceof Refusal && error.status === 200) return failErrorCode(call, error.message)
  throw error
})

for (const calls of [detailCalls, searchCalls, appointmentCalls, ticketCalls, movieConfirmCalls]) enjoy.route('/', calls)
enjoy.route('/order/client/evaluation', evaluationCalls)
enjoy.route('/', orderLists)

// What stands above is open to guests.
enjoy.use('/order/client/*', signedIn, encrypted)
enjoy.route('/', placingCalls)
enjoy.route('/order/client', orderDetailCalls)
enjoy.route('/order/client/movie', movieOrderCalls)

async function orderAsked(call: Call) {
  const { orderId, id } = await bodyOf<{ orderId: string; id: string }>(call)
  return findOrder(call.var.world, call.var.person, orderId ?? id)
}

const { ToBePay, ToBeDrawn, ToBeUsed } = EnjoyOrderStatus
/** The cinema takes a moment to issue tickets. */
const payments = { '': { open: ToBePay, paid: ToBeUsed }, '/movie': { open: ToBePay, paid: ToBeDrawn, then: ToBeUsed } }
for (const [kind, states] of Object.entries(payments)) {
  enjoy.post(`/order/client${kind}/pay/queryAsyncOrderEncrypt`, async (call) => {
    const { callbackUrl } = await bodyOf<{ callbackUrl: string }>(call)
    const { cashier: cvo, ...progress } = asyncOrder(call, await orderAsked(call), { callbackUrl, ...states })
    return okErrorCode(call, { ...progress, cvo })
  })
}

enjoy.post('/order/client/movie/order/cancelOrderEncrypt', async (call) => {
  moveOrder(await orderAsked(call), [EnjoyOrderStatus.ToBePay], EnjoyOrderStatus.Canceled)
  return okErrorCode(call)
})

enjoy.post('/order/client/pay/cancelOrderEncrypt', async (call) => {
  moveOrder(await orderAsked(call), [EnjoyOrderStatus.ToBePay], EnjoyOrderStatus.Canceled)
  return okErrorCode(call)
})

enjoy.post('/order/client/order/checkTicketBeRefundEncrypt', async (call) => {
  const canBeRefund = (await orderAsked(call)).quantity < 3
  return okErrorCode(call, { canBeRefund, notRefundReason: canBeRefund ? '' : '演出前24小时内不支持退款' })
})

enjoy.post('/order/client/evaluation/createEvaluationEncrypt', async (call) => {
  const order = await orderAsked(call)
  const { rate = 0 } = await bodyOf<{ rate: number }>(call)
  if (rate < 1) throw new Refusal('请打分')
  if (order.line === 'show') moveOrder(order, [EnjoyOrderStatus.ToBeEvaluate], EnjoyOrderStatus.Ended)
  order.isReviewed = true
  return okErrorCode(call)
})

enjoy.post('/smart-travel/reservation/cancleAppointEncrypt', signedIn, encrypted, async (call) => {
  moveOrder(await orderAsked(call), [ParkEntryStatus.notStarted, ParkEntryStatus.waitToPark], ParkEntryStatus.canceled)
  return okErrorCode(call)
})
