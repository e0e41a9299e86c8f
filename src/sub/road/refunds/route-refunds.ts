/*
 * Builds two refund desks for route orders: what can go back, what it is worth, how it is asked
 * for and how far it is. Both `open` methods read the order through `readOrder` and return a case
 * whose callbacks keep that order, so later changes to its prices or travellers need a new case.
 * `oldRouteRefunds` spreads `routeRefunds` and replaces `open` and `progress`; the list is shared.
 * The codes in `over` decide throughout whether a refund failed.
 */
import { openPage } from '@/platform/pages'
import type { RefundCase, RefundDesk, RefundMoney, RefundProgress } from '@/components/orders/refunds/refund-desk'
import { refundOfPeople } from '@/components/orders/refunds/refund-of-people'
import {
  applyRouteRefund,
  applyRouteRefundOld,
  getRouteOrderDetail,
  getRouteRefundInfo,
  queryRefundApplyByOrderId,
  queryRefundApplyHistory,
  roadUploadUrl,
  type RefundDealStep,
  type RouteOrderDetail,
} from '@/core/apis/road/orders'
import { mediaUpload } from '@/core/apis/uploads'
import { MediaType } from '@/core/enums/media'
import {
  CustomizedRefundFlag,
  OrderVersionFlag,
  RefundReason as Reason,
  refundReasonLabels,
  refundStatusColors,
  RouteOrderStatus,
} from '@/core/enums/route-order'
import { formatSum } from '@/core/utils/format'
import { maskMiddle } from '@/core/utils/mask'
import { sum } from '@/core/utils/records'
import { routeImage } from '../images'
import { ticketLines } from '../ticket-lines'

const icon = routeImage('order/shop-icon')

const reasonsOf = (title: string, codes: Reason[]) => ({ title, options: codes.map((value) => ({ value, label: refundReasonLabels[value] ?? '' })) })
const reasons = {
  groups: [
    reasonsOf('个人原因', [
      Reason.badWeather,
      Reason.changeTicketUnhandy,
      Reason.certificateNotCarried,
      Reason.needPurchaseAdvance,
      Reason.moreFavorablePrice,
      Reason.planChange,
    ]),
    reasonsOf('商家原因', [Reason.venueClosed, Reason.noTicketReceived, Reason.canNotCheckTicket, Reason.tooManyTourists]),
  ],
  missing: '请选择退款原因',
}

/** States in which a refund came to nothing. */
const over: (number | undefined)[] = [4, 5, 8]
/** And in which it waits for the seller or the bank. */
const open: (number | undefined)[] = [1, 2]

/**
 * Every state outside `over` stays, an absent one included, so a refund that has gone through is
 * found as well.
 */
const refundsUnderWay = async (orderId: string) => (await queryRefundApplyByOrderId(orderId)).filter(({ newStatus }) => !over.includes(newStatus))

/**
 * Gives undefined unless the order's paid price is known and, where travellers can go back singly,
 * that of each item too. A price of 0 is known.
 */
const readOrder = async (orderId = '') => {
  const order = await getRouteOrderDetail(orderId)
  const parts = order.isPartialRefund ? (order.orderItemList ?? []) : []
  // Else nobody can say what comes back.
  return [order, ...parts].every(({ paidPrice }) => paidPrice !== undefined) ? order : undefined
}

/** The places of some travellers go back, or those of all. */
function caseOf(order: RouteOrderDetail): RefundCase {
  // The default for `paidPrice` only satisfies the type: `readOrder` has let no order through
  // without one.
  const { orderId, isPartialRefund, paidPrice = 0, orderItemList = [] } = order
  // Only places still waiting to be used can go back; the others are neither offered nor reckoned.
  const travellers = orderItemList.filter(({ status }) => status === RouteOrderStatus.waitUse)
  // For an order that goes back as a whole the ticked items are ignored and all waiting travellers
  // are meant.
  const chosenOf = (items: string[]) => travellers.filter(({ orderItemId }) => !isPartialRefund || items.includes(orderItemId))
  return {
    orderId,
    goods: { icon, shop: order.belongSubMerchantName, picture: order.orderProductAttribute?.productCoverUrl, name: order.productName },
    facts: [
      ...ticketLines(order).map(({ kind, price, count }) => ({ label: `${formatSum(price)}（${kind}）`, text: `x${count}` })),
      { label: '订单实付金额：', text: formatSum(paidPrice) },
    ],
    people: isPartialRefund
      ? {
          title: '请选择需要退款的游客',
          list: travellers.map(({ orderItemId: id, name, cardNo }) => ({ id, name, hint: maskMiddle(cardNo) })),
          none: '没有可以退款的游客',
          missing: '至少勾选一个游客',
        }
      : undefined,
    note: '该订单根据购票规则，只支持整单退款！',
    // With single refunds, ticking places paid with 10,000 and 6,000 shows 16,000, and ticking
    // none shows 0. Otherwise it is what was paid for the whole order.
    reckon: (items) => ({
      sums: { returned: isPartialRefund ? sum(chosenOf(items).map((traveller) => traveller.paidPrice ?? 0)) : paidPrice },
      returnedLabel: '退款金额',
    }),
    reasons,
    // The ids go as one string with commas between them, the reason as its code in text form.
    send: ({ items, reason }) => applyRouteRefund({ orderId, orderItemIdStr: items.join(), reasonType: String(reason) }),
    // Looks for the refund that covers the chosen travellers. The refunds of the order are read
    // anew each time; the callback reads whom a given refund names, which the rows themselves
    // aren't asked for.
    find: async ({ items }) =>
      refundOfPeople(await refundsUnderWay(orderId), chosenOf(items), async (refundId) => (await getRouteRefundInfo({ orderId, refundId })).orderRefundApplyItemList),
    done: { text: '保存退款信息，生成“退款中”状态的退单。可在【退款/售后】查看' },
  }
}

