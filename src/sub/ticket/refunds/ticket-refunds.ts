/*
 * Fits ticket orders to the shared refund desk. `open` reads an order and turns it into a case,
 * which holds the form's choices and sums, sends the application and can look for it afterwards.
 * `list` and `progress` read refunds that exist already and word them for display. Both sides
 * describe money in the same shape, and the fee rules behind it are fetched only when someone asks
 * for them.
 */
import { openPage } from '@/platform/pages'
import type { RefundCase, RefundDesk, RefundMoney, RefundWish } from '@/components/orders/refunds/refund-desk'
import { ticketUploadFileUrl } from '@/core/apis/ticket/call'
import { queryScenicOrderDetail, type ScenicOrderDetail } from '@/core/apis/ticket/orders'
import {
  applyScenicOrderRefund,
  queryScenicRefundFeeInfo,
  queryScenicRefundInfo,
  queryScenicRefundRecords,
  type RefundApplication,
} from '@/core/apis/ticket/refunds'
import { mediaUpload } from '@/core/apis/uploads'
import { apiPrefixes } from '@/core/config'
import { certificateTypeLabels } from '@/core/enums/person'
import { ResponseCode } from '@/core/enums/response-code'
import { TicketPlatform } from '@/core/enums/scenic-order'
import {
  RefundFeeAction,
  RefundFeeFlag,
  RefundFeeType,
  RefundReasonType,
  RefundRecordStatus,
  RefundType,
  ticketRefundReasonOptions,
} from '@/core/enums/scenic-refund'
import { formatSum } from '@/core/utils/format'
import { maskMiddle, maskName } from '@/core/utils/mask'
import { setKey } from '@/core/utils/set-key'
import type { RefundStepRules } from '../rules/refund-steps'
import StepRefundPolicy from '../rules/step-refund-policy.vue'
import { keepTicket } from '@/components/orders/ticket-orders/keep-ticket'
import { needsTourists } from '@/components/orders/ticket-orders/visitors'
import { feeRateOf, refundableItems, refundMoney } from './refund-money'
import RelatedOrders from './related-orders.vue'

/** For `StepRefundPolicy`; `known` wins over what the service answers for the order. */
async function rulesOf(orderId: string, known: RefundStepRules) {
  // No answer counts as an empty list, which leaves the fee type to `known`.
  const refundFeeRuleDTOS = (await queryScenicRefundFeeInfo(orderId)) ?? []
  return { stepRules: { refundFeeType: refundFeeRuleDTOS[0]?.refundFeeType, refundFeeRuleDTOS, ...known } }
}

/**
 * Without `items` the sums are those of the whole order.
 */
function reckon(order: ScenicOrderDetail, items?: string[]): RefundMoney {
  const { orderId, refundFeeType, refundFeeRuleDTO: rule } = order
  const rate = rule?.refundFeeRate
  // A function rather than a value, so that changing the choice of tickets doesn't send a request
  // each time.
  const rules = () => rulesOf(orderId, { refundFeeType, uniformFeeRate: rate })
  return {
    sums: refundMoney(order, items),
    fee: refundFeeType === RefundFeeType.noFee ? undefined : { rate, isFree: rule?.refundFeeAction === RefundFeeAction.noFee, rules },
  }
}

