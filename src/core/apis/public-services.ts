import { apiPrefixes } from '@/core/config'
import { dataOrReject, type Answer, type PagedRecords } from './answers'
import { apiRequest } from './request'

/** Public facilities, what the supervision platform knows, and the user's complaints. */
type Id = string | number

const get = <T>(path: string, data: object) => apiRequest<Answer<T>>({ url: apiPrefixes.httpServer + path, data })
const ask = <T>(path: string, data: object) =>
  apiRequest<Answer<T>>({ url: `${apiPrefixes.external}/pvk${path}`, method: 'POST', data }).then(dataOrReject)

/** A public facility. */
export interface TrafficTripRecord {
  name?: string
  /** Metres from the position that was sent. */
  distance?: number
  address?: string
  latitude?: Id
  longitude?: Id
  indexImage?: string
}

export interface TrafficTripPage {
  list?: TrafficTripRecord[]
  hasNextPage?: boolean
}

interface TrafficTripQuery {
  /** A kind; without it places of all kinds whose name has `name`. */
  type?: string
  name?: string
  currentLatitude?: Id
  currentLongitude?: Id
  pageNo: number
  pageSize?: number
}

export const queryTrafficTrips = ({ pageSize = 10, ...query }: TrafficTripQuery) =>
  get<TrafficTripPage | undefined>('/trafficTrip', { ...query, pageSize })
    .then(dataOrReject)
    .then((page) => page ?? {})

export interface GuideRecord {
  id: Id
  name?: string
  sex?: Id
  headerImage?: string
  guideCertno?: string
  enterpriseName?: string
  customerTelNumber?: string
  lang?: string
  levels?: Id
}

export interface GuideQuery {
  name: string
  sex: string
  lang: string
  orderByItems: { asc: boolean; column: string }[]
  pageNo: number
  pageSize: number
}

export const queryGuidePage = (query: GuideQuery) => ask<Partial<PagedRecords<GuideRecord>> | undefined>('/guide/queryForPage', query).then((page) => page ?? {})
export const queryGuideDetail = (id: Id) => ask<GuideRecord>('/guide/queryForDetail', { id })

/** A travel agency or a shop; the names of two fields are the service's own. */
export interface EnterpriseRecord {
  id: Id
  enterpriserName?: string
  address?: string
  latitude?: Id
  longitude?: Id
  logoImage?: string
  licenseNum?: string
  mainBusinessActivities?: string
  customerTelNumbe?: string
}

export const EnterpriseType = { agency: '7', purchase: '5' } as const
export type EnterpriseType = (typeof EnterpriseType)[keyof typeof EnterpriseType]

export const queryEnterprisePage = (query: { name: string; areaCode: string; type: EnterpriseType; pageNo: number; pageSize: number }) =>
  ask<Partial<PagedRecords<EnterpriseRecord>> | undefined>('/enterprise/queryForPage', query).then((page) => page ?? {})
export const queryEnterpriseDetail = (id: Id) => ask<EnterpriseRecord>('/enterprise/queryForDetail', { id })

export interface ComplaintRecord {
  id: Id
  objName?: string
  /** For `complainedPartyLabels`; `type` for `complaintKindLabels`. */
  objTypeId?: Id
  type?: Id
  /** A `ComplaintStatus`. */
  handleStatus?: number
  createTime?: string
  content?: string
  /** Each the JSON text of a `ComplaintFile`. */
  files?: string[]
  touristName?: string
  handleResult?: string
  handleTime?: string
  /** In halves; absent until the user has rated. */
  star?: Id
  evaluateTime?: string
}

export const queryComplaintPage = (query: { pageNo: number; pageSize: number }) =>
  get<Partial<PagedRecords<ComplaintRecord>> | undefined>('/complain/listPage', query)
    .then(dataOrReject)
    .then((page) => page ?? {})
export const queryComplaintDetail = (id: Id) => get<ComplaintRecord>('/complain/detail', { id }).then(dataOrReject)

export const evaluateComplaint = (body: { id: Id; star: string }) =>
  apiRequest<Answer<unknown>>({ url: `${apiPrefixes.httpServer}/complain/evaluate`, method: 'POST', data: body, toast: false })
