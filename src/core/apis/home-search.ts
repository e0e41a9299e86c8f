import { apiPrefixes } from '@/core/config'
import type { ProductItem } from '@/core/service/jump-page/detail-pages'
import { convertField } from '@/core/utils/records'
import { dataOrNothing, dataOrReject } from './answers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'

/** The search over all lines of business, its words and its history. */
const call = <T>(path: string, request: Partial<ApiRequest> = {}) =>
  apiRequest<CodeEnvelope<T>>({ ...request, url: apiPrefixes.httpServer + path })

/** Goods of the ranking. */
export interface HotRankGoods extends ProductItem {
  goodsName?: string
  /** Fen. */
  minPrice?: number
  /** A `BusinessType`. */
  linkBusinessLine?: number
  /** A `HotelSource`, or the kind of other goods. */
  goodType?: string
  /** What its line of business adds to the record. */
  extInfo?: ProductItem & { repertoryType?: number; reportUserDate?: string }
}

export interface HomeSearchIndexInfo {
  popularRecommendList?: { name?: string }[]
  redesignGoodsAdList?: HotRankGoods[]
}

/** Ideas beside the field; one can search without them. */
export async function querySearchIndexInfo(): Promise<HomeSearchIndexInfo | undefined> {
  const info = await call<HomeSearchIndexInfo>('/home/search/indexInfo', { toast: false }).then(dataOrNothing)
  const redesignGoodsAdList = info?.redesignGoodsAdList?.map((goods) => convertField(goods, 'linkBusinessLine', Number))
  return info && { ...info, redesignGoodsAdList }
}

interface Named {
  id?: string | number
  name?: string
}

/** Goods, a store or a story that fits a keyword; which fields it has depends on its line of business. */
export interface SearchResultItem extends ProductItem {
  name?: string
  businessType?: number
  /** Its picture. */
  url?: string
  /** Fen. */
  price?: number
  /** Of hotels the first one's id is the number of stars. */
  labels?: Named[]
  categories?: Named[]
  /** JSON text: rules for the price, facts of films. */
  extInfo?: string
  extraQuery?: {
    browseCount?: number
    /** JSON text of a list of texts. */
    areaTag?: string
    scenicLevel?: string
    openingTime?: string
    endingTime?: string
    hotelScore?: string | number
    businessName?: string
    areaName?: string
  }
  description?: string
  address?: string
  sales?: number
  /** Metres. */
  distance?: number
  /** "HH:mm:ss". */
  startTime?: string
  endTime?: string
  startMonth?: string | number
  endMonth?: string | number
  cityName?: string
}

export interface HomeSearchQuery {
  name: string
  /** All lines of business unless given. */
  businessTypes?: string | number
  subBusinessType?: number
  page: number
  pageSize: number
  longitude?: number
  latitude?: number
}

/** Without the loading mask: a user who sees a mistake in the word can search again at once, and only the last search counts. */
export async function searchHomeIndex({ businessTypes, ...query }: HomeSearchQuery, options?: Partial<ApiRequest>) {
  const found = await call<{ data?: SearchResultItem[]; total?: number } | undefined>('/home/search/indexSearch', {
    ...options,
    data: { ...query, businessTypes: businessTypes || undefined },
  }).then(dataOrReject)
  return found && { ...found, data: found.data?.map((item) => convertField(item, 'businessType', Number)) }
}

/** What fits a half-typed word. The call belongs to no session: only whole searches go into the user's history. */
export const suggestGoods = (name: string) =>
  searchHomeIndex({ name, page: 1, pageSize: 8 }, { headers: { Authorization: '' }, toast: false })

export const querySearchHistory = (limit = 30) => call<string[]>('/searchHistory/list', { data: { limit } })
export const saveSearchHistory = (entry: { keywords: string[] }) => call('/searchHistory/save', { method: 'POST', data: entry })
export const clearSearchHistory = () => call('/searchHistory/clear', { method: 'DELETE' })
