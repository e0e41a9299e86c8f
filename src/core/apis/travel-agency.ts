import { apiPrefixes } from '@/core/config'
import { dataOrNothing, dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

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
  auditStatus: number
  /** 1: enabled. */
  enabled?: number
  /** The user is a sub-manager of the agency. */
  subAdminFlag?: boolean
  subAdminEnable?: boolean
}

const ask = <T>(path: string) => apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/travelAgency${path}` })

export const getApplyOverview = () => ask<TravelAgencyOverview>('/getApplyOverview').then(dataOrNothing)

/** Whether the user acts for a travel agency. */
export const hasTravelAgencyIdentity = () => ask<boolean>('/hasIdentity').then(dataOrReject)

export const queryTravelAgencyStatusList = (): Promise<TravelAgencyStatus[]> =>
  ask<TravelAgencyStatus[]>('/queryStatusInfoList')
    .then(dataOrReject)
    .then((agencies) => agencies ?? [])