/** Some of its tickets go back, or the whole order; `id` is the number that it was opened by. */
function caseOf(order: ScenicOrderDetail, isWhole: boolean, id: string): RefundCase {
  // The order is a snapshot from when the form was opened: the tickets on offer, the sums and the
  // fee rate all come from it.
  const { orderId, useStartTime = '', orderProductAttribute = {} } = order
  const hasVisitors = needsTourists(orderProductAttribute)
  const items = refundableItems(order)
  const title = hasVisitors ? '请选择需要退款的游客' : '请选择需要退款的子订单'
  // The inner `id` is that of a single ticket and hides the `id` of the case. Tickets with
  // visitors show a masked document number, others the number of the sub-order.
  const list = items.map(({ orderItemId: id, name, cardType, cardNo }) =>
    hasVisitors ? { id, name, hint: `${certificateTypeLabels[cardType ?? 0] ?? '证件号'}：${maskMiddle(cardNo)}` } : { id, hint: `子订单号：${id}` },
  )
  // Reckons what is sent just as `reckon` does for the form, so the service receives the sums that
  // the user saw. For the whole order the tickets in the wish are ignored.
  const sumsOf = ({ items }: RefundWish) => refundMoney(order, isWhole ? undefined : items)
  return {
    orderId,
    goods: {
      icon: `${apiPrefixes.obs}/ticket/icon_ticket.png`,
      shop: order.belongSubMerchantName,
      picture: orderProductAttribute.productCoverUrl,
      name: order.productName,
      hint: `游玩日期 ${useStartTime}`,
      price: formatSum(order.paidPrice),
      count: order.quantity,
    },
    people: isWhole
      ? undefined
      : {
          title,
          list,
          none: '没有可以退款的门票',
          missing: hasVisitors ? title : '至少勾选一个子订单',
          isSingle: order.ticketPlatform === TicketPlatform.yd,
        },
    // The choice is dropped for the whole order; passing an empty list on would bring the sum down
    // to 0.
    reckon: (chosen) => reckon(order, isWhole ? undefined : chosen),
    reasons: {
      groups: [{ options: ticketRefundReasonOptions }],
      typed: RefundReasonType.Business,
      missing: '请选择退款原因',
      missingWords: '请输入退款原因',
    },
    upload: mediaUpload(ticketUploadFileUrl, {
      bizType: 'GRF_B_FQ',
      fromPlatform: 1,
      classification: '20',
      title: `申请退款-${isWhole ? '全部退款' : '部分退款'}`,
    }),
    hints: ['注意：若此订单已为您开具发票，退款申请成功的同时发票将失效。'],
    // Amounts are worked out afresh from the wish at the moment of sending, and the rate comes
    // from the same order, so the three agree with each other.
    send: (wish) =>
      applyScenicOrderRefund({
        orderId: id,
        orderItemList: wish.items,
        reasonType: wish.reason,
        reason: wish.words,
        imageUrls: wish.pictures,
        refundApplyMoney: sumsOf(wish).applied,
        refundFee: sumsOf(wish).fee,
        refundFeeRate: feeRateOf(order),
      }),
    // Looks for an application whose answer was lost; undefined means that none was found.
    async find(wish) {
      // A wish for the whole order needn't name any tickets, so all that were refundable on
      // opening are looked for instead.
      const asked = isWhole ? items.map(({ orderItemId }) => orderItemId) : wish.items
      // Read again, since the order held by this case dates from before the application.
      const { refundApplyList = [] } = await queryScenicOrderDetail(orderId)
      // The tickets must be the same set in any order: ['2', '1'] matches a wish for '1' and '2',
      // while ['3'] doesn't. Refused applications are passed over, or a second attempt for the
      // same tickets would be taken for the first.
      return refundApplyList.find(({ status, orderItemList }) => status !== RefundRecordStatus.reject && setKey(orderItemList) === setKey(asked))?.refundId
    },
    done: { text: '退款申请成功, 请等待商家审核', next: (refund) => openPage('/sub/ticket/pages/refund-detail/index', { ...refund }, { replace: true }) },
    // Tells the desk what a refusal means: leave the form when the order has changed, or show the
    // related orders when it can't be refunded. Undefined for other codes means there is nothing
    // special to show.
    explain({ code, data }) {
      if (code === ResponseCode.refundChange) return { leaves: true }
      return code === ResponseCode.nonRefundable ? { view: RelatedOrders, props: { related: data } } : undefined
    },
  }
}

/** What the records and the page of a refund say of its money. One that was refused brings nothing back. */
function moneyOf(refund: RefundApplication, known: RefundStepRules): RefundMoney {
  const { orderId = '', status, paidPrice: paid, refundApplyMoney: applied, refundFee: fee = 0, refundMoney: returned } = refund
  const { refundFeeType, ERefundFeeType, refundFeeRate: rate, refundFeeFlag } = refund
  // The type comes from `refundFeeType` and, only if that is missing, from `ERefundFeeType`. A
  // rate of 0 still counts as a rule; a missing one doesn't.
  const hasRule = (refundFeeType ?? ERefundFeeType) !== RefundFeeType.noFee && rate !== undefined
  // A refused refund keeps the paid and the requested sum but has no fee and no returned amount.
  // What the caller knows of the rules overrides the rate of the record.
  return {
    sums: status === RefundRecordStatus.reject ? { paid, applied } : { paid, applied, fee, returned },
    fee: hasRule
      ? { rate, isFree: refundFeeFlag === RefundFeeFlag.yesButZero, rules: () => rulesOf(orderId, { uniformFeeRate: rate, ...known }) }
      : undefined,
  }
}

