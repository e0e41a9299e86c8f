import { showToast } from '@/platform/feedback'
import { getCachedLocation } from '@/core/utils/location'
import { dataOrReject, isSuccess } from '../answers'
import { quiet } from '../calls'
import { ask, get, send, type Id } from './call'

export const queryScenicSearchHistory = () =>
  get<string[]>('/scenic-travel-api/scenic/search/history')

export const clearScenicSearchHistory = () => send('/scenic-travel-api/scenic/search/history/clear', [])

export interface HotRecommend {
  id?: string
  scenicShortName?: string
  scenicId?: string
  reservationId?: string
}

export const queryScenicHotRecommends = () =>
  ask<HotRecommend[]>('/scenic-travel-api/hotRecommend/listAll', { publishStatus: 1 })

export interface LabelOption {
  value: string
  label: string
}

/** The labels to filter by, after "全部"; none at all when there are no labels. */
export async function queryScenicLabelOptions(): Promise<LabelOption[]> {
  const labels = (await ask<{ id: string; name: string }[]>('/scenic-travel-api/scenicLabelSetting/list')) ?? []
  const options = labels.map(({ id, name }) => ({ value: id, label: name }))
  return options.length > 0 ? [{ value: '', label: '全部' }, ...options] : []
}

export interface DictArea {
  code: string
  name: string
  children?: DictArea[]
}

/** The counties of a city. */
export const queryDictAreaTreeNew = (code: Id): Promise<DictArea[]> =>
  ask<DictArea[]>('/fundamental/position/getDictAreaTreeNew', { code, level: 1 })
    .then((areas) => areas ?? [])

/** A spot in a list. */
export interface ScenicListItem {
  scenicId: string
  reservationId?: string
  isOld?: number | string
  coverPath?: string
  scenicName?: string
  browseCount?: number
  /** A `ScenicGrade` code. */
  scenicLevel?: string
  areaTag?: string[]
  openingTime?: string
  endingTime?: string
  /** Metres from where the search was asked. */
  distance?: number
  /** A `ScenicReservationType`. */
  reservationType?: number
  /** Fen. */
  minPrice?: number
}

export interface SpecialDocumentScenic extends ScenicListItem {
  subMerchantId?: string
  specialDocumentProductList?: { productId: string; name?: string; price?: number }[]
}

interface Page<T> {
  current?: number
  pages?: number
  size?: number
  total?: number
  records?: T[]
}

/** `located`: the phone's own position was known, so distances mean something. */
export type LocatedPage<T> = Page<T> & { located: boolean }

/** Spots near the user; a refusal is told to him. */
export async function searchScenic(query: object): Promise<LocatedPage<ScenicListItem>> {
  const { longitude, latitude, located } = await getCachedLocation()
  const answer = await send<Page<ScenicListItem>>('/scenic-travel-api/scenic/search/do', { ...query, longitude, latitude }, quiet)
  if (!isSuccess(answer)) showToast({ title: answer.message || '未知错误', icon: 'none' })
  return { ...dataOrReject(answer), located }
}

/** Spots that have tickets for holders of a discount certificate. */
export async function searchSpecialDocumentScenic(query: object): Promise<LocatedPage<SpecialDocumentScenic>> {
  const { longitude, latitude, located } = await getCachedLocation()
  const path = '/scenic-travel-api/scenic/search/specialDocument'
  return { ...(await ask<Page<SpecialDocumentScenic>>(path, { ...query, longitude, latitude })), located }
}
