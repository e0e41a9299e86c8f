import { BusinessType } from './business-type'
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** `type` of entertainment in listings, filters and favourites; goods and orders use `EnjoyProductTypeCode`. */
export const EnjoyProductType = makeEnum({ Museums: '1', Exhibitions: '2', Activity: '3', Movie: '4' })
export type EnjoyProductType = EnumValue<typeof EnjoyProductType>

/** Product type codes of goods and orders. */
export const EnjoyProductTypeCode = makeEnum({ Museums: '01', Exhibitions: '02', Activity: '03', Movie: '04' })
export type EnjoyProductTypeCode = EnumValue<typeof EnjoyProductTypeCode>

/** Both codes of a kind: `value` as in goods and orders, `code` as in listings. */
export const enjoyProductTypeOptions: readonly {
  readonly value: EnjoyProductTypeCode
  readonly code: EnjoyProductType
  readonly label: string
}[] = [
  { value: EnjoyProductTypeCode.Museums, code: EnjoyProductType.Museums, label: '博物馆' },
  { value: EnjoyProductTypeCode.Exhibitions, code: EnjoyProductType.Exhibitions, label: '展览馆' },
  { value: EnjoyProductTypeCode.Activity, code: EnjoyProductType.Activity, label: '演艺活动' },
  { value: EnjoyProductTypeCode.Movie, code: EnjoyProductType.Movie, label: '电影' },
]

export const ShowCategory = makeEnum({
  VocalConcert: 1,
  MusicFestival: 2,
  TheatrePerformance: 3,
  LanguagePerformance: 4,
  AmusementPark: 5,
  Livehouse: 6,
  Movie: 20,
  Venue: 21,
  ENT: 22,
})
export type ShowCategory = EnumValue<typeof ShowCategory>

/** The shows behind the business types that name a kind of show. */
export const businessTypeShowCategories = byCode<ShowCategory>({
  [BusinessType.Movie]: ShowCategory.Movie,
  [BusinessType.Concert]: ShowCategory.VocalConcert,
  [BusinessType.MusicFestival]: ShowCategory.MusicFestival,
  [BusinessType.Livehouse]: ShowCategory.Livehouse,
  [BusinessType.StagePerformance]: ShowCategory.TheatrePerformance,
  [BusinessType.SpeechPerformance]: ShowCategory.LanguagePerformance,
  [BusinessType.Exhibition]: ShowCategory.Venue,
  [BusinessType.LeisureActivities]: ShowCategory.ENT,
})

/** `status` of goods; venues count the other way round. */
export const GoodsStatus = makeEnum({ Enabled: 0, Disabled: 1 })
export type GoodsStatus = EnumValue<typeof GoodsStatus>

export const VenueStatus = makeEnum({ Enabled: 1, Disabled: 0 })
export type VenueStatus = EnumValue<typeof VenueStatus>

export const DeletedFlag = makeEnum({ NotDeleted: 0, Deleted: 1 })
export type DeletedFlag = EnumValue<typeof DeletedFlag>

/** State of a favourite, and what to send to change it. */
export const CollectAction = makeEnum({ Collected: 1, UnCollected: 2 })
export type CollectAction = EnumValue<typeof CollectAction>

/** One visitor a ticket, or `peopleNum` of them. */
export const EnjoyTicketType = makeEnum({ Single: 1, Multiple: 2 })
export type EnjoyTicketType = EnumValue<typeof EnjoyTicketType>

/** Whether a session has to be chosen for a ticket. */
export const SessionConsume = makeEnum({ Not: 0, Yes: 1 })
export type SessionConsume = EnumValue<typeof SessionConsume>

export const TicketValidityType = makeEnum({ TimeRange: 0, DayRange: 1 })
export type TicketValidityType = EnumValue<typeof TicketValidityType>

/** Which stock bounds a ticket. */
export const RepertoryType = makeEnum({ Total: 1, Day: 2, Both: 3 })
export type RepertoryType = EnumValue<typeof RepertoryType>

/** Of an activity that makes goods cheaper. */
export const DiscountActivityStatus = makeEnum({ Enabled: 1 })
export type DiscountActivityStatus = EnumValue<typeof DiscountActivityStatus>

/** Whether an activity can be bought now; every other value says that it can't. */
export const EnjoyInventoryType = makeEnum({ OnSale: 2, Withdrawn: 5 })
export type EnjoyInventoryType = EnumValue<typeof EnjoyInventoryType>

/** Films that run, and those that can only be booked ahead. */
export const MovieReleaseType = makeEnum({ HotShow: 1, Presell: 2 })
export type MovieReleaseType = EnumValue<typeof MovieReleaseType>

/** What a row of a decorated goods list is. */
export const EnjoyGoodsCategory = makeEnum({ Venue: 1, SetMenu: 2, Activity: 3, Film: 4 })
export type EnjoyGoodsCategory = EnumValue<typeof EnjoyGoodsCategory>

export const EnjoySearchSortType = makeEnum({ MovieReleaseDateDesc: 1, Activity: 2, Venue: 3, Ent: 4, Default: 5 })
export type EnjoySearchSortType = EnumValue<typeof EnjoySearchSortType>

/** What a leisure store offers. */
export const EnjoyPackageType = makeEnum({ Food: 1, Ent: 2, DiscountCoupon: 3 })
export type EnjoyPackageType = EnumValue<typeof EnjoyPackageType>
