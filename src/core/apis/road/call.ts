import { apiPrefixes } from '@/core/config'
import { dataOrReject, ownList, type Answer, type PagedRecords } from '../answers'
import { apiRequest, type RequestOptions } from '../request'

/** Ids are long numbers as text; some services send them as numbers. */
export type Id = string | number

/** Every call of the route service gives the data, or rejects with the service's reason. */
export const ask = <T>(path: string, data?: object, options?: RequestOptions) =>
  apiRequest<Answer<T>>({ url: apiPrefixes.road + path, method: 'POST', data, ...options }).then(dataOrReject)

export const askEncrypted = <T>(path: string, data: object) => ask<T>(path, data, { encrypt: true, decrypt: true })

export const askList = async <T>(path: string, data?: object): Promise<T[]> => (await ask<T[]>(path, data)) ?? []

export const askPage = <T>(path: string, data: object): Promise<PagedRecords<T>> =>
  apiRequest<Answer<{ list?: T[]; total?: number }>>({ url: apiPrefixes.road + path, method: 'POST', data }).then(ownList)

export interface PageOf {
  pageNo: number
  pageSize: number
}
