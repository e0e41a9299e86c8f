import type { HotelItemType } from '@/core/enums/hotel'
import { ask, askForm, get, type Id } from './call'

/** Hotels, homestays and packages as lists show them. Money is fen. */
export interface HotelListItem {
  id: Id
  type: HotelItemType
  name?: string
  pictureUrl?: string
  /** A `HotelKind`. */
  hotelType?: string
  hotelStar?: number
  hotelStarName?: string
  hotelScore?: Id
  /** The business area nearby. */
  businessName?: string
  areaName?: string
  /** For the nights asked for; absent or 0 where nothing is offered. */
  price?: number
  isCollect?: boolean | number
  /** The supplier's hotel behind the item. */
  hotelId?: Id
  /** A `BusinessType`. */
  linkBusinessLine?: number | string
  tagName?: string
}

export interface HotelPageInfo<Item = HotelListItem> {
  list?: Item[]
  total?: number
  isLastPage?: boolean
  hasNextPage?: boolean
}

/** What all searches take; bounds of prices are fen. */
export interface HotelQuery {
  pageNum: number
  pageSize: number
  /** 1 as the service thinks best, 2 cheapest first, 3 dearest first. */
  sortType?: Id
  keyword?: string
  /** "YYYY-MM-DD" */
  beginDate?: string
  endDate?: string
  minPrice?: string
  maxPrice?: string
}

/** The hotels that operators have put together under a tag. */
export const searchHomeStayIndex = (
  query: HotelQuery & { tagKey?: string; addressCode?: string; isCollect?: number; isSortByDecoration?: number },
) => ask<{ pageInfo?: HotelPageInfo }>('/es/searchHomeStayIndex', query)

export interface HotelHomeSearch {
  pageInfo?: HotelPageInfo
  /** The other kind has hits as well. */
  isExistTxfcHomeStayHotel?: boolean
  isExistHotel?: boolean
}

/** Hotels or homestays of a place; `hotelType` is 1 or 2. */
export const searchHomeIndexV2 = (query: HotelQuery & { hotelType: number; addressCode?: string; hotelStar?: number }) =>
  ask<HotelHomeSearch>('/es/searchHomeIndexV2', query)

/** Suppliers' hotels come with names of their own for three fields. */
type BusinessAreaHotel = HotelListItem & { hotelName?: string; hotelPicUrl?: string; lowestPrice?: number }

export async function searchHotels(query: HotelQuery & { areaCode?: string; txfcBusinessId?: string }): Promise<HotelPageInfo> {
  const { list = [], ...page } = (await ask<HotelPageInfo<BusinessAreaHotel>>('/es/searchHotels', query)) ?? {}
  return {
    ...page,
    list: list.map(({ hotelName: name, hotelPicUrl: pictureUrl, lowestPrice: price, ...hotel }) => ({ ...hotel, name, pictureUrl, price })),
  }
}

/** A hotel, homestay or package that a word could mean. */
export interface HotelSearchHit {
  type: HotelItemType
  id: Id
  itemId?: Id
  /** Hotels and homestays. */
  hotelName?: string
  /** Packages. */
  itemName?: string
  hotelPicUrl?: string
  address?: string
  lowestPrice?: number
}

/** Without a `tabType` among all kinds; "1" are hotels, "2" homestays. */
export const associateSearch = (query: { keyword: string; tabType?: string }) => ask<HotelSearchHit[]>('/es/associateSearch', query)

export interface CityBusinessArea {
  txfcBusinessId: Id
  businessAreaName?: string
  pictureUrl?: string
}

export const listBusinessAreaByAddressCode = (addressCode: string) =>
  get<CityBusinessArea[]>('/cityBusinessArea/listByAddressCodeV2', { addressCode })

export interface HotelArea {
  name: string
  code: string
}

export interface DictArea {
  name: string
  code: string
  provinceName?: string
  cityName?: string
  cityCode?: string
  latitude?: number
  longitude?: number
}

export interface PinyinCityGroup {
  /** Their first letter. */
  shortPinyin: string
  dictAreaList?: DictArea[]
}

export const queryListGroupByPinyin = (provinceCode: string) => ask<PinyinCityGroup[]>('/dictArea/queryListGroupByPinyin', { provinceCode })

export const selectAddressByParentCode = (parentCode: string) => askForm<HotelArea[]>('/address/selectByParentCode', { parentCode })
