import { EnjoyOrderStatus, EnjoyRefundStatus, PayStatus, RefundInitiator } from '../../src/core/enums/enjoy-order'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { qrPicture } from '../lib/qr-code'
import { bodyOf, service, type Call } from '../lib/service'
import { stored, withAddresses } from '../lib/stored'
import { findOrder, sumOf, type StoredOrder } from '../user-orders/store'
import { coverOf } from './facts'
import { isRepaid, itemStatus, purchaseOf, refundPause, type Refund } from './purchases'
import { rateAt, refundModeOf, stepAt } from './refund-modes'

/** An order of a show, and what goes back of it. */
export const orderDetailCalls = service()

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

async function showOrder(call: Call) {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  return findOrder(call.var.world, call.var.person, orderId)
}

const startOf = (order: StoredOrder) => {
  const { day, session } = purchaseOf(order)
  return `${day} ${session?.beginTime ?? '23:59:59'}`
}

const unpaid: number[] = [EnjoyOrderStatus.ToBePay, EnjoyOrderStatus.Canceled]

function record(order: StoredOrder) {
  const { orderId, state, quantity, placedAt } = order
  const { show, seat, day, session, buyer, items, deductions, refunds } = purchaseOf(order)
  const isPaid = !unpaid.includes(state)
  return {
    systemTime: dateTime(),
    orderBasicInfo: {
      orderId,
      orderNo: orderId,
      orderTime: dateTime(placedAt),
      status: state,
      payStatus: isPaid ? PayStatus.PaySuccess : PayStatus.ToBePay,
      payTime: isPaid ? dateTime(placedAt + 5000) : null,
      payNo: isPaid ? `9${orderId}` : null,
      productId: show.id,
      productName: show.name,
      productTicketName: seat.name,
      productUrl: coverOf(show),
      quantity,
      saleUnitPrice: seat.price,
      currentPrice: seat.price * quantity,
      paidPrice: sumOf(order),
      checkTime: session ? `${day} ${session.beginTime.slice(0, 5)} 前30分钟` : '',
      checkLocation: `${show.place.name} 1号门`,
      isPartialRefund: show.id !== '8002',
      ruleModelDetailId: stepAt(refundModeOf(show.id), startOf(order))?.id,
    },
    orderProductAttribute: {
      validityStartTime: `${day} 00:00:00`,
      periodStartTime: session?.beginTime.slice(0, 5),
      periodEndTime: session?.endTime.slice(0, 5),
      costDescription: '费用包含：演出门票一张。\n费用不含：餐饮、交通。',
      productCoverUrl: coverOf(show),
    },
    orderPurchaseInfo: { purchaserName: buyer.name, purchaserPhone: buyer.phone },
    orderMerchantInfo: { belongMerchantId: show.mchId },
    productLocationInfo: { latitude: show.place.position[0], longitude: show.place.position[1], areaAddress: show.place.address },
    tbShop: { shopName: show.place.name, serviceMobile: '0851-88002200' },
    orderCouponDetails: deductions.map(({ coupon, amount }) => ({
      subjectId: coupon.activity.subjectId,
      subjectName: coupon.activity.subjectName,
      actualDiscountAmount: amount,
    })),
    orderCodeList:
      state === EnjoyOrderStatus.ToBeUsed
        ? items.map(({ orderItemId, name, cardNo }) => ({
            orderItemId,
            name,
            cardNo,
            status: itemStatus(order, orderItemId) === EnjoyOrderStatus.ToBeUsed ? 1 : 0,
            base64ImageCode: qrPicture(orderItemId),
            assistCode: orderItemId.slice(-8),
          }))
        : null,
    orderItemList: items.map((item, at) => ({
      ...item,
      status: itemStatus(order, item.orderItemId),
      seatName: session ? `${3 + at}排${7 + at}座` : '',
    })),
    refundApplyEntityList: refunds.length ? refunds : null,
  }
}

orderDetailCalls.post('/order/queryOrderDetailEncrypt', async (call) => answer(call, record(await showOrder(call))))

orderDetailCalls.post('/order/queryTicketRefundModeEncrypt', async (call) => okErrorCode(call, refundModeOf(purchaseOf(await showOrder(call)).show.id)))

const refundState = (order: StoredOrder, refund: Refund) => {
  if (refund.refuseReason) return EnjoyRefundStatus.Reject
  return isRepaid(order, refund) ? EnjoyRefundStatus.Success : EnjoyRefundStatus.Apply
}