/** Tickets of spots that go back. */
export const ticketRefunds: RefundDesk = {
  rules: StepRefundPolicy,

  async open({ id = '', refundType }) {
    // Only a missing price stops the form: an order paid with 0 still opens.
    const order = await queryScenicOrderDetail(id)
    // Nobody can say what comes back.
    return order.paidPrice === undefined ? undefined : caseOf(order, refundType === RefundType.all, id)
  },

  // Records without an order number take the one that was asked for. `enableSameDayRules` is taken
  // out of the record because it belongs to the fee rules, where it is passed on as already known.
  list: async ({ orderId: asked = '' }) =>
    (await queryScenicRefundRecords(asked)).map(({ orderId = asked, refundId = '', enableSameDayRules, ...refund }) => ({
      orderId,
      refundId,
      head: [
        { label: '退款发起方：', text: refund.sourceName },
        { label: '订单编号：', text: orderId, copies: true },
      ],
      money: moneyOf({ ...refund, orderId }, { enableSameDayRules }),
      facts: [
        { label: '退款原因：', text: refund.reason },
        ...(refund.imageUrls?.length ? [{ label: '退款凭证：', pictures: refund.imageUrls }] : []),
        { label: '退款状态：', text: refund.statusText, isLoud: true },
        ...(refund.status === RefundRecordStatus.reject ? [{ label: '拒绝退款原因：', text: refund.refuseReason }] : []),
        { label: '退款类型：', text: refund.__refundReqType ?? '-' },
        { label: '退款日期：', text: refund.refundApplyTime },
      ],
    })),
  // The record's fields go into the query, among them the `orderId` and `refundId` that `progress`
  // reads by.
  openProgress: (refund) => openPage('/sub/ticket/pages/refund-detail/index', { ...refund }),
  progressText: '查看退款详情',

  // Describes one refund for its page. For a refused one it also starts `keepTicket`, without
  // waiting for it; a rejection there is swallowed, so the page appears regardless.
  async progress({ orderId = '', refundId = '' }) {
    const { refundStatusText, productVO = {}, refundApply, refundFeeRuleDTOS, ...info } = await queryScenicRefundInfo({ orderId, refundId })
    // Either list may be missing, and an empty one then gives a page without visitors or steps.
    const { orderRefundApplyItemList: people = [], orderRefundDealHistoryList: steps = [] } = info
    const isRefused = refundApply?.status === RefundRecordStatus.reject
    // The tickets hold good again, and the phone has forgotten their codes.
    if (isRefused) keepTicket(orderId).catch(() => undefined)
    // `refundApply` may be missing: the page then has no money block, no quantity and no reason
    // for a refusal, and the date row stays without text.
    return {
      state: { text: refundStatusText, isFailed: isRefused, isOpen: refundApply?.status === RefundRecordStatus.apply },
      goods: { picture: productVO.productCoverUrl, name: productVO.name },
      people: needsTourists(productVO)
        ? {
            title: '退款游客信息',
            // A function of the mask, so that names and document numbers can be shown or hidden
            // without asking the service again. Visitors are numbered from 1.
            lines: (isMasked) =>
              people.map(({ name = '', cardType, cardNo = '' }, at) => [
                { label: `游客${at + 1}`, text: isMasked ? maskName(name) : name },
                { label: certificateTypeLabels[cardType ?? 0] ?? '证件号', text: isMasked ? maskMiddle(cardNo) : cardNo },
              ]),
          }
        : undefined,
      head: [
        ...(isRefused ? [{ label: '拒绝退款原因：', text: refundApply.refuseReason }] : []),
        { label: '订单编号：', text: orderId, copies: true },
      ],
      money: refundApply && moneyOf({ ...refundApply, orderId }, { refundFeeRuleDTOS }),
      facts: [
        ...(refundApply?.customizedRefundFlag === 0 ? [{ label: '退款数量：', text: refundApply.quantity }] : []),
        { label: '退款日期：', text: refundApply?.refundApplyTime },
      ],
      // What the system has to say belongs to refunds that nobody asked for.
      steps: steps.map(({ title, content, status, sysContent, operateTime: time }) => ({
        title,
        lines: [content, status === 0 && refundApply?.source !== 0 ? sysContent : undefined],
        time,
      })),
    }
  },
}
