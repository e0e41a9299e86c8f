import type { UserActivityStatus } from '@/core/enums/trekla'
import { ask, askForm, get, type TreklaPage } from './call'

/** What the hiking service knows of the user. */
export interface TreklaUserInfo {
  userNick?: string
  avatar?: string
  /** The picture of his present medal. */
  triumphIcon?: string
}

export interface CheckInDay {
  /** "YYYY-MM-DD". */
  checkInDate: string
  isCheckIn?: boolean
}

export interface WeekCheckInInfo {
  /** From Monday to Sunday. */
  list?: CheckInDay[]
  /** Days in a row. */
  concDays?: number
}

/** A medal with up to three conditions, each a flag with its number. */
export interface MedalRecord {
  id: string
  medalName?: string
  medalIcon?: string
  medalDescribe?: string
  dailyCheckInFlag?: boolean
  dailyCheckInNum?: number
  completeDifferentCityWorkFlag?: boolean
  completeDifferentCityWorkNum?: number
  completeOfficialCertificationFlag?: boolean
  completeOfficialCertificationNum?: number
}

export interface MedalCollection {
  myList?: MedalRecord[]
  otherList?: MedalRecord[]
}

export interface PointsInfo {
  availablePoints?: number
  frozenPoints?: number
}

export interface PointsDetailRecord {
  description?: string
  logCreateTime?: string
  /** May have its sign. */
  changePoints?: string | number
  /** 1 for what came or went, 3 for what was frozen or set free. */
  type?: number
  /** 1 for what came, 2 for what went. */
  operation?: number
}

export interface PointsQuery {
  page: number
  limit: number
  type?: number
  operation?: number
}

/** One attempt at an activity. */
export interface ActivityRecord {
  userActivityId: string
  activityId: string
  activityName?: string
  coverImageUrl?: string
  hikingStatus?: UserActivityStatus
  /** The activity is still offered. */
  activityShelfStatus?: boolean
  /** Seconds. */
  timeSpent?: number | string
  finishTime?: string
}

/** A number says that it counted. */
export const userCheckIn = () => askForm<number | undefined>('/userCheckIn/checkIn').then((points) => points || 0)

/** Guests may ask, too. */
export const getOneWeekCheckInList = (): Promise<WeekCheckInInfo> =>
  askForm<WeekCheckInInfo | undefined>('/userCheckIn/getOneWeekCheckInList').then((week) => week || { list: [], concDays: 0 })

export const getYearCheckInList = (year: number) =>
  askForm<CheckInDay[] | undefined>('/userCheckIn/getYearCheckInList', { year }).then((days) => days || [])

export const getTreklaCurrentUser = () => get<TreklaUserInfo | undefined>('/userInfo/getCurrentUser')
export const myleMedalColction = () => get<MedalCollection | undefined>('/medalCollection/myList')
export const allMedalColction = () => get<MedalRecord[] | undefined>('/medalConfig/allList').then((medals) => medals || [])

export const activityRecord = (query: { pageCurrent: number; pageSize: number }) =>
  ask<TreklaPage<ActivityRecord> | undefined>('/activity/user/active/list', query)

export const getCurrentUserPointsInfo = () => askForm<PointsInfo | undefined>('/userPoints/getCurrentUserPointsInfo')
export const getUserPointsList = (query: PointsQuery) =>
  ask<TreklaPage<PointsDetailRecord> | undefined>('/userPoints/getCurrentUserPointsDetailList', query)

/** True when the user came by the invitation; false when he hiked before. */
export const addInvitationAssociation = (invitation: { initiatingUser?: string }) =>
  ask<boolean | undefined>('/invitationAssociation/addAssociation', invitation)
