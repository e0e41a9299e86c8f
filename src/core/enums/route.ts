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
