/*
 * Takes applications for refunds of route orders and shows how they stand. isOldOrder splits the
 * work: orders kept the former way go back as a whole with a reason in words, others by chosen
 * travellers with a reason from a list. Both ways end in apply, which hands the pieces to the
 * shared refund code. The remaining calls read the refunds kept on the order, in the shape that
 * refundRecord gives them.
 */
import { CustomizedRefundFlag, OrderVersionFlag, refundReasonLabels } from '../../src/core/enums/route-order'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { encrypted } from '../lib/encrypted'
import { bodyOf, needs, service } from '../lib/service'
import { withAddresses } from '../lib/stored'
import type { Order, Piece, Refund } from '../user-orders/order'
import { giveBack, refundedPieces, refundState, refundSteps } from '../user-orders/refunds'
import { canHappen, orderAsked, refundAsked } from '../user-orders/store'
import { coverOf } from './facts'
import { route, type Traveller, type Trip } from './line'

/** Giving a trip back: the former way as a whole, or traveller by traveller. */
export const refundCalls = service()

type RouteOrder = Order<Trip, Traveller>

/** Orders of this route are still kept the former way: they go back as a whole. */
export const isOldOrder = ({ route }: Trip) => route.special === 'withoutDates'

/**
 * The one way into giveBack for both kinds of application; it answers the id of the new refund.
 * The text is what the buyer reads when the chosen pieces cannot go back.
 */
const apply = (order: RouteOrder, pieces: Piece[], application: Partial<Refund>) =>
  giveBack(order, pieces, application, '所选游客已不可退款，请刷新后重试').refundId

/**
 * Asks for each traveller alone, so those who have already given their trip back do not block the
 * rest.
 */
const openPieces = (order: RouteOrder) => order.items.filter((item) => canHappen(order, 'refund', [item]))

refundCalls.post('/order/refund/orderRefundApply', async (call) => {
  const order = await orderAsked(call, 'orderId', route)
  if (!isOldOrder(order)) throw new Refusal('当前订单不支持整单退款，请按游客申请')
  const { reason = '', imageUrls = [] } = await bodyOf<Refund>(call)
  // The reason is free text here and must have 1 to 100 characters.
  if (!reason || reason.length > 100) throw new Refusal('请填写退款说明')
  return okErrorCode(call, apply(order, openPieces(order), { reason, imageUrls }))
})

refundCalls.post('/order/client/route/order/refund/v2/orderRefundApply', encrypted, needs('orderItemIdStr', 'reasonType'), async (call) => {
  const order = await orderAsked(call, 'orderId', route)
  if (isOldOrder(order)) throw new Refusal('当前订单仅支持整单退款')
  const { orderItemIdStr = '', reasonType = '' } = await bodyOf<{ orderItemIdStr: string; reasonType: string }>(call)
  // The type has to be a key of the labels, since refundRecord later shows the label in place of a
  // text.
  if (!refundReasonLabels[reasonType]) throw new Refusal('请选择退款原因')
  // An empty list of ids means everybody who can still go back. Otherwise the ids are separated by
  // commas, and one that is not part of this order simply matches nobody.
  const chosen = orderItemIdStr ? order.items.filter(({ orderItemId }) => orderItemIdStr.split(',').includes(orderItemId)) : openPieces(order)
  return okErrorCode(call, apply(order, chosen, { reasonType }))
})

/**
 * The keys must be the results of refundState, because refundRecord looks the pair up by them.
 */
const states = {
  applied: { newStatus: 1, newStatusName: '待审核' },
  repaid: { newStatus: 3, newStatusName: '退款成功' },
  refused: { newStatus: 4, newStatusName: '退款失败' },
}

/**
 * One refund as the order's page and the refund calls show it. A reason chosen from the list gives
 * its label; without one the buyer's own words are shown, as with orders given back whole.
 * quantity counts the travellers in this refund, not in the order.
 */
export const refundRecord = (order: RouteOrder, refund: Refund) => ({
  ...states[refundState(refund)],
  orderId: order.orderId,
  refundId: refund.refundId,
  sourceName: '用户',
  refundMoney: refund.money,
  reason: refundReasonLabels[refund.reasonType] ?? refund.reason,
  imageUrls: refund.imageUrls,
  refundApplyTime: dateTime(refund.appliedAt),
  quantity: refund.orderItemIds.length,
  customizedRefundFlag: CustomizedRefundFlag.no,
  oldFlag: isOldOrder(order) ? OrderVersionFlag.old : OrderVersionFlag.new,
})

const stepsOf = (refund: Refund) => refundSteps(refund).map(({ title, content, time: operateTime }) => ({ title, content, operateTime }))

refundCalls.post('/order/refund/queryRefundApplyHistory', async (call) => {
  const { refund } = await refundAsked(call, route)
  return okErrorCode(call, stepsOf(refund))
})

// An order without refunds answers an empty list.
refundCalls.post('/order/client/route/order/refund/queryRefundApplyByOrderId', async (call) => {
  const order = await orderAsked(call, 'orderId', route)
  return okErrorCode(call, order.refunds.map((refund) => refundRecord(order, refund)))
})

// Puts the refund together with its route, the travellers it covers and its steps, so the page
// needs no second call.
refundCalls.post('/order/client/route/order/refund/v2/info', encrypted, needs('orderId'), async (call) => {
  const { order, refund } = await refundAsked(call, route)
  const { agency, name } = order.route
  return okErrorCode(
    call,
    withAddresses(call, {
      orderId: order.orderId,
      refundApply: refundRecord(order, refund),
      productVO: { subMchName: agency.name, name, productCoverUrl: coverOf(order.route) },
      orderRefundApplyItemList: refundedPieces(order, refund),
      orderRefundDealHistoryList: stepsOf(refund),
    }),
  )
})
