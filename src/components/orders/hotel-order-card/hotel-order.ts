import dayjs from 'dayjs'
import { HotelOrderType } from '@/core/enums/hotel'
import { HotOrderRefundStatus, HotOrderStatus, ThirdMallOrderStatus } from '@/core/enums/hotel-order'
import { formatYmd, provinceTimeText } from '@/core/utils/date'
import { readRecord } from '@/core/utils/json'

/** An order of a hotel or a homestay as the lists tell it. */
export interface HotelOrderRow {
  orderNo?: string
  /** A `HotelOrderType`, which says how the codes below are to be read. */
  orderType?: number
  orderStatus?: number
  refundStatus?: number
  orderTime?: string | number
  useStartTime?: string
  useEndTime?: string
  /** Fen. */
  actualPaymentPrice?: number
  /** JSON text. */
  extendInfo?: unknown
  picUrl?: string
  itemName?: string
  hotelName?: string
  quantity?: number
}

/** The row in the words of the card. */
export function normalizeHotelOrderRow(row: HotelOrderRow) {
  const { orderTime, useStartTime, useEndTime, extendInfo } = row
  const [checkIn, checkOut] = [formatYmd(useStartTime), formatYmd(useEndTime)]
  return {
    ...row,
    orderTime: provinceTimeText(orderTime),
    checkIn,
    checkOut,
    nights: checkIn && checkOut ? dayjs(checkOut).diff(checkIn, 'day') : undefined,
    showRefundRecords: Boolean(readRecord<{ showRefundRecords: boolean }>(extendInfo).showRefundRecords),
  }
}

const { HOT } = HotelOrderType
const hot = HotOrderStatus
const third = ThirdMallOrderStatus

/** In the order of the buttons: the states that offer them, of packages and of all other hotels. */
const offers = {
  cancel: [[hot.waitingPay], [third.waitingPay]],
  pay: [[hot.waitingPay], [third.waitingPay]],
  delete: [[hot.cancel, hot.closed, hot.complete, hot.waitingEvaluate], []],
  showCode: [[hot.waitingUse], []],
  refundRecords: [[], []],
  refund: [[], [third.waitingConfirm, third.waitingCheckIn, third.bookFail]],
  evaluate: [[hot.waitingEvaluate], [third.hasCheckIn]],
  intervene: [[], []],
} satisfies Record<string, [hot: number[], third: number[]]>

export type HotelOrderOffer = keyof typeof offers

interface HotelOrderState {
  orderType?: number
  orderStatus?: number
  refundStatus?: number
  showRefundRecords?: boolean
}

/** What can be done with the order now. */
export function hotelOrderOffers({ orderType, orderStatus = NaN, refundStatus, showRefundRecords }: HotelOrderState): HotelOrderOffer[] {
  const isHot = orderType === HOT
  const isRefused = orderStatus === hot.refund && refundStatus === HotOrderRefundStatus.sellerRefuse
  const others: Partial<Record<HotelOrderOffer, boolean>> = { refundRecords: !isHot && Boolean(showRefundRecords), intervene: isHot && isRefused }
  return (Object.keys(offers) as HotelOrderOffer[]).filter(
    (action) => others[action] ?? (offers[action][isHot ? 0 : 1] as number[]).includes(orderStatus),
  )
}
