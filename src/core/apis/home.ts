import { apiPrefixes } from '@/core/config'
import { dataOrNothing, dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

const main = apiPrefixes.httpServer

export interface HomeMessage {
  id?: string | number
  title?: string
}

/** Nothing when the answer has no list. */
export const queryHomeMessages = async (): Promise<HomeMessage[] | undefined> =>
  (await apiRequest<CodeEnvelope<{ list?: HomeMessage[] }>>({ url: `${main}/user/message/home` })).data?.list

/** Unread messages of one category. */
export interface UnreadCount {
  /** "system", "order", "news" or "interact". */
  segment?: string
  /** The `InteractionType` of an interaction. */
  module?: string
  count?: number
}

export const queryUnreadMsgCount = (): Promise<UnreadCount[] | undefined> =>
  apiRequest<CodeEnvelope<UnreadCount[] | undefined>>({ url: `${main}/user/message/queryUnreadMsgCount` }).then(dataOrReject)

/** The blocks of the home store for a region; nothing when the service can't say. */
export const queryHome = (areaCode?: string): Promise<Record<string, unknown> | undefined> =>
  apiRequest<CodeEnvelope<Record<string, unknown>>>({
    url: `${main}/mall/home/query`,
    method: 'POST',
    data: { areaCode, elementNameList: ['activity', 'liveStreamQuery', 'popularRecommendQuery'] },
  }).then(dataOrNothing)
