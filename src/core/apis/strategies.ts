import { apiPrefixes } from '@/core/config'
import { dataOrReject, isSuccess, type PagedRecords } from './answers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'

/** The content service: travel guides, the recommendations between them, and what people say below. */
export type Id = string | number

/** A guide or a recommendation in a list. */
export interface StrategyListItem {
  id: Id
  /** A `ContentType`. */
  type?: string
  strategyTitle?: string
  coverUrl?: string
  address?: string
  videoUrl?: string
  headimgurl?: string
  nickname?: string
  thumbsUpVolume?: number | string
  selfLike?: boolean
  selfCollect?: boolean
}

export interface StrategyRecord extends StrategyListItem {
  /** HTML. */
  content?: string
  provinceName?: string
  cityName?: string
  countyName?: string
  latitude?: number
  longitude?: number
  createTime?: string
  userId?: Id
  collectVolume?: number | string
  commentVolume?: number | string
}

export interface StrategyComment {
  id: Id
  userId?: Id
  headimgurl?: string
  nickname?: string
  commentContent?: string
  createTime?: string
  /** Written by the operator. */
  officialComment?: boolean
  /** Liked by the operator. */
  officialLike?: boolean
  thumbsUpVolume?: number | string
  selfLike?: boolean
}

export interface StrategyTag {
  id: Id
  tagName: string
}

/** A guide, a recommendation or a video whose title has the words. */
export interface StrategySearchHit {
  businessId: Id
  /** A `ContentType`. */
  type?: string
  title?: string
  coverUrl?: string
}

interface PageQuery {
  pageCurrent: number
  pageSize: number
}

const ask = <T>(path: string, options?: Partial<ApiRequest>) => apiRequest<CodeEnvelope<T>>({ ...options, url: apiPrefixes.show + path })

const get = <T>(path: string, data?: object) => ask<T>(path, { data }).then(dataOrReject)

const getPage = async <T>(path: string, query: PageQuery & object) => (await get<Partial<PagedRecords<T>>>(path, query)) ?? {}

/** True when the service did it; its reason has been shown else. */
const tell = async (path: string, options?: Partial<ApiRequest>) => isSuccess(await ask(path, { method: 'POST', ...options }))

export const queryStrategyTags = () => get<StrategyTag[]>('/strategy/tagAll')
export const queryStrategyList = (query: PageQuery & { cityCode: string; tagIdList: Id }) =>
  getPage<StrategyListItem>('/strategy/index', query)
/** Nothing for a guide that was taken off. */
export const queryStrategyDetail = (id: Id) => get<StrategyRecord | undefined>('/strategy/detail', { id })

const formHeaders = { 'Content-Type': 'application/x-www-form-urlencoded' }
const strategy = (path: string) => (id: Id) => tell(`/strategy/${path}`, { data: `strategyId=${encodeURIComponent(id)}`, headers: formHeaders })

/** Each call turns the mark over. */
export const likeStrategy = strategy('strategyLike')
/** This one wants its id twice. */
export const likeTalentRecommend = (id: Id) =>
  tell(`/talentRecommend/talentRecommendLike?talentRecommendId=${encodeURIComponent(id)}`, { data: { talentRecommendId: id } })

export const queryStrategyComments = (query: PageQuery & { strategyId: Id }) =>
  getPage<StrategyComment>('/strategyCommant/getCommentList', query)
export const createStrategyComment = (strategyId: Id, commentContent: string) =>
  tell('/strategy/createComment', { data: { commentContent, businessId: strategyId, ctrategyId: strategyId } })
export const deleteStrategyComment = (strategyId: Id, commentId: Id) =>
  tell(`/strategyCommant/${encodeURIComponent(strategyId)}/${encodeURIComponent(commentId)}`, { method: 'DELETE' })
export const likeStrategyComment = (id: Id) => tell(`/strategyCommant/strategyCommantLike?commantId=${encodeURIComponent(id)}`)

/** What the user searched for, as the service remembers it. */
export const getStrategySearchHistory = () => get<{ content?: string }[]>('/contentSearch/getStrategySearch')
/** Forgets one of these words, or all of them. */
export const deleteStrategySearchHistory = (content = '') => tell('/contentSearch/delStrategySearch', { method: 'GET', data: { content } })
export const searchStrategies = (query: PageQuery & { strategyTitle: string }) => getPage<StrategySearchHit>('/strategy/searchIndex', query)
