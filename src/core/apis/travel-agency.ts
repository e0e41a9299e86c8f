import { showLoading } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import { dataOrNothing, dataOrReject, isSuccess } from './answers'
import { wasDone } from './calls'
import { apiRequest, type CodeEnvelope, type RequestOptions } from './request'

/** What the user has applied for as a travel agency. */
export interface TravelAgencyOverview {
  hasApplyList?: boolean
  auditSuccess?: boolean
  auditSuccessIds?: string[]
  /** The first is the one that the user acts for. */
  travelAgencyIds?: string[]
  adminFlag?: boolean
  subAdminFlag?: boolean
  hasSubAdminList?: boolean
}

/** Where an agency of the user stands. */
export interface TravelAgencyStatus {
  id: string | number
  name?: string
  /** A `TravelAgencyAuditStatus`. */
  auditStatus: number
  /** 1: the platform lets the agency certify and buy. */
  enabled?: number
  /** The user is a sub-manager of the agency. */
  subAdminFlag?: boolean
  subAdminEnable?: boolean
  subAdminCount?: number
}

export interface TravelAgencyStatusInfo extends Omit<TravelAgencyStatus, 'id'> {
  /** The user has proved that he is the one whom the agency filed. */
  verifyState?: boolean
}

/** What an agency has filed of itself. Photos are addresses. */
export interface TravelAgencyApplication {
  id: string
  /** A `TravelAgencyOrgType`. */
  orgType: number
  name: string
  unifiedCode: string
  registeredAddress: string
  /** Province, city and county, joined by ",". */
  areaCode: string
  bizLicense: string
  bizOperatingPermit?: string
  registrationCert?: string
  contractImages: string[]
  /** A `TravelAgencyTermType`; the dates belong to the second. */
  bizTermType: number
  bizTermStart?: string
  bizTermEnd?: string
  bizOperatorName: string
  bizOperatorIdno: string
  bizOperatorIdFront: string
  bizOperatorIdBackside: string
  adminName: string
  adminIdno: string
  adminMobile: string
  adminIdFront: string
  adminIdBackside: string
  /** A `TravelAgencyAuditStatus`. */
  auditStatus: number
  /** Why it was refused or is void. */
  auditRemark?: string
  submissionTime?: string
  adminUserid?: string
}

/** The person whom the agency filed as its administrator. */
export interface TravelAgencyAdmin {
  travelAgencyName?: string
  adminName?: string
  adminIdno?: string
}

const ask = <T>(path: string, data?: object, method = 'GET', options: RequestOptions = {}) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/travelAgency${path}`, data, method, ...options })

export const getApplyOverview = () => ask<TravelAgencyOverview | undefined>('/getApplyOverview').then(dataOrReject)

/** Whether the user acts for a travel agency. */
export const hasTravelAgencyIdentity = () => ask<boolean>('/hasIdentity').then(dataOrReject)

export const queryTravelAgencyStatusList = (): Promise<TravelAgencyStatus[]> =>
  ask<TravelAgencyStatus[]>('/queryStatusInfoList')
    .then(dataOrReject)
    .then((agencies) => agencies ?? [])

export const queryTravelAgencyStatus = (id: string | number) => ask<TravelAgencyStatusInfo | undefined>('/getStatusInfo', { id }).then(dataOrReject)

/** All of the user's, or those in the given states. */
export const queryTravelAgencyList = (filter: { auditStatusList?: number[] } = {}) =>
  ask<TravelAgencyApplication[]>('/list', filter, 'POST').then(dataOrReject)
export const queryTravelAgencyDetail = (id: string) => ask<TravelAgencyApplication>('/detail', { id }).then(dataOrReject)

/** True when it is done; the user has been told if not. */
const change = (path: string) => (id: string) => ask(path, { id }, 'POST').then(isSuccess)
export const unbindTravelAgency = change('/unbind')
export const revokeTravelAgency = change('/revoke')
export const removeTravelAgency = change('/remove')

export const queryTravelAgencyAdmin = (id: string | number) => ask<TravelAgencyAdmin>('/getAdminInfo', { id }).then(dataOrNothing)

/** The whole answer: the page says how the check went. */
export async function validateTravelAgencyAdmin(body: { id: string | number; adminName: string; adminIdno: string }) {
  const endLoading = showLoading('认证中')
  return ask('/validateAdminIdentity', body, 'POST', { toast: false }).finally(endLoading)
}

/** What is sent to be checked; the code goes with those whose administrator isn't approved yet. */
export type TravelAgencyFiling = Omit<TravelAgencyApplication, 'id' | 'auditStatus' | 'auditRemark' | 'submissionTime' | 'adminUserid'> & {
  smsVerifyCode?: string
}

/** Whether it has been taken. */
export const addTravelAgency = (filing: TravelAgencyFiling) => ask('/add', filing, 'POST').then(wasDone)
export const updateTravelAgency = (filing: TravelAgencyFiling & { id: string }) => ask('/update', filing, 'POST').then(wasDone)

/** What was filed under this code: a record without a status when nothing was. */
export const queryTravelAgencyByUnifiedCode = (unifiedCode: string) =>
  ask<Partial<TravelAgencyApplication>>('/queryByUnifiedCode', { unifiedCode }).then(dataOrNothing)

export const sendTravelAgencySms = (mobile: string) => ask('/sendSMS', { mobile }, 'POST').then(wasDone)
