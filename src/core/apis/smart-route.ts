import { apiPrefixes } from '@/core/config'
import type { BusinessType } from '@/core/enums/business-type'
import type { SmartRouteTagColumnType } from '@/core/enums/smart-route'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { dataOr, dataOrNothing, dataOrReject } from './answers'
import { wasDone } from './calls'
import type { FoodCircle } from './food'
import { apiRequest, type CodeEnvelope, type PagedRecords } from './request'

/** Trips that the service plans from a few choices, and those that users keep. */
const get = <T>(path: string, data?: object) => apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/route/${path}`, data })
const post = <T>(path: string, data: object) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/route/${path}`, method: 'POST', data })

/** Never rejects: that no answer came is told here, and nothing comes of it. */
const change = <T>(path: string, data: object) =>
  post<T>(path, data).catch((error: unknown): undefined => void tellMissingAnswer(error))

export interface SmartRouteArea {
  code: string
  name: string
  /** A path below the object-storage prefix `obs`. */
  coverUrl?: string
}

export interface SmartRouteTag {
  id?: string
  /** By which routes know the tag. */
  routeTagId?: string
  tagName: string
  columnType: SmartRouteTagColumnType
  status?: number
}

/** What a trip is planned from. */
export interface SmartRouteAnalysisParams {
  totalDays: number
  areaCodes: string[]
  routeTagList: SmartRouteTag[]
}

/** A stop of a day, and what the search for stops finds. */
export interface SmartRouteProduct {
  productId: string
  businessType: BusinessType
  /** A `HotelSource`. */
  productType?: string
  storeId?: string
  /** For the page of the product. */
  extInfo?: Record<string, unknown>
  name: string
  address?: string
  url?: string
  location?: { lat: number; lng: number }
  /** Metres. */
  preStationDistance?: number
  /** Names the stop within a kept route. */
  productDataId?: string
}

export interface SmartRouteDay {
  routeCode: string
  routeAreaName?: string
  /** Names the day within a kept route. */
  daysDataId?: string
  productList?: SmartRouteProduct[]
  /** Added by the pages. */
  foodCircleList?: FoodCircle[]
}

export interface SmartRouteAlternative {
  totalDays: number
  routeImageUrl?: string
  routeDetailList: SmartRouteDay[]
}

export interface SmartRouteAnalysis {
  totalDays: number
  /** Its areas, each once. */
  areaCodes: { code?: string; name?: string }[]
  routeTagList?: SmartRouteTag[]
  routeAnalysisVOList: SmartRouteAlternative[]
}

export interface SmartRouteDetail extends SmartRouteAlternative {
  id: string
  title: string
  routeTagList?: SmartRouteTag[]
}

export const querySmartRouteAreas = () =>
  get<SmartRouteArea[]>('area/list')
    .then(dataOr<SmartRouteArea[]>([]))
    .catch((): SmartRouteArea[] => [])

export const querySmartRouteTags = () => get<SmartRouteTag[]>('tag/list').then(dataOrNothing)

/** The areas of a route's days, each once. */
const areasOf = (days: readonly SmartRouteDay[]) => [
  ...new Map(days.map(({ routeCode: code, routeAreaName: name }) => [code, { code, name }])).values(),
]

/** Mends lists that didn't come; without an alternative there is no route. */
function withLists({ areaCodes, routeAnalysisVOList = [], ...route }: SmartRouteAnalysis): SmartRouteAnalysis | undefined {
  if (!routeAnalysisVOList.length) return undefined
  const alternatives = routeAnalysisVOList.map(({ routeDetailList = [], ...alternative }) => ({ ...alternative, routeDetailList }))
  return { ...route, areaCodes: areaCodes ?? areasOf(alternatives[0]?.routeDetailList ?? []), routeAnalysisVOList: alternatives }
}

export const analyzeSmartRoute = (params: SmartRouteAnalysisParams) =>
  post<SmartRouteAnalysis>('routeAnalysis', params)
    .then((answer) => ({ ...answer, data: answer.data && withLists(answer.data) }))
    .catch(() => undefined)

export type SmartRouteDraft = SmartRouteAlternative & { title: string }

export const addSmartRoute = (route: SmartRouteDraft) => change('routeAdd', route)
export const updateSmartRoute = (route: SmartRouteDraft & { id: string }) => change('update', route)

export type SavedSmartRoute = Pick<SmartRouteDetail, 'id' | 'title' | 'routeImageUrl'>

export const listSmartRoutes = (query: { pageNo: number; pageSize: number; title?: string }) =>
  get<PagedRecords<SavedSmartRoute> | undefined>('listRoute', query).then(dataOrReject)

/** A kept route; it can be edited like a planned one, whose only alternative it is. */
export async function querySmartRouteDetail(id: string): Promise<(SmartRouteDetail & SmartRouteAnalysis) | undefined> {
  const route = dataOrReject(await get<SmartRouteDetail | undefined>('detail', { id }))
  if (!route) return undefined
  const { totalDays, routeImageUrl, routeDetailList = [] } = route
  return {
    ...route,
    routeDetailList,
    areaCodes: areasOf(routeDetailList),
    routeAnalysisVOList: [{ totalDays, routeImageUrl, routeDetailList }],
  }
}

interface ProductSearch {
  businessTypes: BusinessType[]
  pageSize: number
  pageNo?: number
  cityCode?: string
  name?: string
  /** The kind of entertainment. */
  type?: number
  sortFields?: { name: string }[]
}

export const searchSmartRouteProducts = (search: ProductSearch) =>
  post<PagedRecords<SmartRouteProduct>>('searchProduct', search).then(dataOrNothing)

export const deleteSmartRoute = (id: string) => post('delete', { id }).then(wasDone)
export const deleteSmartRouteDays = (day: { routeId: string; daysDataId?: string }) => change('deleteDays', day)
export const deleteSmartRouteProduct = (stop: { routeId: string; productDataId?: string }) => change('deleteProduct', stop)
