/*
 * Answers the calls about giving tickets back: whether it is possible, what it costs, the
 * application itself and the records of earlier ones. An application names the money and fee that
 * the buyer saw, and the server works both out again and goes on only if they agree. What passes
 * is handed to giveBack, which yields the refund that the later calls show. Which tickets are open
 * to a refund is decided by isRefundable, for the check and the application alike.
 */
import { RefundFeeFlag, RefundFeeType } from '../../../src/core/enums/scenic-refund'
import { failErrorCode, okErrorCode, Refusal } from '../../lib/answers'
import { dateTime } from '../../lib/dates'
import { bodyOf, needs, service } from '../../lib/service'
import { withAddresses } from '../../lib/stored'
import type { World } from '../../lib/world'
import type { Refund } from '../../user-orders/order'
import { giveBack, refundedPieces, refundSteps } from '../../user-orders/refunds'
import { stateOf, statusOf } from '../../user-orders/status'
import { isLiving, orderAsked, ordersOf, refundAsked } from '../../user-orders/store'
import { productRecord } from '../product'
import { ticketAsked } from './asked'
import { ticket, type TicketOrder } from './line'
import { feeOn, feeRateOf, isRefundable, refundStatus } from './refund-rules'

/** Giving tickets back. */
export const refundCalls = service()

/** Banks settle the day from 23:55 to 00:05. */
const isSettling = (time = dateTime().slice(11, 16)) => time >= '23:55' || time < '00:05'

// The answer tells the app whether some tickets are already used or already on their way back. At
// least one must still be refundable, or the call is refused.
refundCalls.post('/order/check', async (call) => {
  const order = await orderAsked(call, 'orderId', ticket)
  // Times are compared as HH:MM text. The span crosses midnight, so 23:57 meets one half of the
  // condition and 00:03 the other.
  if (isSettling()) return failErrorCode(call, '银行清分结算中，请稍后再试', '20073')
  const open = order.items.filter((item) => isRefundable(order, item))
  if (open.length === 0) throw new Refusal('当前订单不支持退款')
  return okErrorCode(call, {
    hasPartialCheck: order.items.some(({ state }) => state === 'used' || state === 'completed'),
    hasSuccessFulRefund: order.items.some(({ state }) => state === 'refunded' || state === 'refunding'),
    sysCurrentTime: dateTime(),
  })
})

// Products without a fee get an empty list. A unified fee is written as a single rule with its
// rate, and other products show the rules they carry, or none.
refundCalls.post('/refundFeeInfo', async (call) => {
  const { product } = await ticketAsked(call)
  const { refundFeeType, uniformFeeRate, refundFeeRuleVoList = [] } = product
  if (refundFeeType === RefundFeeType.noFee) return okErrorCode(call, [])
  const unified = [{ ruleTimeType: 0, refundTime: '', feeRule: `退票统一收取订单实付金额的${uniformFeeRate}%手续费` }]
  const rules = refundFeeType === RefundFeeType.unifiedCharging ? unified : refundFeeRuleVoList
  return okErrorCode(call, rules.map((rule) => ({ ...rule, refundFeeType })))
})

interface Application {
  orderItemList: string[]
  reasonType: string
  reason: string
  imageUrls: string[]
  refundApplyMoney: number
  refundFee: number
}

/** Tickets that were sold only because this order exists must go back first. */
const linkedOrders = (world: World, { userId, product }: TicketOrder) =>
  ordersOf(world, ticket).filter((order) => order.userId === userId && order.product.needs === product.id && isLiving(order) && stateOf(order) !== 'used')

