import { apiPrefixes } from '@/core/config'
import { dataOrReject, type Answer } from '../answers'
import { apiRequest, type RequestOptions } from '../request'

/** Ids are long numbers as text; some services send them as numbers. */
export type Id = string | number

/** Every call of the entertainment service gives the data, or rejects with the service's reason. */
export const ask = <T>(path: string, data?: object, options?: RequestOptions) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.enjoy + path, method: 'POST', data, ...options }).then(dataOrReject)

export const askEncrypted = <T>(path: string, data: object) => ask<T>(path, data, { encrypt: true, decrypt: true })

export const get = <T>(path: string, data?: object) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.enjoy + path, data }).then(dataOrReject)
