import { BusinessType } from '@/core/enums/business-type'
import { ShowCategory } from '@/core/enums/enjoy'
import { isLoggedIn } from '@/core/service/auth/auth'
import { readRecord } from '@/core/utils/json'
import { ask, type Id } from './call'

/** The search over performances, films, venues and leisure stores. */
interface EnjoySearchQuery {
  pageNum: number
  pageSize: number
  keyword?: string
  /** A `ShowCategory`; all kinds without it. */
  type?: number
  /** An `EnjoySearchSortType`. */
  sortType?: number
  longitude?: number
  latitude?: number
}

/** What each kind of hit adds; the service spells some names so. */
export interface EnjoyHitInfo {
  /** Performances. */
  showStartTime: string
  showEndTime: string
  startMoth: Id
  endMonth: Id
  /** Fen. */
  currentPrice: number
  /** Venues. */
  openStartMonth: Id
  openEndMonth: Id
  openTime: string
  endTime: string
  reservationId: string
  /** An `EnjoyProductTypeCode`. */
  type: string
  /** Films. */
  thirdMovieId: string
  version: string
  rating: Id
  cast: string
  /** A `MovieReleaseType`. */
  releaseType: number
  genre: string
  releaseDate: string
}

/** An offer of a leisure store; prices are yuan. */
export interface EnjoyPackage {
  packageId: Id
  /** An `EnjoyPackageType`. */
  type?: number
  packageName?: string
  discountPrice?: Id
  originalPrice?: Id
}

interface EnjoyHit {
  id: string
  /** A `ShowCategory`. */
  type?: number
  name?: string
  url?: string
  address?: string
  mchId?: string
  lon?: Id
  lat?: Id
  packages?: EnjoyPackage[]
  extendInfo?: string
  tags?: string
}

export type EnjoySearchItem = Omit<EnjoyHit, 'extendInfo' | 'tags'> & {
  /** Empty where the service's text can't be read. */
  extendInfo: Partial<EnjoyHitInfo>
  tags: string[]
  isCollect: boolean
}

interface EnjoySearchPage {
  list?: EnjoyHit[]
  total?: number
  pages?: number
  pageNum?: number
  pageSize?: number
}

/** Of venues they come as a JSON list, else joined. */
function tagsOf({ type, tags }: EnjoyHit): string[] {
  if (!tags) return []
  if (type !== ShowCategory.Venue) return tags.split(',')
  const list: unknown = readRecord<{ tags: unknown }>(`{"tags":${tags}}`).tags
  return Array.isArray(list) ? list.map(String) : []
}

type ListedHit = Pick<EnjoyHit, 'id' | 'type'>

type CollectState = { productId?: Id; isCollect?: boolean }

/** Stores belong to another line of business, and films are nobody's favourites. */
function favouriteGroups(hits: ListedHit[]) {
  const groups = new Map<number, Set<string>>()
  for (const { id, type } of hits) {
    if (type === ShowCategory.Movie) continue
    const businessType = type === ShowCategory.ENT ? BusinessType.Foods : BusinessType.Entertainment
    groups.set(businessType, (groups.get(businessType) ?? new Set()).add(id))
  }
  return [...groups].map(([businessType, ids]) => ({ businessType, ids: [...ids] }))
}

/** Which of the hits the user keeps; none for guests, and where the service can't say. */
export async function keptAmong(hits: ListedHit[]): Promise<Set<string>> {
  const items = isLoggedIn() ? favouriteGroups(hits) : []
  if (!items.length) return new Set()
  const states = await ask<CollectState[]>('/smart-travel/es/searchCollectList', { items }).catch(() => undefined)
  return new Set(states?.flatMap(({ productId, isCollect }) => (isCollect ? String(productId) : [])))
}

export async function searchEnjoyGoods(query: EnjoySearchQuery) {
  const { list: hits = [], ...page } = (await ask<EnjoySearchPage>('/smart-travel/es/togetherSearch', query)) ?? {}
  const kept = await keptAmong(hits)
  const list = hits.map((hit): EnjoySearchItem => ({
    ...hit,
    extendInfo: readRecord<EnjoyHitInfo>(hit.extendInfo),
    tags: tagsOf(hit),
    isCollect: kept.has(String(hit.id)),
  }))
  return { ...page, list }
}

export interface EnjoyCategory {
  /** A `ShowCategory`. */
  value: number
  label: string
  /** 0 where it is switched off. */
  status?: number
}

/** By category; a category without goods has no truthy entry. */
export type EnjoyCategoryAvailability = Partial<Record<string, unknown>>

export const queryEnjoyCategoryAvailability = () =>
  ask<EnjoyCategoryAvailability>('/smart-travel/es/searchByType', { pageNum: 1, pageSize: 10_000 })

export const queryEnjoyCategoryDictionary = (): Promise<EnjoyCategory[]> =>
  ask<{ data: Id; name?: string; status?: number }[]>('/product/product/weixin/queryDictionaryList', { type: 'category_type' }).then(
    (entries) => (entries ?? []).map(({ data, name = '', status }) => ({ value: Number(data), label: name, status })),
  )
