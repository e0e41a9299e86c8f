/*
 * Takes refund requests for cars and tells how they stand. Applying checks time, reason and amount
 * in turn, then has `giveBack` enter the refund for the order. The two reading calls translate
 * stored refunds into the status numbers of the travel service and into yuan.
 */
import { ok, Refusal } from '../lib/answers'
import { dateTime, timeOf } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { TravelOrderType } from '../../src/core/enums/travel-order'
import { numberAs } from '../user-orders/numbers'
import type { Order, Refund } from '../user-orders/order'
import { giveBack, refundState, refundSteps } from '../user-orders/refunds'
import { findRefund } from '../user-orders/store'
import { carAsked } from './asked'
import { car } from './line'

/** Cars that are not needed after all: they go back as a whole. */
export const refundCalls = service()

const hour = 3_600_000

interface Application {
  refundAmount: number
  refundReason: string
  refundReasonType: number
  refundUrls: string[]
}

refundCalls.post('/applyRefund', needs('applyPlatform', 'refundAmount', 'refundReasonType'), async (call) => {
  const order = await carAsked(call)
  const { refundAmount, refundReason: reason = '', refundReasonType, refundUrls: imageUrls = [] } = await bodyOf<Application>(call)
  const { orderType, travelTimeStart } = order.ride
  // A charter needs more than 24 hours before its start, a transfer more than one. Exactly that
  // long is already too late.
  const notice = orderType === TravelOrderType.Charter ? 24 * hour : hour
  if (timeOf(travelTimeStart) - Date.now() <= notice) throw new Refusal('该订单已过退款时间。')
  // Reason 0 is valid only with words to explain it; the others stand by their number alone.
  if (refundReasonType === undefined || (refundReasonType === 0 && !reason)) throw new Refusal('请选择退款原因')
  // The full amount has to be named, in yuan: an order of 84,020 fen needs 840.2.
  if (refundAmount !== order.toPay / 100) throw new Refusal('退款金额有误')
  // Passing all `items` makes it a refund of the whole order. The client gets back just the
  // refund's id.
  return ok(call, giveBack(order, order.items, { reasonType: String(refundReasonType), reason, imageUrls }).refundId)
})

/**
 * The same states have two sets of numbers, `statuses` for the refund as a whole and `steps` for
 * the entries of its history: applied is 3 in the one and 5 in the other.
 */
const statuses = { applied: 3, repaid: 1, refused: 0 }
const steps: Record<string, number> = { applied: 5, repaid: 1, refused: 8 }

/**
 * Shared by the list and the detail. Both id fields carry the same refund id, and the reason type,
 * stored as text, becomes a number again.
 */
const record = ({ orderId }: Order, refund: Refund) => ({
  refundRecordId: refund.refundId,
  refundOrderId: refund.refundId,
  orderNo: numberAs('orderNo', orderId),
  applyPlatform: 5,
  refundStatus: statuses[refundState(refund)],
  refundAmount: refund.money / 100,
  refundReasonType: Number(refund.reasonType),
  refundReason: refund.reason,
  refundUrls: refund.imageUrls,
  refundApplyTime: dateTime(refund.appliedAt),
})

refundCalls.get('/listRefundRecord', async (call) => {
  const order = await carAsked(call)
  return ok(call, order.refunds.map((refund) => record(order, refund)))
})

refundCalls.get('/refundRecordDetail', needs('refundOrderId'), (call) => {
  // `findRefund` gives the order along with the refund, as the answer needs its number and
  // quantity.
  const { order, refund } = findRefund(call, call.req.query('refundOrderId'), car)
  return ok(call, {
    ...record(order, refund),
    orderNum: order.quantity,
    refundRecord: refundSteps(refund).map(({ state, time: createTime }) => ({ refundRecordStatus: steps[state], createTime })),
  })
})
