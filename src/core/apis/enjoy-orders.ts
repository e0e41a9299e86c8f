/*
 * Sends what a user does with an order as an encrypted POST and unwraps the answer through
 * `dataOrReject`. Actions go on through `act`, which drops the data, while the refund check hands
 * its data to the caller. The seller's phone number is read by a separate call that asks for no
 * encryption.
 */
import { apiPrefixes } from '@/core/config'
import { dataOrReject } from './answers'
import { apiRequest, type ErrorCodeEnvelope } from './request'

/** What users do with their orders of shows, activities and venues. Each rejects with the service's reason. */
const sendEncrypted = <T>(path: string, data: object) =>
  apiRequest<ErrorCodeEnvelope<T>>({ url: apiPrefixes.enjoy + path, method: 'POST', data, encrypt: true, decrypt: true }).then(
    dataOrReject,
  )

/**
 * Success shows only in the promise resolving; false is never returned, so callers must handle the
 * rejection.
 */
const act = (path: string, data: object): Promise<true> => sendEncrypted(path, data).then(() => true)

export interface EnjoyRefundCheck {
  [field: string]: unknown
}

export const checkTicketBeRefund = (orderId: string) =>
  sendEncrypted<EnjoyRefundCheck>('/order/client/order/checkTicketBeRefundEncrypt', { orderId })

export const cancelEnjoyOrder = (orderId: string) => act('/order/client/pay/cancelOrderEncrypt', { orderId })

/**
 * `source` stands after the spread, so it replaces one that the caller passes.
 */
export const cancelEnjoyRefund = (refund: object) => act('/order/client/refund/cancelEncrypt', { ...refund, source: 0 })

export const createEnjoyEvaluation = (evaluation: object) =>
  act('/order/client/evaluation/createEvaluationEncrypt', evaluation)

export const cancelEnjoyAppointment = (id: string) => act('/smart-travel/reservation/cancleAppointEncrypt', { id })

/** The phone number of whoever sells the product. */
export const queryEnjoyShopMobile = (productId: string): Promise<string | undefined> =>
  apiRequest<ErrorCodeEnvelope<{ tbShop?: { shopMobile?: string } }>>({
    url: `${apiPrefixes.enjoy}/product/product/pc/getScenicInfoByProduct`,
    data: { type: 'pc', productId },
  })
    .then(dataOrReject)
    .then((product) => product?.tbShop?.shopMobile)
