/*
 * Gives the order systems of hotels one shape, so that callers can cancel an order, ask whether it
 * is cancelled, or read its bill without knowing which system holds it. `hotelOrderKind` looks the
 * type up in `kinds`, and `hotelOrderUrl` builds the page address from the same entry. An unknown
 * or missing type gets the `HOT` entry, so that one must stay in the table.
 */
import { type PageName, pageUrl } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
import { cancelHotOrder, cancelThirdOrder, getHotOrderDetail, queryHotOrderForPay, queryThirdOrderDetail } from '@/core/apis/hotel/orders'
import { BusinessType } from '@/core/enums/business-type'
import { HotelOrderType, HotelPayOrderType } from '@/core/enums/hotel'
import { HotOrderStatus, ThirdMallOrderStatus } from '@/core/enums/hotel-order'

/** What an order says of its payment. */
export interface HotelBill {
  /**
   * Taken from the service's answer, not from the number that was asked with.
   */
  orderNo: string
  /** Fen. */
  amount: number
  orderTime?: string
}

/** What the three hotel systems do each in their own way. */
interface HotelOrderKind {
  /** A `HotelPayOrderType`. */
  payType: number
  businessType: number
  /** Of the order's own page. */
  page: PageName<'/sub/hotel/pages/order/', '/index'>
  cancel: (orderNo: string) => Promise<unknown>
  isCanceled: (orderNo: string) => Promise<boolean>
  /** Nothing as long as the order is being made, or nobody says what it costs. */
  bill: (orderNo: string) => Promise<HotelBill | undefined>
}

/**
 * An empty answer becomes `{}` and so gives no bill. The amount is compared with undefined rather
 * than tested for truth, so an order that costs 0 still has one.
 */
async function thirdBill(id: string): Promise<HotelBill | undefined> {
  const { orderId, paidAmount: amount, orderTime } = (await queryThirdOrderDetail(id)) ?? {}
  return orderId && amount !== undefined ? { orderNo: orderId, amount, orderTime } : undefined
}

/**
 * Same rules as `thirdBill`, but this answer comes in an envelope that `dataOrReject` opens first.
 */
async function hotBill(no: string): Promise<HotelBill | undefined> {
  const { orderNo, totalPrice: amount, orderTime } = dataOrReject(await queryHotOrderForPay(no)) ?? {}
  return orderNo && amount !== undefined ? { orderNo, amount, orderTime } : undefined
}

const { HOT, TXFC, PMS_DINGDANLL } = HotelOrderType
const { Hotel, Homestay } = BusinessType
/**
 * `TXFC` and `PMS_DINGDANLL` share these calls; they differ in pay type, line of business and
 * page.
 */
const third = {
  cancel: cancelThirdOrder,
  // Asks the service anew each time. An order without details counts as not cancelled.
  isCanceled: async (id: string) => (await queryThirdOrderDetail(id))?.orderStatus === ThirdMallOrderStatus.closed,
  bill: thirdBill,
}
const hot = {
  cancel: cancelHotOrder,
  isCanceled: async (no: string) => (await getHotOrderDetail(no))?.orderStatus === HotOrderStatus.cancel,
  bill: hotBill,
}

const kinds: Readonly<Record<number, HotelOrderKind | undefined>> = {
  [HOT]: { payType: HotelPayOrderType.HOT, businessType: Homestay, page: 'hot-order-details', ...hot },
  [TXFC]: { payType: HotelPayOrderType.TXFC, businessType: Hotel, page: 'housang-order-details', ...third },
  [PMS_DINGDANLL]: { payType: HotelPayOrderType.PMS_DINGDANLL, businessType: Homestay, page: 'pms-order-details', ...third },
}

/** By the `HotelOrderType`; packages where a link names none. */
export const hotelOrderKind = (type: number | string | undefined): HotelOrderKind => kinds[Number(type)] ?? kinds[HOT]!

/**
 * For `TXFC` and order `A1` the path is `/sub/hotel/pages/order/housang-order-details/index`, with
 * `orderNo` `A1` in the query.
 */
export const hotelOrderUrl = (type: number | undefined, orderNo: string, query: { wxPayBack?: boolean } = {}) =>
  pageUrl(`/sub/hotel/pages/order/${hotelOrderKind(type).page}/index`, { orderNo, ...query })
