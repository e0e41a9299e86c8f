/*
 * Answers what a user asks about a show order after placing it: its details, its refund terms, and
 * the refunds applied for. Every handler first fetches the order through showOrder or refundAsked,
 * both bound to the show line, and then shapes it with record, refundRecord or both. Whether and
 * at what rate tickets go back depends on the show's refund mode and on the start of the
 * performance, which startOf supplies to all the rules. Applying is the one call here that changes
 * an order, through giveBack.
 */
import { EnjoyOrderStatus, EnjoyRefundStatus, PayStatus, RefundInitiator } from '../../src/core/enums/enjoy-order'
import { usedCoupons } from '../coupons/wallet'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { qrPicture } from '../lib/qr-code'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { withAddresses } from '../lib/stored'
import { numberAs } from '../user-orders/numbers'
import type { Refund } from '../user-orders/order'
import { giveBack, refundedPieces, refundState, refundSteps } from '../user-orders/refunds'
import { statusOf } from '../user-orders/status'
import { orderAsked, refundAsked } from '../user-orders/store'
import { coverOf } from './facts'
import { show, type ShowOrder } from './lines'
import { rateAt, refundModeOf, refusalAt, stepAt } from './refund-modes'

/** An order of a show, and what goes back of it. */
export const orderDetailCalls = service()

const answer = (call: Call, data: unknown) => okErrorCode(call, withAddresses(call, data))

const showOrder = (call: Call) => orderAsked(call, 'orderId', show)

/**
 * A ticket without a session counts as starting in the last second of its day, so refund steps
 * measured against the start run until that day is over.
 */
const startOf = ({ day, session }: ShowOrder) => `${day} ${session?.beginTime ?? '23:59:59'}`

/**
 * Any other state, refunds included, is reported as paid with a payment time and number.
 */
const unpaid: number[] = [EnjoyOrderStatus.ToBePay, EnjoyOrderStatus.Canceled]

/**
 * Shared by the order page and the refund page, so a change here shows on both. The destructured
 * show is the performance and hides the imported order line of the same name inside this function.
 * currentPrice is the price before coupons and paidPrice the sum after them. A session starting at
 * 20:00:00 gives a checkTime that begins with 20:00, while a ticket without a session gets an
 * empty one. Codes are sent only while the whole order is ToBeUsed, and within it a ticket in
 * another state keeps its code but has status 0. In orderItemList the status must follow the
 * spread to override anything the item brings along. Seat names are counted from the index: 3排7座,
 * then 4排8座.
 */
