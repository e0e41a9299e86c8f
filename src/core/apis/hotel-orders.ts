import { showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { ResponseCode } from '@/core/enums/response-code'
import { dataOrNothing } from './answers'
import { apiRequest, type CodeEnvelope, type ErrorCodeEnvelope } from './request'

/** Orders of the three hotel systems: hot-sale packages have calls of their own, the others share theirs. */
const { hotel, road } = apiPrefixes

const get = <T>(path: string, data?: object) => apiRequest<CodeEnvelope<T>>({ url: hotel + path, data })
const post = <T>(path: string, data: object, options = {}) =>
  apiRequest<CodeEnvelope<T>>({ url: hotel + path, method: 'POST', data, ...options })

/** "YYYY-MM-DD HH:mm:ss"; nothing when the service can't say. */
export const getHotelServerTime = (): Promise<string | undefined> =>
  get<string>('/time/getCurrentTime')
    .then(dataOrNothing)
    .catch(() => undefined)

/** `validPayPeriod`: minutes that a hot-sale package waits to be paid. */
export const getHotelTimeRangeConfig = () =>
  get<{ validPayPeriod?: number }>('/platformConfig/getTimeRangeConfig').then(dataOrNothing)

export const cancelHotOrder = (orderNo: string) => get('/order/cancelOrder', { orderNo })

export const thirdCancelOrder = (id: string) => post('/thirdMallOrder/thirdCancelOrder', { id })

export const deleteHotOrder = (orderNo: string) =>
  post('/order/deleteUserOrder', { orderNo }, { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } })

export const getHotOrderByNo = (orderNo: string) =>
  get<{ verificationCode?: string }>(`/order/orderList/${encodeURIComponent(orderNo)}`, { orderNo }).then(dataOrNothing)

/** The picture of a write-off code, for an `img`. */
export async function getWriteOffQrImage(writeOffCode: string): Promise<string | undefined> {
  const url = `${road}/fundamental/common/qr/writeOffCode/generate`
  const picture = await apiRequest<ErrorCodeEnvelope<string>>({ url, data: { writeOffCode } }).catch(() => undefined)
  return picture?.data && `data:image/jpg;base64,${picture.data}`
}

/** Why a PMS hotel takes no refund now, to be read before anything else; other refusals are shown in passing. */
export async function thirdUserRefundPreCheck(id: string): Promise<string | undefined> {
  const answer = await post('/thirdMallOrder/thirdUserRefundPreCheck', { id }, { toast: false })
  if (answer?.code === ResponseCode.userRefundPreCheckFail) return answer.msg
  if (answer?.code !== ResponseCode.success && answer?.msg) showToast(answer.msg)
  return undefined
}
