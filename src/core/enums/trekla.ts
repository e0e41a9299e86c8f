import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Field `requirementType`: what entry to an activity takes. */
export const RequirementType = makeEnum({ free: 0, treklaGrowthValue: 1, audit: 2, pay: 3, auditAndPay: 4 })
export type RequirementType = EnumValue<typeof RequirementType>

/** Field `activityStatus`. */
export const TreklaActivityStatus = makeEnum({ notStart: 0, inProgress: 1, ended: 2, terminated: 3 })
export type TreklaActivityStatus = EnumValue<typeof TreklaActivityStatus>

/** Field `hikingStatus`: how far the user's own attempt is. */
export const UserActivityStatus = makeEnum({
  inProgress: 0,
  completed: 1,
  timeoutUncompleted: 2,
  ended: 3,
  terminated: 4,
  notStart: 5,
  refunded: 6,
})
export type UserActivityStatus = EnumValue<typeof UserActivityStatus>

/** Field `activityFormat`; the route of a custom one is bought. */
export const HikingRouteKind = makeEnum({ line: 'LINE', custom: 'CUSTOM' })
export type HikingRouteKind = EnumValue<typeof HikingRouteKind>

export const HikingType = makeEnum({ park: 'PARK', citywalk: 'CITYWALK', mountain: 'MOUNTAIN', explore: 'EXPLORE' })
export type HikingType = EnumValue<typeof HikingType>

export const hikingTypeText = byCode({
  [HikingType.park]: '景区徒步',
  [HikingType.citywalk]: '城市微旅行',
  [HikingType.mountain]: '赛事级',
  [HikingType.explore]: '山地路线',
})

/** The texts that operators keep. */
export const NoticeType = makeEnum({ Disclaimer: 1, GeneralNotes: 2, RiskPrevention: 3, BookingInfo: 4, PointsInstruction: 5 })
export type NoticeType = EnumValue<typeof NoticeType>

/** The time that a board counts. */
export const RankingRange = makeEnum({ Day: 1, Month: 2, Season: 3, Year: 4 })
export type RankingRange = EnumValue<typeof RankingRange>

/** What the user allows, by the names of the platform. */
export const AuthScope = makeEnum({ UserLocation: 'scope.userLocation', Werun: 'scope.werun', WritePhotosAlbum: 'scope.writePhotosAlbum' })
export type AuthScope = EnumValue<typeof AuthScope>