const stepsOf = (steps: readonly RefundDealStep[] = []): RefundProgress['steps'] =>
  steps.map(({ title, content, operateTime: time }) => ({ title, lines: [content], time }))

/**
 * An absent status counts as 0, which is neither failed nor open. Called without anything it still
 * gives a state, only without text.
 */
const stateOf = ({ newStatus = 0, newStatusName: text }: { newStatus?: number; newStatusName?: string } = {}) => ({
  text,
  dot: refundStatusColors[newStatus],
  isFailed: over.includes(newStatus),
  isOpen: open.includes(newStatus),
})

/** What was refused was only asked for. */
const moneyOf = ({ newStatus, refundMoney: sum }: { newStatus?: number; refundMoney?: number }): RefundMoney => ({
  sums: over.includes(newStatus) ? { applied: sum } : { returned: sum },
  returnedLabel: '退款金额',
})

/** Places on tours that go back, traveller by traveller. */
export const routeRefunds: RefundDesk = {
  // Undefined, not an empty case, when the sum can't be told.
  open: async ({ orderId }) => {
    const order = await readOrder(orderId)
    return order && caseOf(order)
  },

  // The rows take `orderId` from the request, so that each can be handed on to `openProgress` with
  // both ids.
  list: async ({ orderId = '' }) =>
    (await queryRefundApplyByOrderId(orderId)).map(({ refundId, ...refund }) => ({
      orderId,
      refundId,
      head: [
        { label: '退款发起方：', text: refund.sourceName },
        { label: '订单编号：', text: orderId, copies: true },
      ],
      money: moneyOf(refund),
      facts: [
        { label: '申请退款原因：', text: refund.reason },
        { label: '退款状态：', ...stateOf(refund) },
        { label: '创建时间：', text: refund.refundApplyTime },
      ],
    })),
  openProgress: (refund) => openPage('/sub/road/pages/refund-progress/index', { ...refund }),

  async progress({ orderId = '', refundId = '' }) {
    // The empty default lets the page stand without an application: the quantity then shows as 0
    // and the state has no text.
    const { productVO, refundApply = {}, ...info } = await getRouteRefundInfo({ orderId, refundId })
    const { orderRefundApplyItemList: travellers = [], orderRefundDealHistoryList } = info
    /** One that was agreed on, or of a former order, names nobody. */
    const isReduced = refundApply.customizedRefundFlag === CustomizedRefundFlag.yes || refundApply.oldFlag === OrderVersionFlag.old
    return {
      state: stateOf(refundApply),
      goods: { icon, shop: productVO?.subMchName, picture: productVO?.productCoverUrl, name: productVO?.name },
      people: isReduced
        ? undefined
        : {
            title: '退款游客信息',
            // A function, so that the page can ask again with or without masking; the numbers
            // count from 1, so the first traveller is "游客1：".
            lines: (isMasked) =>
              travellers.map(({ name, cardNo }, at) => [
                { label: `游客${at + 1}：`, text: name },
                { label: '证件号：', text: isMasked ? maskMiddle(cardNo) : cardNo },
              ]),
          },
      head: [{ label: '订单编号：', text: orderId, copies: true }],
      money: moneyOf(refundApply),
      facts: [
        ...(isReduced ? [] : [{ label: '退款数量：', text: refundApply.quantity ?? 0 }]),
        { label: '创建时间：', text: refundApply.refundApplyTime },
      ],
      steps: stepsOf(orderRefundDealHistoryList),
    }
  },
}

/** Orders of the first version, which go back as a whole. */
export const oldRouteRefunds: RefundDesk = {
  ...routeRefunds,

  // Offers no travellers to choose from and no list of reasons: the user writes words and adds
  // pictures instead.
  async open({ orderId: id }) {
    const order = await readOrder(id)
    if (!order) return undefined
    const { orderId, paidPrice } = order
    return {
      orderId,
      // Takes no notice of items, since the whole price comes back.
      reckon: () => ({ sums: { returned: paidPrice }, returnedLabel: '退款价格' }),
      reasons: { groups: [], missing: '请填写退款说明' },
      upload: mediaUpload(roadUploadUrl, { bizType: 'GRF_B_FQ', fromPlatform: 2, classification: '1', title: '退款原因' }),
      hints: ['注意：若此订单已为您开具发票，退款申请成功的同时发票将失效。'],
      // Each picture goes out twice, as a bare address in `imageUrls` and with its media type in
      // `resList`.
      send: ({ words: reason, pictures: imageUrls }) =>
        applyRouteRefundOld({ orderId, reason, imageUrls, resList: imageUrls.map((url) => ({ type: MediaType.image, url })) }),
      // No people to compare here: the first refund outside `over` is taken, and without one the
      // result is undefined.
      find: async () => (await refundsUnderWay(orderId))[0]?.refundId,
      done: { text: '退款申请已提交', next: (refund) => openPage('/sub/road/pages/refund-detail/index', { ...refund }, { replace: true }) },
    }
  },

  /** What was sent with it, and how far it is. */
  async progress({ orderId = '', refundId = '' }) {
    // Neither request needs the other's answer, so they run together, and if one fails the whole
    // does. The application is read with the order, the steps by `refundId`.
    const [{ refundApply }, steps] = await Promise.all([getRouteOrderDetail(orderId), queryRefundApplyHistory(refundId)])
    const pictures = refundApply?.imageUrls
    return {
      head: [{ label: '退款日期', text: refundApply?.refundApplyTime }],
      facts: [{ label: '退款凭证', text: pictures?.length ? '' : '无', pictures }],
      steps: stepsOf(steps),
    }
  },
}
