/*
 * Turns the status codes of hotel orders into a text, a look and an unpaid flag. Hot-sale packages
 * and third-party hotels number their states differently, so the functions look at the order type
 * first and then choose the matching table or list. For hot-sale orders in refund, the refund
 * status is consulted as well.
 */
import { HotelOrderType } from './hotel'
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Of hot-sale packages. */
export const HotOrderStatus = makeEnum({
  waitingPay: 1,
  cancel: 2,
  waitingConfirm: 3,
  closed: 4,
  waitingUse: 5,
  waitingEvaluate: 6,
  hasEvaluted: 7,
  complete: 8,
  refund: 9,
  expired: 10,
  waitingHotelConfirm: 11,
})
export type HotOrderStatus = EnumValue<typeof HotOrderStatus>

/** How far the refund of a hot-sale package is. */
export const HotOrderRefundStatus = makeEnum({
  waitingSellerConfirm: 1,
  waitingPlatformConfirm: 2,
  sellerRefuse: 3,
  platformRefuse: 4,
  refunding: 5,
  refundSuccess: 6,
})
export type HotOrderRefundStatus = EnumValue<typeof HotOrderRefundStatus>

/** Of hotels that are booked through suppliers or the PMS vendor. */
export const ThirdMallOrderStatus = makeEnum({
  waitingPay: 10,
  paying: 11,
  closed: 12,
  payFail: 13,
  waitingConfirm: 20,
  waitingCheckIn: 21,
  bookFail: 22,
  hasCheckIn: 23,
  complete: 24,
  invalid: 25,
  waitingRefund: 27,
  canceling: 30,
  calceled: 31,
})
export type ThirdMallOrderStatus = EnumValue<typeof ThirdMallOrderStatus>

/**
 * 2 and 4 share one caption, so the text can't tell them apart; compare codes instead.
 */
const hotLabels = byCode({
  [HotOrderStatus.waitingPay]: '待付款',
  [HotOrderStatus.cancel]: '已取消',
  [HotOrderStatus.waitingConfirm]: '待确认',
  [HotOrderStatus.closed]: '已取消',
  [HotOrderStatus.waitingUse]: '待核销',
  [HotOrderStatus.waitingEvaluate]: '待评价',
  [HotOrderStatus.hasEvaluted]: '用户已评价、商家未回复评价',
  [HotOrderStatus.complete]: '已完成',
  [HotOrderStatus.refund]: '售后中',
  [HotOrderStatus.expired]: '已失效',
  [HotOrderStatus.waitingHotelConfirm]: '待酒店确认',
})

const hotRefundLabels = byCode({
  [HotOrderRefundStatus.waitingSellerConfirm]: '待卖家确认',
  [HotOrderRefundStatus.waitingPlatformConfirm]: '待平台确认',
  [HotOrderRefundStatus.sellerRefuse]: '卖家拒绝退款',
  [HotOrderRefundStatus.platformRefuse]: '平台拒绝退款',
  [HotOrderRefundStatus.refunding]: '售后中',
  [HotOrderRefundStatus.refundSuccess]: '已退款',
})

const thirdMallLabels = byCode({
  [ThirdMallOrderStatus.waitingPay]: '待付款',
  [ThirdMallOrderStatus.paying]: '支付中',
  [ThirdMallOrderStatus.closed]: '已取消',
  [ThirdMallOrderStatus.payFail]: '支付失败',
  [ThirdMallOrderStatus.waitingConfirm]: '待确认',
  [ThirdMallOrderStatus.waitingCheckIn]: '待核销',
  [ThirdMallOrderStatus.bookFail]: '预订失败',
  [ThirdMallOrderStatus.hasCheckIn]: '待评价',
  [ThirdMallOrderStatus.complete]: '已完成',
  [ThirdMallOrderStatus.invalid]: '已失效',
  [ThirdMallOrderStatus.waitingRefund]: '待退款',
  [ThirdMallOrderStatus.canceling]: '售后中',
  [ThirdMallOrderStatus.calceled]: '已退款',
})
/**
 * The override must come after the spread, or the copied caption would win: code 21 reads 待使用 here
 * and 待核销 above.
 */
const pmsLabels = byCode({ ...thirdMallLabels, [ThirdMallOrderStatus.waitingCheckIn]: '待使用' })

type Code = number | string | undefined

/** The status of an order of a `HotelOrderType` in words. */
export function hotelOrderStatusText(orderType: Code, status: number = NaN, refundStatus: number = NaN): string {
  // Accepts the type as number or text: "10" becomes 10. A missing type becomes NaN, equals
  // nothing and ends in an empty text.
  const type = Number(orderType)
  const isRefund = status === HotOrderStatus.refund
  // The refund caption wins only while the status is 9: 9 with refund status 3 gives 卖家拒绝退款, 9
  // without a known refund status falls back to 售后中.
  if (type === HotelOrderType.HOT) return (isRefund && hotRefundLabels[refundStatus]) || (hotLabels[status] ?? '')
  if (type === HotelOrderType.TXFC) return thirdMallLabels[status] ?? ''
  return type === HotelOrderType.PMS_DINGDANLL ? (pmsLabels[status] ?? '') : ''
}

const greyHot: Code[] = [
  HotOrderStatus.cancel,
  HotOrderStatus.closed,
  HotOrderStatus.waitingEvaluate,
  HotOrderStatus.hasEvaluted,
  HotOrderStatus.expired,
]
const greyThirdMall: Code[] = [
  ThirdMallOrderStatus.closed,
  ThirdMallOrderStatus.hasCheckIn,
  ThirdMallOrderStatus.complete,
  ThirdMallOrderStatus.invalid,
  ThirdMallOrderStatus.calceled,
]
/**
 * Typed as `Code[]` so that `includes` accepts a missing status, which simply isn't found.
 */
const redHotRefund: Code[] = [HotOrderRefundStatus.sellerRefuse, HotOrderRefundStatus.platformRefuse]
const redThirdMall: Code[] = [ThirdMallOrderStatus.payFail, ThirdMallOrderStatus.bookFail]

/** How that status looks; the names are those of an order card's `tone`. */
export function hotelOrderStatusClass(orderType: Code, status?: number, refundStatus?: number): 'active' | 'over' | 'failed' {
  if (Number(orderType) === HotelOrderType.HOT) {
    const isRefund = status === HotOrderStatus.refund
    // A refusal counts only while the order itself is in refund; a refund status next to another
    // order status is ignored.
    if (isRefund && redHotRefund.includes(refundStatus)) return 'failed'
    const isRefunded = isRefund && refundStatus === HotOrderRefundStatus.refundSuccess
    return greyHot.includes(status) || isRefunded ? 'over' : 'active'
  }
  // Types other than hot-sale land here, so an unknown type is judged by the third-party codes,
  // though its text is empty.
  if (redThirdMall.includes(status)) return 'failed'
  return greyThirdMall.includes(status) ? 'over' : 'active'
}

/**
 * Unpaid is 1 for hot-sale orders and 10 for the rest, also when the type is missing. 11, payment
 * under way, doesn't count.
 */
export const isHotelOrderUnpaid = ({ orderType, orderStatus }: { orderType?: number; orderStatus?: number }) =>
  orderStatus === (orderType === HotelOrderType.HOT ? HotOrderStatus.waitingPay : ThirdMallOrderStatus.waitingPay)