function refundRecord(order: StoredOrder, refund: Refund) {
  const { refundId, money, fee, rate, reason, refuseReason, itemIds, appliedAt } = refund
  return {
    refundId,
    orderId: order.orderId,
    refundTicketFlow: `TK${refundId}`,
    source: RefundInitiator.User,
    status: refundState(order, refund),
    reason,
    refuseReason,
    refundApplyTime: dateTime(appliedAt),
    refundOriginalMoney: money,
    refundDiscountMoney: fee,
    refundFeeRate: rate,
    refundMoney: refuseReason ? 0 : money - fee,
    refundQuantity: itemIds.length,
  }
}

orderDetailCalls.post('/refund/queryRefundDetailEncrypt', async (call) => {
  const order = await showOrder(call)
  const { refundId } = await bodyOf<{ refundId: string }>(call)
  const refund = purchaseOf(order).refunds.find((one) => one.refundId === String(refundId))
  if (!refund) throw new Refusal('退单不存在')
  return answer(call, { ...record(order), refundApplyEntityList: refundRecord(order, refund) })
})

orderDetailCalls.post('/refund/queryRefundRecordListEncrypt', async (call) => {
  const order = await showOrder(call)
  return okErrorCode(call, purchaseOf(order).refunds.map((refund) => refundRecord(order, refund)))
})

orderDetailCalls.post('/refund/getRefundProgressDetailEncrypt', async (call) => {
  const { refundId } = await bodyOf<{ refundId: string }>(call)
  const order = findOrder(call.var.world, call.var.person, String(refundId).slice(0, -1))
  const { show, seat, items, refunds } = purchaseOf(order)
  const refund = refunds.find((one) => one.refundId === String(refundId))
  if (!refund) throw new Refusal('退单不存在')
  const { refuseReason, appliedAt, itemIds } = refund
  const applied = { nodeTitle: '提交申请', nodeDesc: '退款申请已提交，等待商家审核', nodeOperateTime: dateTime(appliedAt) }
  const ended = refuseReason
    ? { nodeTitle: '商家拒绝退款', nodeDesc: refuseReason, nodeOperateTime: dateTime(appliedAt) }
    : { nodeTitle: '退款成功', nodeDesc: '款项已原路退回，到账时间以银行为准', nodeOperateTime: dateTime(appliedAt + refundPause) }
  return answer(call, {
    ...refundRecord(order, refund),
    belongMerchantName: show.place.name,
    productUrl: stored(`/cover/${show.picture}.jpg`),
    productName: show.name,
    productTicketName: seat.name,
    isCustomRefund: false,
    refundApplyItemList: items.filter(({ orderItemId }) => itemIds.includes(orderItemId)),
    refundOperationRecords: refuseReason || isRepaid(order, refund) ? [ended, applied] : [applied],
  })
})

interface Application {
  orderItemIds: string[]
  reason: string
  refundMoney: number
}

orderDetailCalls.post('/refund/applyEncrypt', async (call) => {
  const order = await showOrder(call)
  const { orderItemIds = [], reason = '', refundMoney } = await bodyOf<Application>(call)
  const { show, items, refunds } = purchaseOf(order)
  const chosen = items.filter(({ orderItemId }) => orderItemIds.includes(orderItemId))
  const isOpen = order.state === EnjoyOrderStatus.ToBeUsed && chosen.every(({ orderItemId }) => itemStatus(order, orderItemId) === order.state)
  if (!isOpen || !chosen.length) throw new Refusal('所选观演人已不可退款，请重新选择')

  const rate = rateAt(refundModeOf(show.id), startOf(order))
  const money = chosen.reduce((sum, { paidPrice }) => sum + paidPrice, 0)
  const fee = chosen.reduce((sum, { paidPrice }) => sum + Math.floor((paidPrice * rate) / 100), 0)
  if (refundMoney !== money - fee) throw new Refusal('退款金额已变更，请重新申请')
  const refundId = `${order.orderId}${8 - refunds.length}`
  refunds.unshift({ refundId, itemIds: orderItemIds, reason, money, fee, rate, appliedAt: Date.now() })
  const isWhole = items.every(({ orderItemId }) => refunds.some(({ itemIds }) => itemIds.includes(orderItemId)))
  if (isWhole) {
    order.state = EnjoyOrderStatus.ToBeRefund
    order.next = { at: Date.now() + refundPause, state: EnjoyOrderStatus.Refunded }
  }
  return okErrorCode(call, refundId)
})
