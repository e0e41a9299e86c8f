import { apiPrefixes } from '@/core/config'
import { BusinessType } from '@/core/enums/business-type'
import { convertField } from '@/core/utils/records'
import { pageOrNothing } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** What the main platform keeps of its users: favourites, visits and reviews, over all lines of business. */
const get = <T extends object>(path: string, data: object) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}${path}`, data }).then(pageOrNothing)

/** Something that the user has looked at or kept; each line of business fills its own fields. */
export interface PersonalRecord {
  id: string
  businessType: number
  /** A `HotelSource`, or a kind that its detail page reads. */
  type?: string
  name?: string
  description?: string
  /** The cover. */
  url?: string
  price?: number | string
  productId?: string
  storeId?: string
  skuId?: string
  shopId?: string
  /** `nickname` and `headimgurl` of the user who recommends it, and more for its detail page. */
  extInfo?: Record<string, unknown>
}

export interface FavoriteRecord extends PersonalRecord {
  /** The cover of `Sonvale` items. */
  imageUrl?: string
  merchantId?: string
  subMchId?: string
  favoritesNum?: number
}

export interface BrowsingHistoryRecord extends PersonalRecord {
  browseTime: string
}

/** Lines of business may come as texts. */
const readTypes = <Row extends { businessType: number }, More>(answer?: More & { list?: Row[] }) =>
  answer && { ...answer, list: answer.list?.map((row) => convertField(row, 'businessType', Number)) }

interface RecordsQuery {
  pageNo: number
  pageSize: number
}

const { Hotel, Strategy, Recommend, HotelAndHomestay } = BusinessType

/** Choices that stand for two lines of business; 0 stands for all. */
const businessGroups: Readonly<Record<number, string | undefined>> = {
  [Hotel]: HotelAndHomestay,
  [Strategy]: `${Strategy},${Recommend}`,
}

export const queryUserCollect = ({ bizType, ...query }: RecordsQuery & { bizType?: number }) =>
  get<{ list?: FavoriteRecord[]; hasNextPage?: boolean }>('/userCollect', {
    ...query,
    ...(bizType && { bizType: businessGroups[bizType] ?? bizType }),
  }).then(readTypes)

export const listBrowsingHistory = (query: RecordsQuery) =>
  get<{ list?: BrowsingHistoryRecord[]; total?: number | string }>('/browsingHistory/listBrowsingHistory', query).then(readTypes)

export interface UserCommentRecord {
  id: string
  businessType: number
  name?: string
  publishDate?: string
  comment?: string
  /** Pictures, where `description` holds no media. */
  urls?: string[]
  /** JSON text with `resList`, which is JSON text again. */
  description?: string
  /** Marks out of five. */
  itemScore?: Record<string, number | string | undefined>
  /** The same of an entertainment. */
  rate?: number | string
}

export const listUserComments = (query: RecordsQuery) =>
  get<{ list?: UserCommentRecord[]; total?: number | string }>('/userComment/listUserComment', query).then(readTypes)