refundCalls.post('/orderRefundApply', needs('orderItemList', 'reasonType', 'refundApplyMoney', 'refundFee', 'refundFeeRate'), async (call) => {
  const order = await ticketAsked(call)
  // The remaining fields, money and fee among them, stay together in sums and are used just for
  // the comparison below.
  const { orderItemList = [], reasonType = '', reason = '', imageUrls = [], ...sums } = await bodyOf<Application>(call)
  const linked = linkedOrders(call.var.world, order)
  // Stops before any ticket is chosen, and the answer names the orders that stand in the way.
  if (linked.length > 0) {
    // At most five are listed while orderCount gives the full number: with seven linked orders the
    // buyer sees five and the count 7.
    const orderCheckDTOS = linked
      .slice(0, 5)
      .map((one) => ({ orderId: one.orderId, productName: one.product.name, status: statusOf(one) }))
    return failErrorCode(call, '当前订单有关联订单', '50026', { orderCount: linked.length, orderCheckDTOS })
  }
  const open = order.items.filter((item) => isRefundable(order, item))
  // An empty list asks for every ticket that can still be given back.
  const chosen = orderItemList.length ? open.filter(({ orderItemId }) => orderItemList.includes(orderItemId)) : open
  // Fewer tickets than asked for means that an id is unknown, not refundable or named twice. The
  // whole application is then refused rather than carried out in part.
  if (chosen.length === 0 || chosen.length < orderItemList.length) throw new Refusal('所选门票不可退款，请刷新后重试')

  // Worked out at the moment of applying, so a rate shown the day before may no longer hold.
  const feeRate = feeRateOf(order)
  const money = chosen.reduce((sum, { paidPrice }) => sum + paidPrice, 0)
  // Rounded down for each ticket and then added up: two tickets of 14999 fen at 50 per cent cost
  // 7499 each, 14998 together, whereas half of the total would be 14999.
  const fee = feeOn(chosen, feeRate)
  // Sums sent as text are accepted too. One that is no number becomes NaN, which equals nothing,
  // and so is turned down.
  if (money !== Number(sums.refundApplyMoney) || fee !== Number(sums.refundFee)) {
    return failErrorCode(call, '退款金额或手续费已变更，请重新申请', '00019')
  }
  const application = { reasonType: String(reasonType), reason, imageUrls, fee, feeRate }
  // By now the tickets are known to be refundable and the sums to agree. The caller gets the
  // number of the new refund.
  return okErrorCode(call, giveBack(order, chosen, application).refundId)
})

/** The fields that the records and the detail of a refund share. */
function refundRecord(order: TicketOrder, application: Refund) {
  // An empty refuseReason stands for an application that was not refused.
  const { refundId, orderItemIds, appliedAt, reasonType, reason, imageUrls, money, fee, feeRate, refuseReason = '' } = application
  const { refundFeeType, enableSameDayRules } = order.product
  // The quantity counts the tickets of this refund, while paidPrice is that of the whole order. A
  // refused refund pays 0, otherwise the money less the fee, such as 15000 - 7500 = 7500. The rate
  // is null where the product has no fee, to keep that apart from a rate of 0. refundReqType is 1
  // when some tickets of the order are not included.
  return {
    orderId: order.orderId,
    refundId,
    sourceName: '用户',
    source: 0,
    quantity: orderItemIds.length,
    customizedRefundFlag: 0,
    paidPrice: order.toPay,
    refundApplyMoney: money,
    refundFee: fee,
    refundMoney: refuseReason ? 0 : money - fee,
    refundFeeType,
    refundFeeRate: refundFeeType === RefundFeeType.noFee ? null : feeRate,
    refundFeeFlag: feeRate ? RefundFeeFlag.yes : RefundFeeFlag.noFee,
    enableSameDayRules,
    reasonType: Number(reasonType),
    reason,
    imageUrls,
    refuseReason,
    refundReqType: orderItemIds.length < order.items.length ? 1 : 0,
    refundApplyTime: dateTime(appliedAt),
    ...refundStatus(application),
  }
}

// An order without refunds gives an empty list, not an error.
refundCalls.post('/queryRefundApplyByOrderId', async (call) => {
  const order = await orderAsked(call, 'orderId', ticket)
  return okErrorCode(call, order.refunds.map((application) => refundRecord(order, application)))
})

/**
 * Status 2 marks the step at which the money was paid back; other steps have 1.
 */
const history = (application: Refund) =>
  refundSteps(application).map(({ state, title, content, time: operateTime }) => ({ title, content, status: state === 'repaid' ? 2 : 1, sysContent: '', operateTime }))

refundCalls.post('/info', needs('orderId'), async (call) => {
  const { order, refund: application } = await refundAsked(call, ticket)
  // Comes from the product stored in the order. The rules fall back to an empty list, so the
  // answer has an array in any case.
  const { name, coverUrl: productCoverUrl, visitorRequiredFlag, refundFeeRuleVoList = [] } = productRecord(order.product)
  return okErrorCode(
    call,
    withAddresses(call, {
      orderId: order.orderId,
      refundId: application.refundId,
      useStartTime: `${order.day} 00:00:00`,
      productVO: { name, productCoverUrl, visitorRequiredFlag },
      refundApply: refundRecord(order, application),
      refundFeeRuleDTOS: refundFeeRuleVoList,
      orderRefundApplyItemList: refundedPieces(order, application).map(({ orderItemId, visitor }) => ({
        orderItemId,
        name: visitor?.name ?? '',
        cardType: Number(visitor?.cardType ?? 1),
        cardNo: visitor?.cardId ?? '',
      })),
      orderRefundDealHistoryList: history(application),
    }),
  )
})
