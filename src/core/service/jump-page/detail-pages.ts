/*
 * Maps a product to the address of its page. The table at the end is keyed by line of business,
 * and each row is a function of the id, the item and the source that returns the address or a
 * promise of it. Nothing here navigates: jumpToProductDetail picks the row and hands its result to
 * followTap, which waits and opens it. In-app pages come from pageUrl, while food and film sites
 * are wrapped by webViewUrl.
 */
import { pageUrl } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { BusinessType, SubBusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { FoodModuleType } from '@/core/enums/food'
import { HotelSource } from '@/core/enums/hotel'
import { activityCalendarDetailUrl } from '@/core/service/links/app-pages'
import { foodPackageDetailUrl, foodStoreUrl, movieTheaterUrl } from '@/core/service/links/food-and-movie-sites'
import { decorateMovieUrl, h5LinkPageUrl } from '@/core/service/links/partner-sites'
import { bazmoquGoodsUrl } from '@/core/service/links/sibling-shop'
import { webViewUrl } from '@/core/service/links/web-view'
import { buildQuery } from '@/core/utils/query'

/**
 * Long ids such as 1955196417245425666 exceed what a JavaScript number holds exactly, so they must
 * stay text.
 */
export type Id = string | number

/** What listings, banners and favourites know of a product; each line of business reads its own fields. */
export interface ProductItem {
  id?: Id
  spuId?: Id
  skuId?: Id
  storeId?: Id
  subBizType?: Id
  /** Scenic spots, venues. */
  reservationId?: Id
  isOld?: Id | boolean
  /** Food: a store or a package. */
  moduleType?: string
  storePrecedentType?: Id
  /** Kind of an entertainment product, source of a hotel. */
  type?: Id
  title?: string
  /** A query that is ready to follow "id". */
  moreParameter?: string
  collectTime?: string
}

/**
 * The id is the one the jump was asked for and can differ from item.id: a food package 9 with
 * item.id 4 opens package 9 of store 4.
 */
interface Product {
  id: Id
  item: ProductItem
  source: string
}

const hotelPage = (kind: string, id: Id) => pageUrl(`/sub/hotel/pages/home/${kind}/index`, { id })

const hotelKinds: Readonly<Record<string, string | undefined>> = {
  [HotelSource.hotel]: 'details',
  [HotelSource.pms]: 'pms-details',
}

const homestayKinds: Readonly<Record<string, string | undefined>> = {
  [SubBusinessType.HomestayHotel]: 'details',
  [SubBusinessType.HomestayPmsHotel]: 'pms-details',
}

/**
 * Either sign is enough for the PMS page. Both sides are compared as text because subBizType
 * arrives as 33 or "33".
 */
function hotelDetail({ id, item, source }: Product): string {
  const isPms = source === HotelSource.pms || String(item.subBizType) === String(SubBusinessType.HomestayPmsHotel)
  return hotelPage(isPms ? 'pms-details' : 'details', id)
}

/**
 * A known source wins over the sub type: source "pms" with subBizType 32 gives pms-details. With
 * an empty source, 34 is in neither table and falls through to hot-sale-details.
 */
const homestayDetail = ({ id, item, source }: Product) =>
  hotelPage(hotelKinds[source] ?? homestayKinds[item.subBizType ?? ''] ?? 'hot-sale-details', id)

function foodDetail({ id, item }: Product): string {
  const storeId = item.storeId || item.id
  const isStore = item.moduleType === FoodModuleType.store
  return webViewUrl(isStore ? foodStoreUrl(storeId) : foodPackageDetailUrl(storeId, id, item.storePrecedentType || undefined))
}

function entertainmentDetail({ id, item }: Product): string {
  // A missing type becomes the text "undefined", matches no case and ends at the venue page.
  const type = String(item.type)
  const isPerformance = String(item.subBizType) === String(SubBusinessType.EntertainmentPerform)
  if (type === EnjoyProductType.Activity || isPerformance) {
    return pageUrl('/sub/enjoy/pages/g-activity/detail', { id, mchId: item.storeId ?? '' })
  }
  // Tested after performances, so a performance opens the activity page whatever its type says.
  if (type === EnjoyProductType.Movie) return webViewUrl(decorateMovieUrl(movieTheaterUrl(id)), item.title)
  return pageUrl('/sub/enjoy/pages/g-venue/detail', { id, reservationId: item.reservationId })
}

/** Line of business → the page of one of its products. A line without a row opens nothing. */
export const detailPages: Readonly<Record<string, ((product: Product) => string | Promise<string>) | undefined>> = {
  [BusinessType.Scenic]: ({ id, item: { reservationId, isOld } }) =>
    pageUrl('/sub/ticket/pages/detail/index', { scenicId: id, reservationId, isOld }),
  [BusinessType.Hotel]: hotelDetail,
  [BusinessType.Homestay]: homestayDetail,
  [BusinessType.Route]: ({ id }) => pageUrl('/sub/road/pages/product-detail/index', { id }),
  [BusinessType.Travel]: ({ id }) => pageUrl('/sub/travel/pages/charter/detail', { routeId: id }),
  [BusinessType.Foods]: foodDetail,
  // Reads the item alone and ignores the id of the jump; with only spuId 6 the query carries
  // itemId=6.
  [BusinessType.Buy]: ({ item }) =>
    h5LinkPageUrl({ h5URL: `${apiPrefixes.shoppingDomain}goods${buildQuery({ itemId: item.id || item.spuId })}` }),
  // Here spuId comes before id, the reverse of the row above.
  [BusinessType.Bazmoqu]: ({ item }) => bazmoquGoodsUrl(item.spuId || item.id, item.skuId),
  [BusinessType.Entertainment]: entertainmentDetail,
  [BusinessType.Strategy]: ({ id }) => pageUrl('/sub/strategy/pages/strategy-detail/index', { id }),
  // Appended as it is, without encoding, so it has to bring its own leading "&".
  [BusinessType.Recommend]: ({ id, item }) => pageUrl('/sub/show/pages/details/index', { id }) + (item.moreParameter ?? ''),
  [BusinessType.Activity]: ({ id, item }) => activityCalendarDetailUrl({ id, date: item.collectTime }),
  [BusinessType.ExcitingVideo]: ({ id }) => pageUrl('/sub/living/pages/wonderful-video/index', { vid: id }),
}
