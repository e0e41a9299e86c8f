import type { HikingRouteKind, NoticeType, RequirementType, TreklaActivityStatus, UserActivityStatus } from '@/core/enums/trekla'
import { distanceText } from '@/core/utils/distance'
import { getCachedLocation, locateDevice } from '@/core/utils/location'
import { toGcj02 } from '@/platform/device/gcj02'
import { quiet } from '../calls'
import { ask, askForm, get, type TreklaPage } from './call'

/** Activities: where one walks, and what comes of it. */
export interface TreklaActivityItem {
  id: string
  activityName?: string
  coverImageUrl?: string
  startPoint?: string
  /** Minutes. */
  expectTime?: number
  activityHighlight?: string
  /** Kilometres from the user. */
  activityDistance?: number
  /** 0 to 5. */
  activityDegree?: number
  participateFaceUrlList?: string[]
  participateNumber?: number
  activityFormat?: HikingRouteKind
  requirementType?: RequirementType
  /** Yuan. */
  customTravelPrice?: number
}

export interface PointsDesc {
  totalPoints?: number
  stepLimit?: number
  stepRewardCoefficient?: number
  maxStepPoints?: number
  sumLocationPoints?: number
  finishPoints?: number
}

export interface ActivityDetail {
  id: string
  activityName?: string
  coverImageUrl?: string
  activityStatus?: TreklaActivityStatus
  activityFormat?: HikingRouteKind
  /** Of the user's last attempt; absent when he never took part. */
  hikingStatus?: UserActivityStatus
  /** The user has bought the route of a custom activity. */
  unlockFlag?: boolean
  /** The product that unlocks it. */
  customTravelId?: string
  lineIds?: string[]
  startTime?: string
  endTime?: string
  /** "HH:mm" or "HH:mm:ss", each day. */
  clockStartTime?: string
  clockEndTime?: string
  /** Attempts so far, and how many there may be; 0 for any number. */
  partakeCount?: number
  totalLimit?: number
  /** The activity is offered. */
  activityShelfStatus?: boolean
  activityDegree?: number
  activityDegreeDesc?: string
  rewardPoints?: number
  minimumAge?: number
  maximumAge?: number
  activityIntro?: string
  /** How many points complete the challenge. */
  requirementClock?: number
  pointsDesc?: PointsDesc
}

/** A place on the way; GCJ-02. */
export interface ClockPoint {
  id: string
  longitude: number
  latitude: number
  locationName?: string
  locationDesc?: string
  /** Addresses with commas between them. */
  photoUrls?: string
  iconUrl?: string
  mustClockFlag?: boolean
  rewardPoints?: number
  /** Of an attempt: 1 once it has counted. */
  clockStatus?: number
}

export interface RoutePlanningInfo {
  /** Seconds and metres. */
  duration?: number
  distance?: number
  points?: { lng: number; lat: number }[]
}

export interface ActivityLine {
  id: string
  locationList?: ClockPoint[]
  /** The ways between neighbouring points. */
  routePlanningInfoList?: RoutePlanningInfo[]
  photoUrl?: string
}

interface Position {
  latitude: number
  longitude: number
}

/** Lists are ordered by where the user is. */
async function fromHere<Q extends object>(query: Q) {
  const { longitude: userLongitude, latitude: userLatitude } = await getCachedLocation(120)
  return { ...query, userLongitude, userLatitude }
}

export const queryActivityListByIds = async (query: { activityIds: string[]; pageCurrent: number; pageSize: number }) =>
  (await ask<Partial<TreklaPage<TreklaActivityItem>> | undefined>('/activity/config/list', await fromHere(query)))?.records ?? []

export interface ActivityListQuery {
  pageCurrent: number
  cityCode: string
  areaCode: string
  sortType: number
  activityType: string
}

export const queryActivityListNew = async (query: ActivityListQuery) =>
  ask<TreklaPage<TreklaActivityItem> | undefined>('/activity/config/listNew', await fromHere({ ...query, pageSize: 10 }))

