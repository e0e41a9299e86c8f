import { apiPrefixes } from '@/core/config'
import { dataOrReject } from '../answers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from '../request'

/** The hiking service. A call answers the data, or rejects with the service's own words. */
export const ask = <T>(url: string, request: Omit<ApiRequest, 'url'> = {}): Promise<T> =>
  apiRequest<CodeEnvelope<T>>({ url: apiPrefixes.trekla + url, ...request }).then(dataOrReject)

export const get = <T>(url: string, data?: object) => ask<T>(url, { data })
export const post = <T>(url: string, data?: object) => ask<T>(url, { method: 'POST', data })

/** These calls read a form. */
export const postForm = <T>(url: string, data?: object) =>
  ask<T>(url, { method: 'POST', data, headers: { 'Content-Type': 'application/x-www-form-urlencoded' } })

/** A page of a list; `pages` says how many there are. */
export interface TreklaPage<T> {
  records: T[]
  current: number
  pages: number
  total: number
  size: number
}
