import { apiPrefixes } from '@/core/config'
import { AppealAuditStatus, type CertificateDataSource } from '@/core/enums/special-certificate'
import { dataOrNothing, dataOrReject } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** A document that entitles its holder to a discount. */
export interface DiscountCertificate {
  id: string | number
  /** A `SpecialDocumentType`. */
  type: string
  name: string
  cardNo: string
  contactId?: string
  /** JSON text; its `mobile` is the holder's phone. */
  extInfo?: string
}

export interface CertificateQuery {
  /** Of `SpecialDocumentType`. */
  types?: string[]
  dataSource?: CertificateDataSource
  travelAgencyId?: string | number
  /** Only those that passed, unless another is given. */
  auditStatus?: AppealAuditStatus
}

const ask = <T>(path: string, data?: object) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/certificate${path}`, method: 'POST', data })

/** The valid certificates that the user may book with, by the holder's card number. */
export const queryCertificateGroupsByUser = (query: CertificateQuery): Promise<Record<string, DiscountCertificate[]>> =>
  ask<Record<string, DiscountCertificate[]>>('/groupListByUser', {
    ...query,
    isExcludeExpire: true,
    auditStatus: query.auditStatus ?? AppealAuditStatus.AuditSuccess,
  })
    .then(dataOrReject)
    .then((groups) => groups ?? {})

/** The user's discount certificates by group. */
export const queryCertificateGroupList = () => ask<unknown[]>('/groupList').then(dataOrNothing)
