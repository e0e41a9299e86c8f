/*
 * Reads orders of the former system, as a page of them or one by its id. Both calls go through
 * `post`, which sends even these reads as POST under one common path. They differ in how the
 * answer is unpacked: `ownList` for the page, `dataOrReject` for the single order.
 */
import { apiPrefixes } from '@/core/config'
import { dataOrReject, ownList } from './answers'
import { apiRequest, type ErrorCodeEnvelope } from './request'

/** Orders of the former order system: they can only be looked at. Money is fen. */
const post = <T>(path: string, data: object) =>
  apiRequest<ErrorCodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/userOrder/old/${path}`, method: 'POST', data })

/**
 * Every field is optional, so a reader needs a fallback for each one, the nested ones included.
 * `businessTypeId` can be a number or a text: convert it before a strict comparison, as `'5' ===
 * 5` is false.
 */
export interface OldOrder {
  orderId?: string
  /** A `HistoryBusinessType`. */
  businessTypeId?: number | string
  saleSubMerchantName?: string
  orderStatusName?: string
  /** An `OrderStatus`. */
  status?: number
  productName?: string
  orderProductAttribute?: {
    productCoverUrl?: string
    hotelRoomType?: string
    hotelLabel?: string
    validityStartTime?: string
    validityEndTime?: string
    periodStartTime?: string
    periodEndTime?: string
    returnableEndTime?: string
    costDescription?: string
  }
  /** Rooms, where it is a hotel. */
  quantity?: number
  /** Nights. */
  hotelSpecification?: number
  useStartTime?: string
  useEndTime?: string
  currentPrice?: number
  discountPrice?: number
  paidPrice?: number
  /** Can be returned until a deadline. */
  returnSet?: number | boolean
  receiptInfo?: { areaName?: string; address?: string }
  purchaserName?: string
  purchaserPhone?: string
  orderPersonList?: { name?: string }[]
  refundApply?: { title?: string; refundDelTime?: string }
  orderTime?: string
  payNo?: string
  payTime?: string
  completeTime?: string
}

export const queryOldOrderList = (page: { pageNo: number; pageSize: number }) =>
  post<{ list?: OldOrder[]; total?: number }>('queryOrderListForClient', page).then(ownList)

export const queryOldOrder = (orderId: string) => post<OldOrder>('queryOrderForClient', { orderId }).then(dataOrReject)
