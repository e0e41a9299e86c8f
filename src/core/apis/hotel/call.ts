import { apiPrefixes } from '@/core/config'
import { dataOrReject, type Answer } from '../answers'
import { apiRequest, type ApiRequest } from '../request'

/** Ids are long numbers as text; some services send them as numbers. */
export type Id = string | number

/** Every call of the hotel service gives the data, or rejects with the service's reason. */
export const ask = <T>(path: string, data?: object, options?: Partial<ApiRequest>) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.hotel + path, method: 'POST', data, ...options }).then(dataOrReject)

export const askForm = <T>(path: string, data: object) =>
  ask<T>(path, data, { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } })

export const get = <T>(path: string, data?: object) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.hotel + path, data }).then(dataOrReject)
