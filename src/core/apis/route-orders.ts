import { apiPrefixes } from '@/core/config'
import { dataOrNothing, pagedList } from './answers'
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

export interface RouteOrderRow {
  orderId: string
  /** A `RouteOrderStatus`. */
  status?: number
  [field: string]: unknown
}

export const queryRouteOrderList = (query: { pageNo: number; pageSize: number; statusArray: number[] }) =>
  pagedList(post<{ list?: RouteOrderRow[]; total?: number }>('/order/client/route/order/v2/queryOrderListForClient', query, true))

/** How far a route order is that is placed in the background. */
export interface RouteAsynOrderAnswer {
  /** An `AsyncOrderFlag`; any other value: not ready, ask again. */
  flag?: number
  message?: string
  cashStageResultVO?: { cashStageUrl?: string }
}

/** Never rejects: a lost answer counts as not ready. */
export const queryRouteAsynOrder = (query: { orderId: string; callbackUrl: string }): Promise<RouteAsynOrderAnswer | undefined> =>
  post<RouteAsynOrderAnswer>('/order/client/route/order/queryAsynOrder', query)
    .then(dataOrNothing)
    .catch(() => undefined)

export const queryOrderSubMerchantPhone = (orderId: string): Promise<string | undefined> =>
  post<string>('/order/query/queryOrderSubMerchantPhone', { orderId })
    .then(dataOrNothing)
    .catch(() => undefined)
