import { apiPrefixes } from '@/core/config'
import { dataOrNothing, isSuccess, ownList } from './answers'
import { apiRequest, type ErrorCodeEnvelope } from './request'

/** Where the pages of route refunds and evaluations upload pictures. */
export const roadUploadUrl = `${apiPrefixes.road}/fundamental/common/obs/upload`

const post = <T>(path: string, data: object, isEncrypted = false) =>
  apiRequest<ErrorCodeEnvelope<T>>({
    url: apiPrefixes.road + path,
    method: 'POST',
    data,
    encrypt: isEncrypted,
    decrypt: isEncrypted,
  })

/** An order of a route as the route service lists it. Money is fen. */
export interface RouteOrderRow {
  orderId?: string
  productId?: string
  productName?: string
  saleSubMerchantName?: string
  /** A `RouteOrderStatus`. */
  status?: number
  /** What moved the order last; see `routeOrderOperationLabels`. */
  triggerOperation?: number
  orderProductAttribute?: { productCoverUrl?: string }
  currentPrice?: number | string
  quantity?: number
  refundable?: boolean | number
  refundApplyList?: object[]
  refundCount?: number
  /** An `OrderVersionFlag`. */
  oldFlag?: number
  [field: string]: unknown
}

export const queryRouteOrderList = (query: { pageNo: number; pageSize: number; statusArray: number[] }) =>
  post<{ list?: RouteOrderRow[]; total?: number }>('/order/client/route/order/v2/queryOrderListForClient', query, true).then(ownList)

/** How far a route order is that is placed in the background. */
export interface RouteAsynOrderAnswer {
  /** An `AsyncOrderFlag`; any other value: not ready, ask again. */
  flag?: number
  message?: string
  noPayment?: boolean
  cashStageResultVO?: { cashStageUrl?: string }
}

/** Never rejects: a lost answer counts as not ready. */
export const queryRouteAsynOrder = (query: { orderId: string; callbackUrl: string }): Promise<RouteAsynOrderAnswer | undefined> =>
  post<RouteAsynOrderAnswer>('/order/client/route/order/queryAsynOrder', query)
    .then(dataOrNothing)
    .catch(() => undefined)

/** False when the service refuses. */
export const cancelRouteOrder = (orderId: string): Promise<boolean> => post('/order/order/cancelOrder', { orderId }).then(isSuccess)

export const queryOrderSubMerchantPhone = (orderId: string): Promise<string | undefined> =>
  post<string>('/order/query/queryOrderSubMerchantPhone', { orderId })
    .then(dataOrNothing)
    .catch(() => undefined)