function record(order: ShowOrder) {
  const { orderId, quantity, placedAt, toPay, show, seat, day, session, buyer, items, deductions, refunds } = order
  const state = statusOf(order)
  const isPaid = !unpaid.includes(state)
  return {
    systemTime: dateTime(),
    orderBasicInfo: {
      orderId,
      orderNo: numberAs('orderNo', orderId),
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
      paidPrice: toPay,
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
    orderPurchaseInfo: { purchaserName: buyer.name, purchaserPhone: Number(buyer.phone) },
    orderMerchantInfo: { belongMerchantId: show.mchId },
    productLocationInfo: { latitude: show.place.position[0], longitude: show.place.position[1], areaAddress: show.place.address },
    tbShop: { shopName: show.place.name, serviceMobile: '0851-88002200' },
    orderCouponDetails: usedCoupons(deductions),
    orderCodeList:
      state === EnjoyOrderStatus.ToBeUsed
        ? items.map(({ orderItemId, name, cardNo, state: itemState }) => ({
            orderItemId,
            name,
            cardNo,
            status: itemState === 'ToBeUsed' ? 1 : 0,
            base64ImageCode: qrPicture(orderItemId),
            assistCode: orderItemId.slice(-8),
          }))
        : null,
    orderItemList: items.map((item, at) => ({
      ...item,
      status: statusOf(order, item),
      seatName: session ? `${3 + at}排${7 + at}座` : '',
    })),
    refundApplyEntityList: refunds.length ? refunds : null,
  }
}

orderDetailCalls.post('/order/queryOrderDetailEncrypt', async (call) => answer(call, record(await showOrder(call))))

orderDetailCalls.post('/order/queryTicketRefundModeEncrypt', async (call) => {
  const mode = refundModeOf((await showOrder(call)).show.id)
  // A null chargeModel means the show has no fee rule to present, so the caller gets a refusal
  // instead of an empty mode.
  if (mode.chargeModel === null) throw new Refusal('该票未设置退票手续费')
  return okErrorCode(call, mode)
})

orderDetailCalls.post('/order/checkTicketBeRefundEncrypt', async (call) => {
  const order = await showOrder(call)
  const notRefundReason = refusalAt(refundModeOf(order.show.id), startOf(order))
  // The reason decides: no reason from refusalAt means the ticket can go back, so the flag and the
  // text cannot contradict each other.
  return okErrorCode(call, { canBeRefund: !notRefundReason, notRefundReason })
})

/**
 * Its keys have to cover every result of refundState, as refundRecord indexes it without a
 * fallback.
 */
const refundStatus = { applied: EnjoyRefundStatus.Apply, repaid: EnjoyRefundStatus.Success, refused: EnjoyRefundStatus.Reject }

/**
 * A refused refund pays out 0 but still shows the original money and fee. Otherwise the payout is
 * the difference: 10000 with a fee of 1000 gives 9000. Note that the fee travels as
 * refundDiscountMoney.
 */
function refundRecord(order: ShowOrder, refund: Refund) {
  const { refundId, money, fee, feeRate, reason, refuseReason, orderItemIds, appliedAt } = refund
  return {
    refundId,
    orderId: order.orderId,
    refundTicketFlow: `TK${refundId}`,
    source: RefundInitiator.User,
    status: refundStatus[refundState(refund)],
    reason,
    refuseReason,
    refundApplyTime: dateTime(appliedAt),
    refundOriginalMoney: money,
    refundDiscountMoney: fee,
    refundFeeRate: feeRate,
    refundMoney: refuseReason ? 0 : money - fee,
    refundQuantity: orderItemIds.length,
  }
}

orderDetailCalls.post('/refund/queryRefundDetailEncrypt', needs('orderId'), async (call) => {
  const { order, refund } = await refundAsked(call, show)
  // Replaces the list that record puts under this key with the single refund asked for; the spread
  // has to come first for that.
  return answer(call, { ...record(order), refundApplyEntityList: refundRecord(order, refund) })
})

orderDetailCalls.post('/refund/queryRefundRecordListEncrypt', async (call) => {
  const order = await showOrder(call)
  return okErrorCode(call, order.refunds.map((refund) => refundRecord(order, refund)))
})

orderDetailCalls.post('/refund/getRefundProgressDetailEncrypt', async (call) => {
  const { order, refund } = await refundAsked(call, show)
  // Renamed because a local const called show would hide the imported line throughout this
  // handler, and refundAsked above would then read it before it is initialised and throw.
  const { show: performance, seat } = order
  return answer(call, {
    ...refundRecord(order, refund),
    belongMerchantName: performance.place.name,
    productUrl: coverOf(performance),
    productName: performance.name,
    productTicketName: seat.name,
    isCustomRefund: false,
    refundApplyItemList: refundedPieces(order, refund),
    refundOperationRecords: refundSteps(refund).map(({ title: nodeTitle, content: nodeDesc, time: nodeOperateTime }) => ({
      nodeTitle,
      nodeDesc,
      nodeOperateTime,
    })),
  })
})

interface Application {
  orderItemIds: string[]
  reason: string
  refundMoney: number
}

orderDetailCalls.post('/refund/applyEncrypt', needs('orderId', 'orderItemIds', 'reason', 'reasonType', 'refundMoney'), async (call) => {
  const order = await showOrder(call)
  const { orderItemIds = [], reason = '', refundMoney } = await bodyOf<Application>(call)
  // Filtering the order's own items drops unknown ids and counts a repeated id once.
  const chosen = order.items.filter(({ orderItemId }) => orderItemIds.includes(orderItemId))
  const feeRate = rateAt(refundModeOf(order.show.id), startOf(order))
  const money = chosen.reduce((sum, { paidPrice }) => sum + paidPrice, 0)
  // The fee is rounded down per ticket and then summed. Two tickets of 9995 at 10 percent cost 999
  // each, 1998 together, whereas rounding the total would give 1999; a client must round the same
  // way to pass the next check.
  const fee = chosen.reduce((sum, { paidPrice }) => sum + Math.floor((paidPrice * feeRate) / 100), 0)
  // The rate is worked out anew for this request, so an amount the user saw under another rate no
  // longer matches and has to be confirmed again.
  if (refundMoney !== money - fee) throw new Refusal('退款金额已变更，请重新申请')
  return okErrorCode(call, giveBack(order, chosen, { reason, fee, feeRate }, '所选观演人已不可退款，请重新选择').refundId)
})
