import { apiPrefixes } from '@/core/config'
import type { BusinessType } from '@/core/enums/business-type'
import { dataOrReject, pageOrReject, type Answer, type PagedRecords } from './answers'
import { ask as askHotels } from './hotel/call'
import { apiRequest, type ApiRequest } from './request'
import type { Id } from './ticket/call'
import type { ScenicSpotRecord } from './ticket/spots'

/** The guide of destinations: spots near the user, and all that lies around one of them. */
const call = <T>(path: string, data: object, options?: Partial<ApiRequest>) =>
  apiRequest<Answer<T>>({ url: `${apiPrefixes.destination}/scenic-travel-api${path}`, data, ...options })

/** The data count, whatever code comes with them. */
const dataOf = <T>(answer: Answer<T>): T => answer.data ?? dataOrReject(answer)

const ask = <T>(path: string, data: object, options?: Partial<ApiRequest>) =>
  call<T>(path, data, { method: 'POST', ...options }).then(dataOf)

export interface DestinationScenicRecord extends ScenicSpotRecord {
  /** A second cover, which may be a moving picture. */
  coverUrl?: string
  homeImage?: string
  description?: string
  ecologyFlag?: number
  /** Metres from the position that was sent; 0 when nobody knows. */
  distance?: number
  /** Of the destination that the spot belongs to. */
  destinationName?: string
  cityCode?: string
  areaCode?: string
}

interface Position {
  latitude: number
  longitude: number
}

export const queryDestinationList = (position: Position) =>
  ask<DestinationScenicRecord[] | undefined>('/destination/list', position).then((spots = []) => spots)

/** Where spots are looked for: in a prefecture, or everywhere by name. */
export const DestinationTabType = { area: 1, name: 2 } as const

interface DestinationScenicQuery extends Position {
  tabType: number
  cityCode: string
  scenicName: string
  pageNo: number
  pageSize: number
}

export const queryDestinationScenic = (query: DestinationScenicQuery) =>
  ask<Partial<PagedRecords<DestinationScenicRecord>> & { pages?: number; current?: number }>('/destination/scenic', query)

/** A spot of the former platform. */
export const queryDestinationScenicInfo = (scenicId: Id) =>
  ask<DestinationScenicRecord>('/destination/queryScenicInfoById', { scenicId })

/** A sight inside a spot, which may tell of itself. */
export interface ScenicSpotCommentary {
  name?: string
  image?: string
  hasVoice?: boolean | number
  voiceList?: { url?: string }[]
}

export const querySpotListByScenicId = (scenicId: Id) =>
  ask<ScenicSpotCommentary[]>('/scenic/spot/getSpotListByScenicId', { spotType: '01', status: 1, homeDisplayStatus: 1, scenicId })

/** A way from a spot to what somebody sells around it. */
export interface DestinationLinkage {
  name?: string
  icon?: string
  /** 0 for a site. */
  pageUrlType?: BusinessType | 0
  /** What to look for, or the address of the site. */
  search?: string
}

export const queryLinkageListByScenicId = (scenicId: Id) =>
  ask<DestinationLinkage[]>('/scenic/linkage/getLinkageListByScenicId', { scenicId }, { method: 'GET' })

export interface ScenicNotice {
  id?: string
  title?: string
  /** From when on it holds: a text, or milliseconds. */
  enableTime?: string | number
  /** HTML. */
  content?: string
}

interface NoticeQuery {
  pageNo: number
  pageSize: number
  scenicId: Id
}

export const queryScenicNotices = (query: NoticeQuery) =>
  call<Partial<PagedRecords<ScenicNotice>>>('/scenic/notice/getScenicNoticeList', query, { headers: { 'Content-Type': 'application/json' } }).then(
    pageOrReject,
  )

export const queryScenicNotice = (id: Id) => ask<ScenicNotice>('/scenic/notice/getScenicNotice', { id }, { method: 'GET' })

export interface RecommendStayItem {
  id: Id
  name?: string
  address?: string
  picUrl?: string
  distance?: number
  distanceUnit?: string
  /** A `HotelSource`, or nothing. */
  type?: string
  subBizType?: Id
}

export const searchDestinationRecommends = (query: Position & { pageNum: number; pageSize: number }) =>
  askHotels<{ list?: RecommendStayItem[]; pageNum?: number; hasNextPage?: boolean }>('/es/searchDestinationRecommends', query)

export interface RecommendFoodShop {
  id: string
  name?: string
  address?: string
  photos?: { url?: string }[]
  /** Metres. */
  distance?: string | number
  /** Longitude and latitude with "," between them. */
  location?: string
  opentime_today?: string
  business?: { tel?: string }
}

// The services answer at these paths alone, with both slashes.
export const queryRecommendFoodShops = (query: Position & { pageNo: number; pageSize: number }) =>
  ask<{ pois?: RecommendFoodShop[] }>('//scenic/search/shop/page', query).then((data) => data?.pois ?? [])

export const queryRecommendFoodShopDetail = (id: Id) =>
  ask<{ pois?: RecommendFoodShop[] }>('//scenic/search/shop/detail', { id }, { headers: { 'Content-Type': 'application/x-www-form-urlencoded' } }).then(
    (data) => data?.pois?.[0],
  )

export interface RecommendHandRite {
  id: Id
  name?: string
  url?: string
  /** Fen. */
  price?: number
  spuId?: Id
  skuId?: Id
}

export const queryRecommendHandRites = (query: { cityCode?: string; pageNo: number; pageSize: number }) =>
  ask<Partial<PagedRecords<RecommendHandRite>>>('//scenic/search/hand-rites/list', query)
