/*
 * Puts the order of a package into the words and rows that are shown of it. `itemRows` does most
 * of the work: it sorts the status by the lists above it, decides what the appointment row says
 * and does, then lays out the possible rows in order and drops those that don't apply. The other
 * exports each word a single fact, such as the coupon or the fate of the money, and work without
 * it.
 */
import dayjs from 'dayjs'
import type { HotOrderDetail, HotOrderItemInfo } from '@/core/apis/hotel/orders'
import { AppointmentMethod, HotelOrderType } from '@/core/enums/hotel'
import { HotOrderRefundStatus, HotOrderStatus as Status, hotelOrderStatusText } from '@/core/enums/hotel-order'
import { byCode } from '@/core/enums/tables'
import { formatYmd } from '@/core/utils/date'
import { formatSum } from '@/core/utils/format'

/** What the order of a package says. */
export const payChannelText = byCode({ 1: '微信', 2: '支付宝', 3: '银联', 4: '银行网银', 5: '云闪付' })
const appointmentMethodText = byCode({ 1: '电话预约', 2: '免预约', 3: '到店预约', 4: '在线预约' })
const appointmentStatusText = byCode({ 0: '用户未预约', 1: '待商家确认预约信息', 2: '预约成功', 3: '商家已拒绝' })

/**
 * Codes 2 and 3 of `appointmentStatusText`; the two have to change together.
 */
const [agreed, refused] = [2, 3]

/** Name and value of the one coupon that older orders tell. */
export function orderCouponText({ couponType, couponAmount, couponMax }: NonNullable<HotOrderDetail['orderCouponDetail']> = {}) {
  // An amount of 0 passes and is worded; only a missing amount or a missing or zero type ends
  // here.
  if (!couponType || couponAmount === undefined) return undefined
  // Made on each call because the values hold the amounts: type 3 with a `couponMax` of 100 and an
  // amount of 20 reads 满100-20.
  const kinds = byCode({
    1: { name: '无门槛', value: `${couponAmount}元` },
    2: { name: '优惠券', value: `${couponAmount}折` },
    3: { name: '优惠券', value: `满${couponMax ?? 0}-${couponAmount}` },
  })
  return kinds[couponType] ?? { name: '优惠券', value: '没有使用优惠券' }
}

/** Whether the money of a stay that the house couldn't give has gone back. */
export function failedMoneyText({ paymentType, refundOrderDetail: { status } = {} }: HotOrderDetail): string {
  // Nothing was paid, so there is nothing to tell. A paid order without refund details has no
  // status and ends at the last text, which sends the guest to customer service.
  if (!paymentType) return ''
  if (status === HotOrderRefundStatus.refundSuccess) return '支付的金额已原路退回'
  return status === HotOrderRefundStatus.refunding ? '支付的金额正在原路退回' : '支付的金额是否已退回，请联系客服确认'
}

export interface ItemRow {
  label: string
  text: string
  /** What a tap does. */
  leadsTo?: 'appointment' | 'phone'
}

const time = (text: string) => dayjs(text).format('YYYY-MM-DD HH:mm:ss')
/**
 * States in which no appointment can be made any more or yet: the row with its status goes, and
 * its method no longer leads to the booking.
 */
const inactive: (number | undefined)[] = [Status.waitingPay, Status.cancel, Status.closed, Status.refund, Status.expired]
/** The guest has been there: nothing is left to arrange. */
const used: (number | undefined)[] = [Status.waitingEvaluate, Status.hasEvaluted, Status.complete]
/**
 * Shorter than `inactive` on purpose of the refusal row: a closed, refunded or expired order still
 * tells why the house refused.
 */
const unpaid: (number | undefined)[] = [Status.waitingPay, Status.cancel]

/** One package of an order. Of an order that goes back only the facts that still matter are left. */
export function itemRows(item: HotOrderItemInfo, isRefund = false): ItemRow[] {
  const { orderNo = '', sellerName = '', itemName = '', orderStatus, actualPaymentPrice: paid, orderRefundInfo = {}, orderVerificationCode = {} } = item
  // Without appointment details both are 0: the method has no text for that, and the status counts
  // as not yet appointed.
  const { appointFlag = 0, appointStatus = 0, ...appointment } = item.hotOrderAppintInfoDTO ?? {}
  const isOnline = appointFlag === AppointmentMethod.online
  const isActive = !inactive.includes(orderStatus)
  const { appointStartTime: start, appointEndTime: end, appintRemark: remark } = appointment
  // Leads to the online booking while the order is active and unused and the house hasn't agreed,
  // so a refused guest can try again. An appointment by phone keeps its tap in any state.
  const method: ItemRow =
    isActive && !used.includes(orderStatus) && isOnline && appointStatus !== agreed
      ? { label: '预约方式', text: '点击此处前往在线预约', leadsTo: 'appointment' }
      : { label: '预约方式', text: appointmentMethodText[appointFlag] ?? '', leadsTo: appointFlag === AppointmentMethod.phone ? 'phone' : undefined }
  // The order here is the order on the page. A price of 0 is shown, since only undefined or a
  // canceled order hides it.
  const rows: (ItemRow | false | undefined | '')[] = [
    { label: '订单号', text: orderNo },
    { label: '商家名称', text: sellerName },
    { label: '商品名称', text: itemName },
    { label: '订单状态', text: hotelOrderStatusText(HotelOrderType.HOT, orderStatus, orderRefundInfo.status) },
    paid !== undefined && orderStatus !== Status.cancel && { label: orderStatus === Status.waitingPay ? '应付金额' : '实付金额', text: formatSum(paid) },
    !isRefund && method,
    !isRefund && isActive && isOnline && { label: '预约状态', text: appointmentStatusText[appointStatus] ?? '' },
    !isRefund && !unpaid.includes(orderStatus) && isOnline && appointStatus === refused && { label: '拒绝原因', text: appointment.appointRefuseReason ?? '' },
    start && { label: '预约入住时间', text: `${formatYmd(start)}至${formatYmd(end)}` },
    !isRefund && orderVerificationCode.verifyTime && { label: '核销时间', text: time(orderVerificationCode.verifyTime) },
    orderStatus === Status.refund && orderRefundInfo.applyTime && { label: '退款时间', text: time(orderRefundInfo.applyTime) },
    remark && appointStatus !== refused && { label: '备注', text: remark },
  ]
  // A condition that fails leaves false, undefined or '' in the list; each becomes an empty array
  // here and vanishes.
  return rows.flatMap((row) => row || [])
}
