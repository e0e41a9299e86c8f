import { apiPrefixes, appConfig } from '@/core/config'
import { currentSession } from '@/core/session-token'
import { dataOrNothing, dataOrReject, isSuccess, pageOrNothing, refusedToken, type Answer } from './answers'
import type { CouponRecord } from './coupon-record'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'

/** The member platform: grades, points and what they bring. It has tokens of its own, which the account platform vouches for. */
const { httpServer, member, pointServer } = apiPrefixes

const ask = <T>(request: ApiRequest): Promise<Answer<T>> =>
  apiRequest<CodeEnvelope<T>>({ ...request, isMember: true, headers: { appKey: appConfig.viz } })

const queryMemberPlatformTicket = () =>
  apiRequest<CodeEnvelope<{ ticket: string }>>({
    url: `${httpServer}/sso/platIndex`,
    data: { appKey: appConfig.memberViz, endpoint: appConfig.memberEndpoint },
  })

/** The answer's header is the new token. The ticket comes ready for the address. */
const exchangeMemberTicket = (ticket = '') => ask({ url: `${member}/sso/ticket?ticket=${ticket}` })

async function renewToken(): Promise<boolean> {
  const ticket = await queryMemberPlatformTicket()
  return isSuccess(ticket) && isSuccess(await exchangeMemberTicket(ticket.data?.ticket))
}

let renewal: { session?: number; done: Promise<boolean> } | undefined

/** Gets a member token; calls that need one at the same time share it. False when the platform lets nobody in, and for a guest. */
export function enterMemberPlatform(): Promise<boolean> {
  const session = currentSession()
  if (!session) return Promise.resolve(false)
  if (renewal?.session === session) return renewal!.done
  const done = renewToken().finally(() => {
    if (renewal?.done === done) renewal = undefined
  })
  renewal = { session, done }
  return done
}

/** A token that is refused is renewed, once. */
async function call<T>(path: string, request: Omit<ApiRequest, 'url'> = {}, prefix = member): Promise<Answer<T>> {
  const whole = { ...request, url: prefix + path }
  const answer = await ask<T>(whole)
  return answer.code === refusedToken && (await enterMemberPlatform()) ? ask<T>(whole) : answer
}

export interface MemberBenefit {
  id: string
  benefitName: string
  description?: string
  /** A path below `pointImgObsUrl`. */
  image?: string
}

export interface MemberInfo {
  id: string
  /** 0: frozen, earns nothing. */
  status?: number
  points?: number
  growValue?: number
  nextGradeGrowValue?: number
  /** Counts from 1; 0 or absent: none. */
  grade?: number
  currentGrade?: string
  signRemindFlag?: number
  backgroundImage?: string
  benefitList?: MemberBenefit[]
  upgradeGift?: { couponList?: unknown[]; points?: number; growValue?: number }
}

export const queryMemberInfo = () => call<MemberInfo>('/memberInfo/getMemberInfo').then(dataOrNothing)

export const updateMemberInfo = (change: { id: string; signRemindFlag: number }) =>
  call('/memberInfo/update', { method: 'PUT', data: change }).then(isSuccess)

export interface WeekSignRecord {
  isSign: number
  points: number
}

/** Seven days, Monday first. */
export const queryMemberWeekSignRecord = () => call<WeekSignRecord[]>('/memberSign/signRecordWeek').then(dataOrNothing)
export const memberSignIn = () => call('/memberSign/signIn', { method: 'POST' }).then(isSuccess)

export interface MemberTask {
  id: string
  taskName: string
  pointValue: number
  /** A `MemberTaskStatus`. */
  status: number
  /** A `MemberTaskScene`. */
  sceneCode: string
  /** The page to visit, maybe in quotes. */
  items?: string
}

export const queryMemberTaskList = () => call<MemberTask[]>('/memberTask/taskList').then(dataOrNothing)

export const doMemberTask = (taskConfigId: string) =>
  call('/memberTask/doTask', { method: 'POST', data: { taskConfigId } }, pointServer).then(isSuccess)

export const queryMemberPlatformConfig = () =>
  call<{ pointName?: string; platformSignRemindFlag?: number }>('/memberPlatformConfig/getByPlatformId').then(dataOrNothing)

export interface PointsLogRecord {
  id: string
  description: string
  logCreateTime: string
  changePoints: number
}

export const queryPointsLogPage = (query: { page: number; limit: number }) =>
  call<{ records?: PointsLogRecord[]; total?: number }>('/points/userDetail/getLogPage', { data: query }).then(pageOrNothing)

export interface MemberGrade {
  id: string
  /** Counts from 1. */
  grade: number
  gradeName: string
  /** What it takes to get there. */
  growValue: number
  backgroundImage?: string
  /** What it adds to the grades below. */
  benefitList?: MemberBenefit[]
}

export const queryMemberGradeConfigList = () => call<MemberGrade[]>('/memberGradeConfig/list').then(dataOrNothing)

export interface MemberBenefitConfig extends MemberBenefit {
  /** A `BenefitType`. */
  benefitType?: number
  /** 0: for ever. */
  dueType?: number
  startTime?: string
  endTime?: string
  timesLimit?: number
  /** JSON text of a list of references. */
  coupons?: string
}

export const queryMemberBenefitConfig = (id: string) =>
  call<MemberBenefitConfig>('/memberBenefitConfig/get', { data: { id } }, pointServer).then(dataOrReject)

/** The user's own coupons of a benefit; the main platform keeps them. */
export const queryUserBizCoupons = (coupons: object[]): Promise<CouponRecord[] | undefined> =>
  apiRequest<CodeEnvelope<CouponRecord[] | undefined>>({
    url: `${httpServer}/coupon/queryUserBizCoupon`,
    method: 'POST',
    data: { coupons },
    loading: true,
  }).then(dataOrReject)
