import { CustomizedRefundFlag, OrderVersionFlag, refundReasonLabels, RouteOrderStatus as Status } from '../../src/core/enums/route-order'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { encrypted } from '../lib/encrypted'
import { bodyOf, service, type Call } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { findOrder, type StoredOrder } from '../user-orders/store'
import { bookingOf, isOldOrder, isRepaid, itemStatus, refundPause, sum, type Refund } from './bookings'
import { coverOf } from './facts'

/** Giving a trip back: the former way as a whole, or traveller by traveller. */
export const refundCalls = service()

async function orderAsked(call: Call) {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  return findOrder(call.var.world, call.var.person, orderId)
}

const versionOf = (order: StoredOrder) => (isOldOrder(bookingOf(order)) ? OrderVersionFlag.old : OrderVersionFlag.new)

function apply(order: StoredOrder, itemIds: string[], application: Pick<Refund, 'reason' | 'imageUrls'>): string {
  const { items, refunds } = bookingOf(order)
  const chosen = items.filter(({ orderItemId }) => itemIds.includes(orderItemId))
  const isOpen = order.state === Status.waitUse && chosen.every(({ orderItemId }) => itemStatus(order, orderItemId) === Status.waitUse)
  if (!isOpen || !chosen.length) throw new Refusal('所选游客已不可退款，请刷新后重试')
  const refundId = `${order.orderId}8${refunds.length + 1}`
  refunds.unshift({ ...application, refundId, itemIds, money: sum(chosen.map(({ paidPrice }) => paidPrice)), appliedAt: Date.now() })
  if (items.every(({ orderItemId }) => itemStatus(order, orderItemId) !== Status.waitUse)) {
    order.state = Status.refundApplying
    order.next = { at: Date.now() + refundPause, state: Status.refundSuccess }
  }
  return refundId
}

const openItems = (order: StoredOrder) =>
  bookingOf(order).items.flatMap(({ orderItemId }) => (itemStatus(order, orderItemId) === Status.waitUse ? orderItemId : []))

refundCalls.post('/order/refund/orderRefundApply', async (call) => {
  const order = await orderAsked(call)
  if (versionOf(order) !== OrderVersionFlag.old) throw new Refusal('当前订单不支持整单退款，请按游客申请')
  const { reason = '', imageUrls = [] } = await bodyOf<Refund>(call)
  if (!reason || reason.length > 100) throw new Refusal('请填写退款说明')
  return okErrorCode(call, apply(order, openItems(order), { reason, imageUrls }))
})

refundCalls.post('/order/client/route/order/refund/v2/orderRefundApply', encrypted, async (call) => {
  const order = await orderAsked(call)
  if (versionOf(order) === OrderVersionFlag.old) throw new Refusal('当前订单仅支持整单退款')
  const { orderItemIdStr = '', reasonType = '' } = await bodyOf<{ orderItemIdStr: string; reasonType: string }>(call)
  if (!refundReasonLabels[reasonType]) throw new Refusal('请选择退款原因')
  const itemIds = orderItemIdStr ? orderItemIdStr.split(',') : openItems(order)
  return okErrorCode(call, apply(order, itemIds, { reason: reasonType, imageUrls: [] }))
})

const stateOf = (order: StoredOrder, refund: Refund) => {
  if (refund.refuseReason) return { newStatus: 4, newStatusName: '退款失败' }
  return isRepaid(order, refund) ? { newStatus: 3, newStatusName: '退款成功' } : { newStatus: 1, newStatusName: '待审核' }
}

export const refundRecord = (order: StoredOrder, refund: Refund) => ({
  ...stateOf(order, refund),
  orderId: order.orderId,
  refundId: refund.refundId,
  sourceName: '用户',
  refundMoney: refund.money,
  reason: refundReasonLabels[refund.reason] ?? refund.reason,
  imageUrls: refund.imageUrls,
  refundApplyTime: dateTime(refund.appliedAt),
  quantity: refund.itemIds.length,
  customizedRefundFlag: CustomizedRefundFlag.no,
  oldFlag: versionOf(order),
})

/** The newest step first. */
function stepsOf(order: StoredOrder, refund: Refund) {
  const { appliedAt, refuseReason } = refund
  const applied = { title: '提交申请', content: '退款申请已提交，等待商家审核', operateTime: dateTime(appliedAt) }
  if (refuseReason) return [{ title: '商家拒绝退款', content: refuseReason, operateTime: dateTime(appliedAt + refundPause) }, applied]
  if (!isRepaid(order, refund)) return [applied]
  return [{ title: '退款成功', content: '款项已原路退回，到账时间以银行为准', operateTime: dateTime(appliedAt + refundPause) }, applied]
}

async function refundAsked(call: Call) {
  const { refundId = '', orderId = String(refundId).replace(/8\d$/, '') } = await bodyOf<{ refundId: string; orderId: string }>(call)
  const order = findOrder(call.var.world, call.var.person, orderId)
  const refund = bookingOf(order).refunds.find((one) => one.refundId === String(refundId))
  if (!refund) throw new Refusal('退单不存在')
  return { order, refund }
}

refundCalls.post('/order/refund/queryRefundApplyHistory', async (call) => {
  const { order, refund } = await refundAsked(call)
  return okErrorCode(call, stepsOf(order, refund))
})

refundCalls.post('/order/client/route/order/refund/queryRefundApplyByOrderId', async (call) => {
  const order = await orderAsked(call)
  return okErrorCode(call, bookingOf(order).refunds.map((refund) => refundRecord(order, refund)))
})

refundCalls.post('/order/client/route/order/refund/v2/info', encrypted, async (call) => {
  const { order, refund } = await refundAsked(call)
  const { route, items } = bookingOf(order)
  return okErrorCode(
    call,
    withAddresses(call, {
      orderId: order.orderId,
      refundApply: refundRecord(order, refund),
      productVO: { subMchName: route.agency.name, name: route.name, productCoverUrl: coverOf(route) },
      orderRefundApplyItemList: items.filter(({ orderItemId }) => refund.itemIds.includes(orderItemId)),
      orderRefundDealHistoryList: stepsOf(order, refund),
    }),
  )
})
