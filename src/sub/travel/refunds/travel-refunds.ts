/*
 * Fits travel orders and their refunds to the shared refund desk: asking for a refund, listing
 * those of an order and showing how far one has come. Opening loads the order and builds a case
 * from it, which carries the texts, the sum, the sending and the search for a refund that was just
 * made. The list and the progress view turn service records into labelled rows. Amounts come in
 * yuan and pass through one helper, which gives fen and files them as returned or applied.
 */
import { openPage } from '@/platform/pages'
import type { RefundCase, RefundDesk, RefundMoney } from '@/components/orders/refunds/refund-desk'
import { queryTravelOrder, type TravelOrderDetail } from '@/core/apis/travel/orders'
import {
  applyTravelRefund,
  queryTravelRefundDetail,
  queryTravelRefundRecords,
  type TravelRefundRecord,
} from '@/core/apis/travel/refunds'
import { platformUpload } from '@/core/apis/uploads'
import { RefundReasonCode, refundReasonOptions } from '@/core/enums/scenic-refund'
import { labelOf } from '@/core/enums/tables'
import {
  notReturned,
  returned,
  refundApplyPlatformOptions,
  refusedRefundStep,
  travelRefundProgressTexts,
  travelRefundRecordStatusOptions,
  travelRefundStatusOptions,
} from '@/core/enums/travel-refund'
import { isToldRefusal } from '@/core/orders/order-placer'
import { yuanToFen } from '@/core/utils/format'
import { isCharter, rideTime } from '@/core/utils/ride'
import { travelImage } from '../images'
import { seatsText } from '../products/texts'

/**
 * The user's own words count only for the reason Other; the rest take their label from the table,
 * and a missing text becomes an empty string.
 */
const travelRefundReasonText = ({ refundReasonType: type, refundReason }: TravelRefundRecord) =>
  (type === RefundReasonCode.Other ? refundReason : labelOf(refundReasonOptions, type)) ?? ''

/** What isn't given back was only asked for. */
function moneyOf(yuan?: number, isReturned = true): RefundMoney {
  // An unknown amount stays undefined instead of turning into a zero that would read as a real
  // sum.
  const sum = yuan === undefined ? undefined : yuanToFen(yuan)
  return { sums: isReturned ? { returned: sum } : { applied: sum }, returnedLabel: '退款金额' }
}

/** A car goes back as a whole, for all that was paid. */
function caseOf(order: TravelOrderDetail): RefundCase {
  // The default for totalAmount only satisfies the type: open builds no case for an order without
  // a total.
  const { orderNo = '', shopName: shop, product, orderNum, totalAmount = 0, travelTimeStart, origin, dest } = order
  const isOfCharter = isCharter(order)
  // Tells a refund of this form from those before it.
  const earlier = queryTravelRefundRecords(orderNo)
  // Nobody may be awaiting this promise when it fails, which would raise an unhandled rejection.
  // find awaits the original promise, so the error still reaches it there.
  earlier.catch(() => undefined)
  return {
    orderId: orderNo,
    goods: { icon: travelImage('icon-store'), shop, name: isOfCharter ? `包车｜${product.name ?? ''}` : `接送｜${seatsText(product)}`, hint: isOfCharter ? `×${orderNum ?? 1}` : '' },
    facts: [
      { label: '用车时间：', text: rideTime(travelTimeStart) },
      { label: '出发地：', text: origin },
      { label: '目的地：', text: dest },
    ],
    // Shows the total in fen, while send passes the same total in yuan; both must go on using the
    // same amount.
    reckon: () => moneyOf(totalAmount),
    reasons: {
      groups: [{ options: refundReasonOptions }],
      typed: RefundReasonCode.Other,
      missing: '请选择退款原因',
      missingWords: '请输入退款原因',
    },
    upload: platformUpload(),
    // Words typed before the user switched to a listed reason aren't sent: anything but Other gets
    // an empty refundReason.
    send: ({ reason, words, pictures: refundUrls }) =>
      applyTravelRefund({
        orderNo,
        refundAmount: totalAmount,
        refundReason: reason === RefundReasonCode.Other ? words : '',
        refundReasonType: Number(reason),
        refundUrls,
      }),
    isRefusal: isToldRefusal,
    // Compares a fresh list with the ids read when the case was built. If 7 was known and the list
    // now holds 7 and 8, the result is 8; if nothing was added it is undefined. Should the first
    // reading have failed, this throws too, since old and new couldn't be told apart.
    async find() {
      const known = (await earlier).map(({ refundOrderId }) => refundOrderId)
      return (await queryTravelRefundRecords(orderNo)).find(({ refundOrderId }) => !known.includes(refundOrderId))?.refundOrderId
    },
    done: { text: '已提交申请，请等待商家审核', isRead: true },
  }
}

/** Chartered cars and transfers that aren't needed after all. */
export const travelRefunds: RefundDesk = {
  async open({ orderNo = '' }) {
    const order = await queryTravelOrder(orderNo)
    // Else nobody can say what comes back.
    return order.totalAmount === undefined ? undefined : caseOf(order)
  },

  // Any status other than notReturned files the amount under returned, so a refund still on its
  // way is included. The row for pictures is left out when there are none, while the other rows
  // stay even without a text.
  list: async ({ orderNo = '' }) =>
    (await queryTravelRefundRecords(orderNo)).map((refund) => ({
      orderId: orderNo,
      refundId: refund.refundOrderId,
      head: [
        { label: '退款发起方：', text: labelOf(refundApplyPlatformOptions, refund.applyPlatform) },
        { label: '订单编号：', text: refund.orderNo, copies: true },
      ],
      money: moneyOf(refund.refundAmount, refund.refundStatus !== notReturned),
      facts: [
        { label: '退款原因：', text: travelRefundReasonText(refund) },
        ...(refund.refundUrls?.length ? [{ label: '退款凭证：', pictures: refund.refundUrls }] : []),
        { label: '退款状态：', text: labelOf(travelRefundStatusOptions, refund.refundStatus) },
        { label: '退款日期：', text: refund.refundApplyTime },
      ],
    })),
  progressText: '查看退款详情',
  openProgress: ({ refundId: id }) => openPage('/sub/travel/pages/order/refund-detail', { id }),

  // Whether the refund failed is read from its steps, not from its status: a single refused step
  // is enough. A failed refund is no longer open and its amount moves to applied; otherwise it
  // stays open until the status is returned. Without a list of steps isFailed is undefined, which
  // counts as not failed.
  async progress({ id = '' }) {
    const refund = await queryTravelRefundDetail(id)
    const reason = travelRefundReasonText(refund)
    const isFailed = refund.refundRecord?.some(({ refundRecordStatus }) => refundRecordStatus === refusedRefundStep)
    return {
      state: { text: labelOf(travelRefundStatusOptions, refund.refundStatus), isFailed, isOpen: !isFailed && refund.refundStatus !== returned },
      head: [{ label: '订单编号：', text: refund.orderNo, copies: true }],
      money: moneyOf(refund.refundAmount, !isFailed),
      facts: [
        { label: '退款数量：', text: refund.orderNum },
        { label: '退款日期：', text: rideTime(refund.refundApplyTime) },
      ],
      steps: (refund.refundRecord ?? []).map(({ refundRecordStatus: status, createTime: time }) => ({
        title: labelOf(travelRefundRecordStatusOptions, status),
        lines: travelRefundProgressTexts(status, reason),
        time,
      })),
    }
  },
}
