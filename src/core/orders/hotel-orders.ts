import { type PageName, pageUrl } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
import { cancelHotOrder, cancelThirdOrder, getHotOrderDetail, queryHotOrderForPay, queryThirdOrderDetail } from '@/core/apis/hotel/orders'
import type { RequestOptions } from '@/core/apis/request'
import { BusinessType } from '@/core/enums/business-type'
import { HotelOrderType, HotelPayOrderType } from '@/core/enums/hotel'
import { HotOrderStatus as Hot, ThirdMallOrderStatus as Third } from '@/core/enums/hotel-order'
import { formatYmd } from '@/core/utils/date'
import { standingBy } from './lost-order'
import type { OrderStanding } from './order-placer'

/** What an order says of its payment. */
export interface HotelBill {
  orderNo: string
  /** Fen. */
  amount: number
  orderTime?: string
  /** What is paid for. */
  house?: string
  name?: string
  /** "2间" */
  count?: string
  stay?: readonly [checkIn: string, checkOut: string]
}

/** What the three hotel systems do each in their own way. */
interface HotelOrderKind {
  /** A `HotelPayOrderType`. */
  payType: number
  businessType: number
  /** Of the order's own page. */
  page: PageName<'/sub/hotel/pages/order/', '/index'>
  cancel: (orderNo: string, options?: RequestOptions) => Promise<unknown>
  isCanceled: (orderNo: string) => Promise<boolean>
  /** As long as the order is being made it waits for its money. */
  standing: (status?: number) => OrderStanding
  /** Nothing as long as the order is being made, or nobody says what it costs. The page where it is paid hands on its `type`. */
  bill: (orderNo: string, type?: string) => Promise<HotelBill | undefined>
}

async function thirdBill(id: string): Promise<HotelBill | undefined> {
  const order = await queryThirdOrderDetail(id)
  if (!order?.orderId || order.paidAmount === undefined) return undefined
  const { orderId: orderNo, paidAmount: amount, orderTime, hotelName: house, roomName: name, quantity } = order
  const [checkIn, checkOut] = [formatYmd(order.useStartTime), formatYmd(order.useEndTime)]
  return { orderNo, amount, orderTime, house, name, count: quantity ? `${quantity}间` : undefined, stay: checkIn && checkOut ? [checkIn, checkOut] : undefined }
}

async function hotBill(no: string, type?: string): Promise<HotelBill | undefined> {
  const { orderNo, totalPrice: amount, orderTime } = dataOrReject(await queryHotOrderForPay(no, type)) ?? {}
  if (!orderNo || amount === undefined) return undefined
  const order = await getHotOrderDetail(no).catch(() => undefined)
  const count = order?.itemNum ?? order?.orderItem?.itemNum
  return { orderNo, amount, orderTime, house: order?.hotOrderItemInfos?.[0]?.sellerName, name: order?.itemName, count: count ? `${count}套` : undefined }
}

const { HOT, TXFC, PMS_DINGDANLL } = HotelOrderType
const { Hotel, Homestay } = BusinessType
const third = {
  cancel: cancelThirdOrder,
  isCanceled: async (id: string) => (await queryThirdOrderDetail(id))?.orderStatus === Third.closed,
  standing: standingBy([undefined, Third.waitingPay, Third.payFail], [Third.closed, Third.bookFail, Third.invalid, Third.calceled]),
  bill: thirdBill,
}
const hot = {
  cancel: cancelHotOrder,
  isCanceled: async (no: string) => (await getHotOrderDetail(no))?.orderStatus === Hot.cancel,
  standing: standingBy([undefined, Hot.waitingPay], [Hot.cancel, Hot.closed, Hot.expired]),
  bill: hotBill,
}

const kinds: Readonly<Record<number, HotelOrderKind | undefined>> = {
  [HOT]: { payType: HotelPayOrderType.HOT, businessType: Homestay, page: 'hot-order-details', ...hot },
  [TXFC]: { payType: HotelPayOrderType.TXFC, businessType: Hotel, page: 'housang-order-details', ...third },
  [PMS_DINGDANLL]: { payType: HotelPayOrderType.PMS_DINGDANLL, businessType: Homestay, page: 'pms-order-details', ...third },
}

/** By the `HotelOrderType`; packages where a link names none. */
export const hotelOrderKind = (type: number | string | undefined): HotelOrderKind => kinds[Number(type)] ?? kinds[HOT]!

export const hotelOrderUrl = (type: number | undefined, orderNo: string, query: { wxPayBack?: boolean } = {}) =>
  pageUrl(`/sub/hotel/pages/order/${hotelOrderKind(type).page}/index`, { orderNo, ...query })
