/*
 * Reads one page of orders across the businesses and passes each record through `userOrderRow`.
 * The tab serves twice: it narrows the request, and it tells the mapper which list the row is for.
 */
import { apiPrefixes } from '@/core/config'
import { dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope, type RequestOptions } from './request'
import { userOrderRow, type UserOrderRecord, type UserOrderRow } from './user-order-rows'

/** The orders of every business in one list. */
export interface UserOrderQuery {
  page: number
  pageSize: number
  userId?: string
  /** A tab of the order hub; 0 for all. */
  orderStatus?: number
  /** Codes of the business itself. */
  initStatusList?: number[]
  businessTypes?: number[]
}

interface UserOrderPage {
  data?: (UserOrderRecord | null)[]
  total?: number
}

export async function queryUserOrderPage({ orderStatus, ...query }: UserOrderQuery, options?: RequestOptions): Promise<{ list: UserOrderRow[]; total?: number }> {
  // Tab 0 is left out of the request, yet the mapper below still gets the 0.
  const data = { ...query, orderStatus: orderStatus || undefined }
  const answer = await apiRequest<CodeEnvelope<UserOrderPage>>({
    url: `${apiPrefixes.httpServer}/userOrder/getPage`,
    method: 'POST',
    data,
    ...options,
  })
  const { data: rows, ...page } = dataOrReject(answer) ?? {}
  // Null entries are dropped, so a list can be shorter than its page while `total` stays as the
  // service sent it.
  return { ...page, list: (rows ?? []).flatMap((row) => (row ? [userOrderRow(row, orderStatus)] : [])) }
}