export async function getActivityDetail(activityId: string): Promise<ActivityDetail | undefined> {
  const [detail, pointsDesc] = await Promise.all([
    get<ActivityDetail | undefined>('/activity/detailById', { activityId }),
    // Both refuse with the same words.
    ask<PointsDesc | undefined>('/activity/points/detailById', { activityId }, { method: 'GET', ...quiet }),
  ])
  return detail && { ...detail, pointsDesc }
}

export const getActivityLineDetail = (query: { activityId: string; lineId: string }) =>
  get<ActivityLine | undefined>('/activity/line/detailById', query)

/** Answers the id of the attempt; nothing where the route must be bought first. */
export const startGame = (activityId: string) => get<string | undefined>('/activity/startGame', { activityId })

export interface ClockIn extends Partial<Position> {
  activityId: string
  lineId: string
  locationId: string
  userActivityId: string
}

export interface ClockInResult {
  /** Set when it counted. */
  clockStatus?: number
  userClockRecordId?: string
  hikingStatus?: UserActivityStatus
  timeSpent?: number | string
  finishTime?: string
}

/** Whether the user is near enough is the service's to say. The page tells why it refuses. */
export async function clockIn({ longitude, latitude, ...clock }: ClockIn): Promise<ClockInResult | undefined> {
  const position = longitude && latitude ? { longitude, latitude } : await locateDevice()
  if (!position) throw new Error('获取位置失败')
  const data = { ...clock, userLongitude: position.longitude, userLatitude: position.latitude }
  return ask('/activity/clockIn', data, quiet)
}

/** How far it is, with its unit. Phones measure another grid than the maps that the points stand on. */
export const distanceTo = (point: ClockPoint, position: Position): string => distanceText(point, toGcj02(position))

export const queryUserActivityLines = async (activityId: string, userActivityId: string): Promise<ActivityLine[]> =>
  (await get<ActivityLine[] | undefined>('/activity/user/line/list', { activityId, userActivityId })) ?? []

export interface WalkingRoute {
  /** Metres and seconds. */
  distance?: number
  duration?: number
  points: Position[]
}

interface WalkingAnswer {
  info: string
  route: { paths: { distance?: string; duration?: string; steps: { polyline: string }[] }[] }
}

const numberOf = (text?: string) => (text ? Number(text) : undefined)

/** Both ends are "longitude,latitude". The answer is the JSON text of a map service. */
export async function planWalkingRoute(ends: { origin: string; destination: string }): Promise<WalkingRoute> {
  const answer = JSON.parse(await ask<string>('/api/route/walking', ends)) as WalkingAnswer
  const path = answer.info === 'ok' ? answer.route.paths[0] : undefined
  if (!path) throw Object.assign(new Error('planWalkingRoute:fail'), { answer })
  const points = path.steps.flatMap(({ polyline }) => polyline.split(';')).map((pair) => {
    const [longitude = 0, latitude = 0] = pair.split(',').map(Number)
    return { longitude, latitude }
  })
  return { distance: numberOf(path.distance), duration: numberOf(path.duration), points }
}

export const getSystemConfig = (type: NoticeType) =>
  askForm<{ type: NoticeType; content?: string } | undefined>('/systemConfig/getSystemConfig', { type })

export interface FreeWalkRecord {
  id: string
  remark?: string
  createTime?: string
  points?: number
}

export const getFreeWalkListForPage = (query: { pageCurrent: number; pageSize: number }) =>
  ask<TreklaPage<FreeWalkRecord> | undefined>('/userWeChatSteps/getFreeWalkListForPage', query)

/** How many steps make a point, and how many count in a day. */
export const getWechatStepsPointsRule = () =>
  ask<{ steps: number; stepsLimit: number } | undefined>('/pointsRule/getWechatStepsPointsRule')
