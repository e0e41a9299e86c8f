import { showLoading, showModal, showToast } from '@/platform/feedback'
import { openPage, type PageName, pageUrl } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
import {
  cancelHotOrder,
  cancelThirdOrder,
  deleteHotOrder,
  preCheckThirdRefund,
  queryHotOrderForPay,
  queryThirdOrderDetail,
} from '@/core/apis/hotel/orders'
import { BusinessType } from '@/core/enums/business-type'
import { HotelOrderType, HotelPayOrderType } from '@/core/enums/hotel'

/** What an order says of its payment. */
export interface HotelBill {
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
  /** Nothing as long as the order is being made. */
  bill: (orderNo: string) => Promise<HotelBill | undefined>
}

async function thirdBill(id: string): Promise<HotelBill | undefined> {
  const { orderId, paidAmount = 0, orderTime } = (await queryThirdOrderDetail(id)) ?? {}
  return orderId ? { orderNo: orderId, amount: paidAmount, orderTime } : undefined
}

async function hotBill(no: string): Promise<HotelBill | undefined> {
  const { orderNo, totalPrice = 0, orderTime } = dataOrReject(await queryHotOrderForPay(no)) ?? {}
  return orderNo ? { orderNo, amount: totalPrice, orderTime } : undefined
}

const { HOT, TXFC, PMS_DINGDANLL } = HotelOrderType
const { Hotel, Homestay } = BusinessType
const third = { cancel: cancelThirdOrder, bill: thirdBill }

const kinds: Readonly<Record<number, HotelOrderKind | undefined>> = {
  [HOT]: { payType: HotelPayOrderType.HOT, businessType: Homestay, page: 'hot-order-details', cancel: cancelHotOrder, bill: hotBill },
  [TXFC]: { payType: HotelPayOrderType.TXFC, businessType: Hotel, page: 'housang-order-details', ...third },
  [PMS_DINGDANLL]: { payType: HotelPayOrderType.PMS_DINGDANLL, businessType: Homestay, page: 'pms-order-details', ...third },
}

/** By the `HotelOrderType`; packages where a link names none. */
export const hotelOrderKind = (type: number | string | undefined): HotelOrderKind => kinds[Number(type)] ?? kinds[HOT]!

export const hotelOrderUrl = (type: number | undefined, orderNo: string, query: { wxPayBack?: boolean } = {}) =>
  pageUrl(`/sub/hotel/pages/order/${hotelOrderKind(type).page}/index`, { orderNo, ...query })

export const confirmsCancel = () => showModal({ title: '您确定要取消当前选中订单吗?', confirmText: '确认' })
export const confirmsDelete = () => showModal({ title: '您确定要删除当前选中订单吗?', confirmText: '确认' })

async function acting(waiting: string, request: Promise<unknown>, done: string): Promise<void> {
  await request.finally(showLoading(waiting))
  showToast({ title: done, duration: 2000 })
}

/** Rejects when it stays as it is; the user has been told why. */
export const cancelHotelOrder = (type: number | undefined, orderNo: string) =>
  acting('取消订单中...', hotelOrderKind(type).cancel(orderNo), '订单取消成功')

export const deleteHotelPackageOrder = (orderNo: string) => acting('删除订单中...', deleteHotOrder(orderNo), '删除订单成功')

/** Opens the application, unless the house takes no refund now. `changed` runs once it has been sent. */
export async function askForHotelRefund(type: number | undefined, orderNo: string, changed: () => unknown): Promise<void> {
  const refusal = type === PMS_DINGDANLL && (await preCheckThirdRefund(orderNo))
  if (refusal) return void showModal({ title: '温馨提示', content: refusal, showCancel: false, confirmText: '确 定' })
  const url = pageUrl('/sub/hotel/pages/order/refund-application/index', { orderNo, type })
  openPage(url, {}, { events: { refreshPage: changed } })
}
