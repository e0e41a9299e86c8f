import { apiPrefixes } from '@/core/config'
import { dataOrNothing } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** The user's discount certificates by group. */
export const queryCertificateGroupList = (): Promise<unknown[] | undefined> =>
  apiRequest<CodeEnvelope<unknown[]>>({ url: `${apiPrefixes.httpServer}/certificate/groupList`, method: 'POST' }).then(dataOrNothing)
