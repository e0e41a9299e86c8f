import { apiPrefixes } from '@/core/config'
import { paged } from './answers'
import { apiRequest, type ErrorCodeEnvelope } from './request'
import type { Id } from './scenic/call'
import type { ScenicSpotRecord } from './scenic/spots'

/** The guide of destinations: it always answers something, so that its pages always show. */
const scenicTravel = `${apiPrefixes.destination}/scenic-travel-api`

/** The data alone counts, whatever code comes with it. */
const wrapped = <T extends object>(request: Promise<ErrorCodeEnvelope<T>>): Promise<{ data: Partial<T> }> =>
  request.then((answer) => ({ data: answer.data ?? {} })).catch(() => ({ data: {} }))

/** A spot of the former platform. */
export const queryDestinationScenicInfo = (scenicId: Id) =>
  wrapped(
    apiRequest<ErrorCodeEnvelope<ScenicSpotRecord>>({
      url: `${scenicTravel}/destination/queryScenicInfoById`,
      method: 'POST',
      data: { scenicId },
    }),
  )

export interface ScenicNotice {
  id?: string
  title?: string
  /** HTML. */
  content?: string
  createTime?: string
}

export const queryScenicNoticeList = (query: { pageNo: number; pageSize: number; scenicId: Id }) =>
  paged(
    apiRequest<ErrorCodeEnvelope<{ records?: ScenicNotice[]; total?: number }>>({
      url: `${scenicTravel}/scenic/notice/getScenicNoticeList`,
      data: query,
      headers: { 'Content-Type': 'application/json' },
    }),
  )
