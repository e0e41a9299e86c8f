/*
 * Derives what a search result shows and where it leads: its button, tag, picture, price and
 * target page. The predicates `isStore` and `isMovie` carry the special cases, and `extraInfoOf`
 * reads the details packed into `extInfo`. The functions for display only read the item, while
 * `openResult` adjusts a copy before the jump.
 */
import type { SearchResultItem } from '@/core/apis/home-search'
import { apiPrefixes } from '@/core/config'
import { BusinessType, businessTypeLabels } from '@/core/enums/business-type'
import { EnjoyProductType, enjoyProductTypeOptions } from '@/core/enums/enjoy'
import { FoodModuleType } from '@/core/enums/food'
import { HotelSource } from '@/core/enums/hotel'
import { ImageProcessMode } from '@/core/enums/media'
import { jumpToProductDetail } from '@/core/service/jump-page/products'
import { readRecord } from '@/core/utils/json'
import { isCalendarPriceExpired } from '@/core/utils/price-text'
import { imageProcessSuffix } from '@/core/utils/storage-image'
import { getText } from '@/core/utils/texts'
import { isHttpUrl } from '@/core/utils/url'

export type SearchResult = SearchResultItem

/** `id` of the first category of a homestay. */
export const SearchHomestayCategory = Object.freeze({ HOT: '1', TXFC: '2' })

export const SearchResultAction = Object.freeze({ reservation: '预订', buy: '购买', view: '查看', see: '去看看', buyTickets: '购票' })

interface ExtraInfo {
  repertoryType?: number
  reportUserDate?: string
  rating?: string | number
  cast?: string
  genre?: string
  thirdMovieId?: string
}

export const extraInfoOf = ({ extInfo }: SearchResultItem) => readRecord<ExtraInfo>(extInfo)

/**
 * A food result counts as a store when it has no `storeId`; one with a `storeId` is treated as
 * something to buy.
 */
export const isStore = ({ businessType, storeId }: SearchResultItem) => businessType === BusinessType.Foods && !storeId

/**
 * `type` is turned into text first, so a number matches as well.
 */
export const isMovie = ({ businessType, type }: SearchResultItem) =>
  businessType === BusinessType.Entertainment && String(type) === EnjoyProductType.Movie

const { Bazmoqu, Buy, Entertainment, Foods, Scenic, Travel } = BusinessType
const bought: unknown[] = [Foods, Bazmoqu, Buy]

/**
 * The order matters: a store is also of the line `Foods`, so it has to be caught before `bought`.
 * Only what is left at the end depends on the price, where 0 counts like a missing one.
 */
export function actionOf(item: SearchResultItem): string {
  if (isStore(item)) return SearchResultAction.see
  if (item.businessType === Scenic) return SearchResultAction.reservation
  if (bought.includes(item.businessType)) return SearchResultAction.buy
  if (isMovie(item)) return SearchResultAction.buyTickets
  return item.price ? SearchResultAction.reservation : SearchResultAction.view
}

/**
 * An entertainment type without a matching option gets no tag, and neither does a store.
 */
export function tagOf(item: SearchResultItem): string | undefined {
  if (item.businessType === Entertainment) return enjoyProductTypeOptions.find(({ code }) => code === String(item.type))?.label
  if (item.businessType === Travel) return '包车'
  return isStore(item) ? undefined : businessTypeLabels[item.businessType ?? '']
}

export function pictureOf({ businessType, url }: SearchResultItem): string {
  let address = url ?? ''
  // Food pictures may come as bare paths, which need the prefix of their storage; full addresses
  // stay as they are.
  if (businessType === Foods && !isHttpUrl(address)) address = apiPrefixes.foodObsUrl + address
  if (businessType === Travel && !address) address = `${apiPrefixes.obs}/travel/images/icon-charter-default.png`
  // An address that is still empty is returned as such, without a suffix for resizing.
  return address && address + imageProcessSuffix({ imgUrl: address, w: 368, h: 368 }, ImageProcessMode.m_fill)
}

/** In yuan, or that there is none any more; empty for what is free or has none to show. */
export function priceOf(item: SearchResultItem): string {
  const { price, businessType } = item
  // Comes before the expiry check, so a route priced 0 shows nothing even when its calendar has
  // run out.
  if (!price) return ''
  if (isCalendarPriceExpired({ businessType, extInfo: extraInfoOf(item) })) return getText('noPrice')
  // Whole yuan keep two decimals, others only what they need: 1200 gives "12.00", 1250 gives
  // "12.5".
  return price % 100 ? String(price / 100) : (price / 100).toFixed(2)
}

export function openResult(result: SearchResultItem): void {
  // The changes below stay on this copy, so the result in the list keeps its own ids.
  const item = { ...result }
  if (item.type === HotelSource.hotel) item.skuId = item.storeId
  if (isStore(item)) item.moduleType = FoodModuleType.store
  if (isMovie(item)) item.skuId = extraInfoOf(item).thirdMovieId
  // The id steps in when there is no `skuId`, as for a film whose details lack `thirdMovieId`.
  void jumpToProductDetail(item.skuId || item.id || '', item.businessType ?? '', String(item.type ?? ''), item)
}
