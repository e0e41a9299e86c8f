/*
 * Serves the refund pages of booked rooms: `open` prepares the form and the functions that send
 * it, `list` and `progress` read the refunds an order already has. `open` loads the order once,
 * and `reckon`, `send` and the hints keep to that state of it, while `find` asks the service
 * again. `PMS_DINGDANLL` orders take their own path through `open`, with fixed reasons, a possible
 * penalty and another amount. `list` and `progress` don't depend on `open`; both start from the
 * records of the order and turn them into labelled rows.
 */
import type { RefundDesk, RefundProgress, RefundRecord } from '@/components/orders/refunds/refund-desk'
import {
  applyThirdOrderRefund,
  getThirdRefundDealHistory,
  getThirdRefundRecords,
  queryThirdOrderDetail,
  type ThirdMallOrderDetail,
  type ThirdRefundRecord,
} from '@/core/apis/hotel/orders'
import type { PmsCancelRules } from '@/core/apis/hotel/pms'
import { HotelOrderType } from '@/core/enums/hotel'
import { ThirdMallOrderStatus } from '@/core/enums/hotel-order'
import { DeductionScope } from '@/core/enums/hotel-room'
import { isToldRefusal } from '@/core/orders/order-placer'
import { isSameId } from '@/core/utils/ids'
import { readRecord } from '@/core/utils/json'
import { cancelTerms } from './cancel-terms'
import { amountRows, initiatorText, isRefundFailed, orderNumberLabel, progressSteps, recordStatusText } from './refund-texts'

/**
 * The position is the value, and `send` looks the label up by it, so the order of the labels
 * matters.
 */
const reasons = ['选错日期/不想去了', '商家无法接待', '线下价格更优惠', '线下支付给商家', '其他'].map((label, value) => ({ label, value }))
/**
 * Index 4, '其他'. It has to stay the last label, because `open` hands this index on as `typed`.
 */
const other = reasons.length - 1

/**
 * States of an order by which `find` takes a refund as begun. Undefined is allowed in the type for
 * an order that isn't found.
 */
const returning: (number | undefined)[] = [ThirdMallOrderStatus.waitingRefund, ThirdMallOrderStatus.canceling, ThirdMallOrderStatus.calceled]

/**
 * Any scope but the first night, a missing one too, is worded as the whole room fee, and a missing
 * ratio as 0%. First night with a ratio of 20 reads 扣除首日房费的20%.
 */
function chargeNote({ attribute }: ThirdMallOrderDetail): string {
  const { deductionScope, penaltyRatio } = readRecord<PmsCancelRules>(attribute?.refundPolicy)
  const scope = deductionScope === DeductionScope.FirstNightRoomFee ? '首日房费' : '全部房费'
  return `按下单时的取消政策，现在取消将扣除${scope}的${penaltyRatio ?? 0}%作为违约金。`
}

function recordOf(type: number, refund: ThirdRefundRecord): RefundRecord {
  const { orderId, refundId } = refund
  return {
    orderId,
    refundId,
    head: [{ label: '退款发起方', text: initiatorText(type, refund) }, { label: orderNumberLabel(type), text: orderId }, ...amountRows(type, refund)],
    facts: [
      { label: '退款原因', text: refund.reason },
      { label: '退款状态', text: recordStatusText(type, refund), isLoud: true },
      { label: '创建时间', text: refund.createTime },
    ],
  }
}

/**
 * Only the steps are fetched, the rest comes from the record at hand; if that request fails, the
 * whole progress fails with it.
 */
async function progressOf(type: number, refund: ThirdRefundRecord): Promise<RefundProgress> {
  const steps = await getThirdRefundDealHistory(refund.refundId)
  return {
    state: { text: recordStatusText(type, refund), isFailed: isRefundFailed(refund) },
    head: [{ label: '酒店名称', text: refund.hotelName }, { label: orderNumberLabel(type), text: refund.orderId }, ...amountRows(type, refund)],
    facts: [{ label: '创建时间', text: refund.createTime }],
    steps: progressSteps(type, refund, steps),
  }
}

/** Booked rooms that go back, as a whole. Houses that sell their own want one of the reasons, and may keep a share. */
export const hotelRefunds: RefundDesk = {
  async open({ orderNo = '', type }) {
    const order = await queryThirdOrderDetail(orderNo)
    // A missing type becomes NaN here and so counts as not own.
    const isOwn = Number(type) === HotelOrderType.PMS_DINGDANLL
    const returned = isOwn ? order?.shouldRefundAmount : order?.paidAmount
    // What comes back is left out where nobody can say it; the service reckons it anyway.
    if (!order?.orderId) return undefined
    // Without a check result the empty record leads to a penalty of 0 and no charge.
    const { orderId, orderStatus, refundPolicyCheckResultVO: check = {} } = order
    // `reckon` shows this only when `isCharged`, but `send` passes it on in either case.
    const penalty = check.penaltyAmount ?? 0
    const isCharged = isOwn && check.refundPolicyType === 'penalty_refund'
    return {
      orderId,
      goods: { shop: order.hotelName, name: order.roomName },
      reckon: () => ({ sums: { fee: isCharged ? penalty : undefined, returned }, feeLabel: '取消订单违约金', returnedLabel: isOwn ? '申请退款金额' : '退款金额', isExpected: !isOwn }),
      reasons: isOwn
        ? { groups: [{ options: reasons }], typed: other, missing: '退款原因不能为空' }
        : { groups: [], missing: '请输入退款说明', hint: '退款说明' },
      hints: [
        ...(isCharged ? [chargeNote(order)] : []),
        ...(!isOwn && order.cancelTime ? [`取消规则：${cancelTerms(order.cancelTime).text}`] : []),
        ...(isOwn ? [] : ['预计退款，以审核为准']),
        '退款方式：原支付返还。在线支付仅支持原路返回；微信支付返还到微信零钱',
        '到账时间：无需审核时，退款发起后的1-3个工作日到账；需要审核时，平台审核后的1-3个工作日到账。',
      ],
      send({ reason, words }) {
        // Typed words win over the chosen reason. With no words, reason 1 sends 商家无法接待, and an
        // index outside the list sends an empty text.
        const text = words || (reasons[Number(reason)]?.label ?? '')
        // `orderStatus` is the one read when the form was opened, not the one of this moment.
        return applyThirdOrderRefund({ orderId, reason: text, orderStatus, penaltyAmount: String(penalty) })
      },
      isRefusal: isToldRefusal,
      // Reads the order anew and answers with its number only if its status is now one of
      // `returning`.
      find: async () => (returning.includes((await queryThirdOrderDetail(orderId))?.orderStatus) ? orderId : undefined),
      done: { text: '退款申请已提交，等待系统审核中...' },
    }
  },

  list: async ({ orderNo = '', orderType }) => (await getThirdRefundRecords(orderNo)).map((refund) => recordOf(Number(orderType), refund)),

  async progress({ orderNo = '', orderType, refundId }) {
    // Looked up among all refunds of the order; an id that isn't there gives undefined, and no
    // history is asked for.
    const refund = (await getThirdRefundRecords(orderNo)).find((one) => isSameId(one.refundId, refundId))
    return refund && progressOf(Number(orderType), refund)
  },
}
