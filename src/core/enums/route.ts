import { makeEnum, type EnumValue } from './make-enum'

/** What `purchaseQuantiyAtMost` counts: orders of a user, or pieces of an order. */
export const RoutePurchaseLimitType = makeEnum({ no: 0, user: 1, order: 2 })
export type RoutePurchaseLimitType = EnumValue<typeof RoutePurchaseLimitType>

/** `orderType` of the items of an order. */
export const RouteTicketType = makeEnum({ adult: 1, child: 2 })
export type RouteTicketType = EnumValue<typeof RouteTicketType>

/** How stock and price of a product are kept. */
export const RepertoryType = makeEnum({
  unlimit: 0,
  limit: 1,
  dayLimit: 2,
  limitAndDay: 3,
  oneZero: 4,
  calendarPrice: 5,
})
export type RepertoryType = EnumValue<typeof RepertoryType>

/** What becomes of tickets `autoCheckDays` after they expire. */
export const ExpireSetting = makeEnum({ autoRefund: 0, autoCheck: 1 })
export type ExpireSetting = EnumValue<typeof ExpireSetting>

/** `businessTypeId` of a route product. */
export const ProductBusinessTypeId = makeEnum({ ticket: '1', thermal: '2', coupon: '3', hotel: '4', goods: '5' })
export type ProductBusinessTypeId = EnumValue<typeof ProductBusinessTypeId>

/** The shop that stands beside a route: its own seller's (no), or the one that `procureVo` names (yes). */
export const ProductAuthedFlag = makeEnum({ no: 0, yes: 1 })
export type ProductAuthedFlag = EnumValue<typeof ProductAuthedFlag>

/** Routes that are sold by the day of departure. */
export const NeedUseDateFlag = makeEnum({ no: 0, yes: 1 })
export type NeedUseDateFlag = EnumValue<typeof NeedUseDateFlag>

/** How lists of routes are sorted. */
export const RouteSortType = makeEnum({ intelligence: 9, lowPrice: 8, highPrice: 7 })
export type RouteSortType = EnumValue<typeof RouteSortType>

export const routeSortOptions: readonly { readonly value: number; readonly label: string }[] = [
  { value: RouteSortType.intelligence, label: '智能排序' },
  { value: RouteSortType.lowPrice, label: '低价优先' },
  { value: RouteSortType.highPrice, label: '高价优先' },
]

/** The same for the routes of a shop or a destination. */
export const shopProductSortOptions: typeof routeSortOptions = [
  { value: 1, label: '评分-从高到低排序' },
  { value: 2, label: '评分-从低到高排序' },
  { value: 3, label: '销量-从高到低排序' },
  { value: 4, label: '销量-从低到高排序' },
]

/** What is recommended; the same codes name the whole list as `categoryType`. */
export const RouteRecommendation = makeEnum({ hot: '1-1', boutique: '1-2', season: '2-1', red: '2-2', study: '2-3', custom: '3-1' })
export type RouteRecommendation = EnumValue<typeof RouteRecommendation>
