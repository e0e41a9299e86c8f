import { pageUrl } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { TravelOrderType } from '@/core/enums/travel-order'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import { readRecord } from '@/core/utils/json'
import { dataOrReject, ownList } from './answers'
import { apiRequest, type CodeEnvelope } from './request'
import type { UserOrderRecord } from './user-order-rows'

/** Chartered cars, transfers and what a supplier adds to them. Money is yuan. */
const post = <T>(path: string, data: object) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.travel}/wxmall/order/${path}`, method: 'POST', data })

export interface TravelOrderRecord {
  id?: string
  orderNo?: string
  /** A `TravelOrderSource`. */
  orderSrc?: string
  /** A `TravelOrderType`, or the supplier's `SwOrderType`. */
  orderType?: number
  /** An `FcxClientStatus`, or one of the supplier's `swClientStatusLabels`. */
  clientStatus?: number
  shopName?: string
  productName?: string
  orderNum?: number
  orderRealAmount?: number
  createTime?: string
  /** The service's time when the order was read. */
  currentDateTime?: string
  travelTimeStart?: string
  travelTimeEnd?: string
  originDetail?: string
  destDetail?: string
}

/** An order of the common list as the travel service has it; nothing for one that doesn't say which it is. */
export function travelOrderFromRow(row: UserOrderRecord): TravelOrderRecord | undefined {
  const { orderId: id, orderSrc, productName } = readRecord<{ orderId: string; orderSrc: string; productName: string }>(row.extendInfo)
  if (!id && !orderSrc) return undefined
  return {
    id,
    orderSrc,
    productName,
    orderNo: row.orderNo,
    orderType: Number(row.type),
    clientStatus: row.initStatus,
    shopName: row.storeName,
    orderNum: row.num,
    orderRealAmount: Number(row.price ?? 0) / 100,
    createTime: row.orderTime,
    currentDateTime: row.systemDate,
    travelTimeStart: row.startTime,
    travelTimeEnd: row.endTime,
    originDetail: row.origin as string,
    destDetail: row.dest as string,
  }
}

/** `orderStatus` is a tab of the list; absent for all. */
export const queryTravelOrderList = (query: { pageNo: number; pageSize: number; orderStatus?: number }) =>
  post<{ list?: TravelOrderRecord[]; total?: number }>('list', query).then(ownList)

export const cancelTravelOrder = (orderId: string): Promise<true> =>
  post('cancelOrder', { orderId })
    .then(dataOrReject)
    .then(() => true)

export const travelOrderUrl = ({ orderType, orderNo }: TravelOrderRecord) =>
  pageUrl(`/sub/travel/pages/order/${orderType === TravelOrderType.Charter ? 'charter' : 'transfer'}/detail`, { orderNo })

interface UnpaidTravelOrder {
  orderId: string
  orderNo?: string
  /** Yuan. */
  amount?: number
  /** The order's page. */
  url: string
}

/** Where an order is paid. */
export async function travelCashDeskPreOrder({ orderId, orderNo, amount, url }: UnpaidTravelOrder) {
  const callbackUrl = paySuccessUrl({ orderId, url, businessType: BusinessType.Travel })
  const openId = await getAlipayUserId()
  return post<{ cashStageUrl?: string }>('cashDeskPreOrderKx', { callbackUrl, amount, openId, orderNo }).then(dataOrReject)
}
