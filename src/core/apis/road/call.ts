/*
 * Binds the shared callers to the route service's prefix, so modules in this folder pass just a
 * path and data.
 */
import { apiPrefixes } from '@/core/config'
import { ownList, type PagedRecords } from '../answers'
import { callsTo } from '../calls'
import type { RequestOptions } from '../request'

export type { Id } from '../calls'

/** The route service. */
export const { send, ask, askEncrypted, get } = callsTo(apiPrefixes.road)

/**
 * An answer without data becomes an empty list; a rejection passes through.
 */
export const askList = async <T>(path: string, data?: object): Promise<T[]> => (await ask<T[]>(path, data)) ?? []

export const askPage = <T>(path: string, data: object, options?: RequestOptions): Promise<PagedRecords<T>> =>
  send<{ list?: T[]; total?: number }>(path, data, options).then(ownList)

export interface PageOf {
  pageNo: number
  pageSize: number
}
