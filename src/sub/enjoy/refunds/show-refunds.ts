/*
 * Supplies the refund desk with what it shows and does for show orders: the form for a new
 * application, the list of applications and the progress of one. Opening the form loads the order
 * and its rule together and hands both to caseOf, whose functions then reckon, send and look up an
 * application without loading the order again. The list and the progress start from refund records
 * instead and share the helpers for money, state and refusal, so both show a record alike. A rule
 * that can't be loaded stops the form, but costs the other two no more than the fee.
 */
import { openPage } from '@/platform/pages'
import type { RefundCase, RefundDesk, RefundMoney } from '@/components/orders/refunds/refund-desk'
import { refundOfPeople } from '@/components/orders/refunds/refund-of-people'
import { queryEnjoyOrderDetail, type EnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { queryRefundModeByOrder, type RefundModeRecord } from '@/core/apis/enjoy/refund-modes'
import { applyEnjoyRefund, queryEnjoyRefundProgress, queryEnjoyRefundRecords, type EnjoyRefundRecord } from '@/core/apis/enjoy/refunds'
import { apiPrefixes } from '@/core/config'
import { EnjoyRefundStatus, RefundInitiator } from '@/core/enums/enjoy-order'
import { formatSum } from '@/core/utils/format'
import { countFact } from '../orders/order-facts'
import { reasonGroups, reasonTypeOf } from './reasons'
import { feeRateOf, refundableItems, refundMoney } from './refund-money'
import RefundRules from './refund-rules.vue'

const icon = `${apiPrefixes.obs}/enjoy/icon-store.png`

/**
 * Gives nothing when the rule is unknown or has no charge model, so no link to the rules is
 * offered then. The rate may be missing on its own, as on a record without one.
 */
const feeOf = (mode: RefundModeRecord | undefined, rate?: number) =>
  mode?.chargeModel === undefined ? undefined : { rate, rules: () => ({ mode }), rulesText: '查看规则' }

/**
 * The type admits undefined so that includes accepts a record without a status; such a record
 * counts as still running.
 */
const over: (number | undefined)[] = [EnjoyRefundStatus.Reject, EnjoyRefundStatus.Canceled, EnjoyRefundStatus.Fail]

/**
 * A price of 0 is a known price. A truthiness test here would shut out free tickets.
 */
const isPriced = ({ paidPrice }: { paidPrice?: number }) => paidPrice !== undefined

/** All tickets go back, or those of some viewers. */
function caseOf(order: EnjoyOrderDetail, mode: RefundModeRecord): RefundCase {
  const { orderId = '', isPartialRefund, paidPrice, quantity, productName, productTicketName } = order.orderBasicInfo
  // A whole order takes each of its tickets, whatever was chosen. The filter matches the one in
  // refundMoney, so the ids that are sent and the money that is asked for belong to the same
  // tickets.
  const itemsOf = (chosen: string[]) => order.orderItemList.filter(({ orderItemId }) => !isPartialRefund || chosen.includes(orderItemId))
  const viewers = refundableItems(order)
  // Viewers without a price can't be ticked, because refundMoney would count their tickets as 0
  // fen. They are named in the hint below instead.
  const list = viewers.filter(isPriced).map(({ orderItemId: id, name, __cardNo }) => ({ id, name, hint: `证件号：${__cardNo}` }))
  const unpriced = viewers.filter((viewer) => !isPriced(viewer)).map(({ name }) => name)
  return {
    orderId,
    goods: { icon, shop: order.tbShop?.shopName, picture: order.orderProductAttribute?.productCoverUrl, name: productName },
    facts: [
      { label: '商品名称：', text: productTicketName },
      countFact(quantity),
      { label: '观演时间：', text: order.__useTime },
      { label: '订单实付金额：', text: formatSum(paidPrice) },
    ],
    people: isPartialRefund
      ? { title: '请选择需要退款的观演人', list, none: '没有可以退款的观演人', missing: '至少勾选一个观演人' }
      : undefined,
    note: '该订单仅支持整单退款！',
    // Reckoned anew for each choice: two tickets of 5000 fen at a rate of 10 give 10000 applied,
    // 1000 kept and 9000 returned. With nobody chosen in a partial refund all three are 0.
    reckon: (chosen) => ({ sums: refundMoney(order, mode, chosen), fee: feeOf(mode, feeRateOf(order, mode)), returnedLabel: '应退金额' }),
    reasons: { groups: reasonGroups, missing: '请选择退款原因' },
    hints: isPartialRefund && unpriced.length ? [`${unpriced.join('、')}的票价暂时查不到，如需退票请联系商家。`] : [],
    // Reckons again from the items it is given, with the same order and rule as reckon, so the sum
    // sent equals the one shown for that choice.
    send({ items, reason }) {
      const words = String(reason)
      const { returned: money } = refundMoney(order, mode, items)
      const orderItemIds = itemsOf(items).map(({ orderItemId }) => orderItemId)
      return applyEnjoyRefund({ orderId, orderItemIds, reason: words, reasonType: reasonTypeOf(words), refundMoney: money })
    },
    // Refused, canceled and failed refunds are left out first, so that an old attempt isn't taken
    // for the one being looked for. The viewers of a refund come from its progress, which is asked
    // for through the function passed along.
    async find({ items }) {
      const refunds = (await queryEnjoyRefundRecords(orderId)).filter(({ status }) => !over.includes(status))
      return refundOfPeople(refunds, itemsOf(items), async (refundId) => (await queryEnjoyRefundProgress(refundId)).refundApplyItemList)
    },
    done: { text: '已提交申请，请等待商家审核', isRead: true },
  }
}

/**
 * Decides both whether a fee is shown and how the list words the reason.
 */
const isByUser = ({ source }: EnjoyRefundRecord) => source === RefundInitiator.User

/** Only what a user asks for himself costs him something, by a rule that may be unknown; what was refused brings nothing back. */
function moneyOf(refund: EnjoyRefundRecord, mode?: RefundModeRecord): RefundMoney {
  // The fee has three outcomes for a user's own refund: undefined while the rule is unknown, 0
  // when the rule has no charge model, else what the record says was kept. With 10000 applied and
  // 1000 kept under a known charge model, the fee is 1000.
  const { refundOriginalMoney: applied = 0, refundDiscountMoney: kept = 0, refundMoney: returned, refundFeeRate, isRejected } = refund
  const fee = feeOf(mode, refundFeeRate)
  // Has to come before the other cases, or a refused refund would show a sum as returned.
  if (isRejected) return { sums: { applied } }
  return { sums: isByUser(refund) ? { applied, fee: mode && (fee ? kept : 0), returned } : { returned }, fee }
}

/**
 * The empty key is the grey dot of a record without a badge.
 */
const dots = { warning: '#ffae00', danger: '#ff4f32', primary: '#165dff', success: '#55d091', '': '#ddd' }
const stateOf = ({ statusText: text, badge, isRejected: isFailed, isOpen }: EnjoyRefundRecord) => ({ text, dot: dots[badge ?? ''], isFailed, isOpen })

/**
 * An empty list when nothing was refused, so that callers can spread it without a check.
 */
const refusalOf = ({ isRejected, refuseReason: text }: EnjoyRefundRecord) => (isRejected ? [{ label: '拒绝退款原因：', text }] : [])

/** The order's rule belongs to the page, but nobody waits for it. */
const modeOf = (orderId: string) => queryRefundModeByOrder(orderId).catch(() => undefined)

/** Tickets of shows that go back. */
export const showRefunds: RefundDesk = {
  rules: RefundRules,

  /** A whole order needs its price, and those of all viewers where a fee is kept of each: else nobody can say what comes back. */
  async open({ orderId = '' }) {
    // Asks for the rule directly, not through modeOf: a failed query must reject here, since a
    // form without the rule would promise a sum without its fee.
    const [order, mode] = await Promise.all([queryEnjoyOrderDetail(orderId), queryRefundModeByOrder(orderId)])
    // At a rate of 0 the price of the order is enough. At a rate of 10, one ticket without a price
    // makes the fee unknown, and open gives undefined.
    const needed = [order.orderBasicInfo, ...(feeRateOf(order, mode) ? order.orderItemList : [])]
    // A partial refund opens even with prices missing, because caseOf keeps those viewers out of
    // the choice.
    return order.orderBasicInfo.isPartialRefund || needed.every(isPriced) ? caseOf(order, mode) : undefined
  },

  async list({ orderId = '' }) {
    // A failed rule becomes undefined and the list still appears, while failed records reject the
    // whole call.
    const [refunds, mode] = await Promise.all([queryEnjoyRefundRecords(orderId), modeOf(orderId)])
    return refunds.map((refund) => ({
      orderId,
      refundId: refund.refundId,
      head: [
        { label: '退款发起方：', text: refund.sourceName },
        { label: '退单编号：', text: refund.refundTicketFlow },
      ],
      money: moneyOf(refund, mode),
      facts: [
        { label: isByUser(refund) ? '申请退款原因：' : '退款原因：', text: refund.reason },
        { label: '退款状态：', ...stateOf(refund) },
        ...refusalOf(refund),
        { label: '创建日期：', text: refund.refundApplyTime },
      ],
    }))
  },
  openProgress: (refund) => openPage('/sub/enjoy/pages/order/g-refund/record-detail', { ...refund }),

  async progress({ orderId = '', refundId = '' }) {
    // The rule is optional here as well; the refund itself is not.
    const [refund, mode] = await Promise.all([queryEnjoyRefundProgress(refundId), modeOf(orderId)])
    // The steps default to an empty list because they are mapped below. A custom refund shows
    // neither viewers nor a quantity.
    const { isCustomRefund, refundApplyItemList: viewers, refundOperationRecords: steps = [], productTicketName = '' } = refund
    return {
      state: stateOf(refund),
      goods: {
        icon,
        shop: refund.belongMerchantName,
        picture: refund.productUrl,
        name: refund.productName,
        hint: `商品名称：${productTicketName}`,
      },
      people: isCustomRefund
        ? undefined
        : {
            title: '退款观演人信息',
            // A function, so that the same viewers can be told again with their numbers masked or
            // in full. Viewers are counted from 1.
            lines: (isMasked) =>
              viewers.map(({ name, phone, cardNo, __phone, __cardNo }, at) => [
                { label: `观演人${at + 1}：`, text: name },
                { label: '手机号：', text: isMasked ? __phone : phone },
                { label: '证件号：', text: isMasked ? __cardNo : cardNo },
              ]),
          },
      head: [...refusalOf(refund), { label: '退单编号：', text: refund.refundTicketFlow }],
      money: moneyOf(refund, mode),
      facts: [
        ...(isCustomRefund ? [] : [{ label: '退款数量：', text: refund.refundQuantity }]),
        { label: '创建时间：', text: refund.refundApplyTime },
      ],
      steps: steps.map(({ nodeTitle: title, nodeDesc, nodeOperateTime: time }) => ({ title, lines: [nodeDesc], time })),
    }
  },
}
