import { apiPrefixes } from '@/core/config'
import { dataOr } from './answers'
import { apiRequest, type ErrorCodeEnvelope } from './request'

/** Orders of the former order system. */
const path = `${apiPrefixes.httpServer}/userOrder/old`

export interface OldOrder {
  orderId?: string
  [field: string]: unknown
}

interface OldOrderPage {
  list: OldOrder[]
  total: number
}

export const queryOldOrderList = (page: { pageNo: number; pageSize: number }): Promise<OldOrderPage> =>
  apiRequest<ErrorCodeEnvelope<OldOrderPage>>({
    url: `${path}/queryOrderListForClient`,
    method: 'POST',
    data: page,
  }).then(dataOr<OldOrderPage>({ list: [], total: 0 }))

export const queryOldOrder = (orderId: string) =>
  apiRequest<ErrorCodeEnvelope<OldOrder>>({ url: `${path}/queryOrderForClient`, method: 'POST', data: { orderId } })
