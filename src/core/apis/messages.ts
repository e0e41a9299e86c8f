import { apiPrefixes, appConfig } from '@/core/config'
import type { InteractionType } from '@/core/enums/content'
import { dataOrReject, pageOrNothing } from './answers'
import { getDocument } from './documents'
import { apiRequest, type CodeEnvelope } from './request'

/** What the platform tells a user, and what other users did with his content. */
export interface MessageRecord {
  id?: string | number
  title?: string
  /** JSON text whose fields win over these, or a plain text. */
  content?: string
  receiveTime?: string
  msgTime?: string
  /** The page that the message points to, often one of the former app. */
  target?: string
  icon?: string
  cover?: string
  userId?: string
  userInfoVO?: { userId?: string; avatar?: string; nickName?: string }
  /** An `InteractionType`. */
  module?: string
  /** What was liked. */
  ext?: string
  subjectUrl?: string
  subjectTitle?: string
  subjectCover?: string
}

export interface NewsArticleRecord {
  id?: string | number
  title?: string
  cover?: string
  introduction?: string
  createTime?: string
}

export interface NewsDocument {
  title?: string
  createTime?: string
  /** HTML. */
  content?: string
}

export type MessageTag = 'system' | 'order' | 'news' | 'interact'

interface PageQuery {
  pageNo: number
  pageSize: number
}

interface List<T> {
  list?: T[]
  total?: number | string
}

const message = `${apiPrefixes.httpServer}/user/message`

const form = { 'Content-Type': 'application/x-www-form-urlencoded' }

const get = <T extends object>(path: string, data: object) => apiRequest<CodeEnvelope<T>>({ url: message + path, data }).then(pageOrNothing)

export const queryDefaultMessageList = (query: PageQuery & { msgTag: MessageTag }) =>
  get<List<MessageRecord>>('/queryDefaultMessageList', query)

export const queryMessageList = (query: PageQuery & { msgTag: MessageTag; msgSubTag?: InteractionType }) =>
  get<List<MessageRecord>>('/queryMessageList', query)

export const listArticles = (query: PageQuery) => get<List<NewsArticleRecord>>('/listArticle', query)

export const queryMessageDetail = (msgId: string) =>
  apiRequest<CodeEnvelope<MessageRecord>>({ url: `${message}/queryMessageDetail`, headers: form, data: { msgId } }).then(dataOrReject)

/** Of interactions one kind, of the others all. */
export const markMessageRead = (read: { msgTag: MessageTag; subMsgTag?: InteractionType }) =>
  apiRequest<CodeEnvelope>({
    url: `${message}/userMessageMarkRead`,
    method: 'POST',
    headers: form,
    data: read,
  })

export const getNewsDocument = (id: string) =>
  getDocument<NewsDocument>(
    `${apiPrefixes.documentServer}/document/article/${appConfig.viz}/1779694725514526721/${encodeURIComponent(id)}.json`,
  )
