import { apiPrefixes } from '@/core/config'
import { dataOrNothing } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** What the user has applied for as a travel agency. */
export interface TravelAgencyOverview {
  hasApplyList?: boolean
  auditSuccess?: boolean
  auditSuccessIds?: string[]
  travelAgencyIds?: string[]
  adminFlag?: boolean
  subAdminFlag?: boolean
  hasSubAdminList?: boolean
}

export const getApplyOverview = (): Promise<TravelAgencyOverview | undefined> =>
  apiRequest<CodeEnvelope<TravelAgencyOverview>>({ url: `${apiPrefixes.httpServer}/travelAgency/getApplyOverview` }).then(
    dataOrNothing,
  )
