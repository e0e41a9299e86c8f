import { showLoading, showToast } from '@/platform/feedback'
import { apiPrefixes } from '@/core/config'
import {
  AppealAuditStatus,
  CertificateDataSource,
  SpecialDocumentType,
  type StudentSchoolType,
  type TeacherCertAcquireTimeType,
} from '@/core/enums/special-certificate'
import { buildQuery } from '@/core/utils/query'
import { dataOrNothing, dataOrReject, isSuccess, ServerError } from './answers'
import { apiRequest, type ApiRequest, type CodeEnvelope } from './request'
import { mediaUpload, type MediaUpload } from './uploads'

/** A document that entitles its holder to a discount. */
export interface DiscountCertificate {
  id: string | number
  /** A `SpecialDocumentType`. */
  type: string
  name: string
  cardNo: string
  contactId?: string
  /** "YYYY-MM-DD HH:mm:ss"; for good when it is missing. */
  validTo?: string
  /** JSON text; its `mobile` is the holder's phone. */
  extInfo?: string
}

/** A stored photo; older ones name their key `fileKey`. */
export interface CertificateImage {
  url: string
  key?: string
  fileKey?: string
}

/** A certificate as its own pages read it. */
export interface CertificateRecord {
  id: string
  /** A `SpecialDocumentType`; lists send the number. */
  type: string | number
  name: string
  /** The holder's identity number: in lists the first, with a single certificate the second. */
  cardNo?: string
  idCard?: string
  /** A `CertificateAuditStatus`. */
  auditStatus: number
  auditReason?: string
  submitTime?: string
  /** "YYYY-MM-DD HH:mm:ss"; for good when one is missing. */
  validFrom?: string
  validTo?: string
  isExpire?: boolean
  companyId?: string
  /** The number of the document itself. */
  serialNo?: string
  schoolType?: StudentSchoolType
  schoolVerificationCode?: string
  teacherCertAcquireTimeType?: TeacherCertAcquireTimeType
  images?: CertificateImage[]
  teacherCertQueryResult?: CertificateImage[]
  sort?: number
}

/** A kind of certificate that the service takes. */
export interface IdentityTypeEntry {
  /** A `SpecialDocumentType`. */
  dictCode: string
  dictName: string
  /** JSON text: the group that it is shown in. */
  extInfo?: string
}

/** What each kind asks for beside its photos. */
export interface CertificateFields {
  schoolType?: StudentSchoolType
  schoolVerificationCode?: string
  validFrom?: string
  validTo?: string
  teacherCertAcquireTimeType?: TeacherCertAcquireTimeType
  teacherCertQueryResultKeys?: string[]
  serialNo?: string
}

interface FiledCertificate extends CertificateFields {
  contactId: string
  type: number
}

/** `autoAudit`: it has passed at once. */
type FilingAnswer = CodeEnvelope<{ autoAudit?: boolean }>

export interface CertificateHolder {
  name: string
  cardId: string
}

export interface CertificateAppeal {
  id: string
  type?: string
  name?: string
  submitTime?: string
  /** An `AppealAuditStatus`. */
  auditStatus?: number
  auditReason?: string
  content?: string
  images?: CertificateImage[]
  certificate?: Pick<CertificateRecord, 'idCard' | 'name' | 'type' | 'validFrom' | 'validTo'>
}

interface AppealFields {
  fileKeys: string[]
  content: string
  /** Where the user came from. */
  fromSource?: string
}

export interface CertificateFaq {
  faqId: string
  faqName: string
  faqIcon?: string
}

export interface CertificateQuery {
  /** Of `SpecialDocumentType`. */
  types?: string[]
  dataSource?: CertificateDataSource
  travelAgencyId?: string | number
  /** Only those that passed, unless another is given. */
  auditStatus?: AppealAuditStatus
}

const ask = <T>(path: string, request: Partial<ApiRequest> = {}) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/certificate${path}`, ...request })

const post = <T>(path: string, data?: object, options?: Partial<ApiRequest>) => ask<T>(path, { method: 'POST', data, ...options })

/** The travel agency that a call is for, by its id, or the user himself. */
export type ActingFor = string | undefined

/** A user who acts for a travel agency sees and files its certificates, not his own. */
const withAgency = (agencyId: ActingFor, data: object): object =>
  agencyId ? { ...data, dataSource: CertificateDataSource.Travel, travelAgencyId: agencyId } : data

/** Pages say themselves how a filing went. */
const sealed = { encrypt: true, decrypt: true, toast: false }

/** The valid certificates that the user may book with, by the holder's card number. */
export const queryCertificateGroupsByUser = (query: CertificateQuery): Promise<Record<string, DiscountCertificate[]>> =>
  post<Record<string, DiscountCertificate[]>>('/groupListByUser', {
    ...query,
    isExcludeExpire: true,
    auditStatus: query.auditStatus ?? AppealAuditStatus.AuditSuccess,
  })
    .then(dataOrReject)
    .then((groups) => groups ?? {})

export const queryIdentityTypes = () =>
  apiRequest<CodeEnvelope<IdentityTypeEntry[]>>({
    url: `${apiPrefixes.httpServer}/common/config/queryDictConfig`,
    data: { dictType: 'identity_type' },
  }).then(dataOrNothing)

/** The certificates by the code of their type; rejects with the service's message. */
export const queryCertificateGroups = (agencyId: ActingFor, filter: { name?: string; auditStatus?: number; type?: string } = {}) =>
  post<Record<string, CertificateRecord[]>>('/groupList', withAgency(agencyId, filter))
    .then(dataOrReject)
    .then((groups) => groups ?? {})

export const queryCertificateList = (agencyId: ActingFor, filter: { type: string; auditStatus?: number }) =>
  post<CertificateRecord[]>('/list', withAgency(agencyId, filter)).then(dataOrNothing)

interface AgencyCertificateQuery {
  travelAgencyId: string | number
  auditStatus?: number
  name: string
  types: number[]
  pageNo: number
  pageSize: number
}

/** The certificates of an agency's guests, page by page. */
export const queryAgencyCertificatePage = (query: AgencyCertificateQuery) =>
  post<{ list?: CertificateRecord[]; total?: number }>('/travelAgency/pageList', query).then(dataOrReject)

export const queryCertificateDetail = (certificateId: string) =>
  ask<CertificateRecord>('/detail', { data: { certificateId } })
    .then(dataOrReject)
    .then((record) => record && { ...record, type: String(record.type ?? '') })

export const addCertificate = (agencyId: ActingFor, body: FiledCertificate & { typeName: string; fileKeys: string[] }): Promise<FilingAnswer> =>
  post('/addCertificate', withAgency(agencyId, body), sealed)

/** What goes to be checked again names its photos `imgs`. */
export const updateCertificate = (agencyId: ActingFor, body: FiledCertificate & { certificateId: string; imgs: string[] }): Promise<FilingAnswer> =>
  post('/updateCertificate', withAgency(agencyId, body), sealed)

/** True when it is done; the user has been told if not. */
export const revokeCertificate = (certificateId: string) => post(`/revocation${buildQuery({ certificateId })}`).then(isSuccess)
export const removeCertificate = (certificateId: string, type: string | number = '') =>
  post(`/remove${buildQuery({ certificateId, type })}`).then(isSuccess)

/** The service puts its watermark on the photo; one without a key couldn't be filed. */
export const uploadCertificateImage: MediaUpload = async (file, transfer) => {
  const stored = await mediaUpload(`${apiPrefixes.httpServer}/certificate/uploadWatermarkImage`)(file, transfer)
  if (!stored.key) throw new ServerError('上传失败')
  return stored
}

/** Whether a partner company employs him; answers what he is filed under. */
const authEmployee = ({ name, cardId }: CertificateHolder) =>
  apiRequest<CodeEnvelope<string>>({
    url: `${apiPrefixes.httpServer}/company/employee/auth/employeeAuth`,
    method: 'POST',
    data: { employeeId: cardId, employeeName: name },
    toast: false,
  })

export interface SavedHolder {
  contactId: string
  /** What the service says of somebody whom it has kept. */
  msg?: string
}

/** Checks the holder and keeps him, else rejects with what to tell the user. An employee is known already; anybody else who names a company is kept like other holders. */
export async function saveCertificateContact(
  agencyId: ActingFor,
  { cerId, name, cardId }: CertificateHolder & { cerId?: string },
): Promise<SavedHolder> {
  if (cerId === SpecialDocumentType.businessStaff) {
    const { data: contactId } = await taken(authEmployee({ name, cardId }))
    if (contactId) return { contactId }
  }
  const endLoading = showLoading('认证中')
  const { data: contactId, msg } = await taken(saveContact(agencyId, { name, cardId })).finally(endLoading)
  if (!contactId) throw new ServerError(busy)
  showToast({ title: '认证成功', icon: 'success', duration: 1500, mask: true })
  return { contactId, msg }
}

const busy = '服务器繁忙，请稍后重试'

async function taken(request: Promise<CodeEnvelope<string>>): Promise<CodeEnvelope<string>> {
  const answer = await request.catch(() => undefined)
  if (!answer || !isSuccess(answer)) throw new ServerError(answer?.msg || busy)
  return answer
}

const saveContact = (agencyId: ActingFor, holder: CertificateHolder) =>
  // The service wants to hear that there is no portrait.
  post<string>('/saveContact', agencyId ? withAgency(agencyId, holder) : { ...holder, photoUrl: '', photoKey: '' }, sealed)

export const queryAppealReasons = () => ask<string[]>('/appeal/getReasonList').then(dataOrNothing)
export const addCertificateAppeal = (agencyId: ActingFor, body: AppealFields & { certificateId: string }) =>
  post('/appeal/addAppeal', withAgency(agencyId, body), { toast: false })
export const addIdCardAppeal = (agencyId: ActingFor, body: AppealFields & { name: string; idCard: string }) =>
  post('/appeal/addIdCard', withAgency(agencyId, body), { toast: false })
export const queryAppealPage = (agencyId: ActingFor, body: { keyword: string; pageNo: number; pageSize: number }) =>
  post<{ list: CertificateAppeal[]; hasNextPage: boolean } | undefined>('/appeal/page', withAgency(agencyId, body)).then(dataOrReject)
export const queryAppealDetail = (appealId: string) => ask<CertificateAppeal>('/appeal/detail', { data: { appealId } }).then(dataOrReject)

const askFaq = <T>(path: string, data?: object) =>
  apiRequest<CodeEnvelope<T>>({ url: `${apiPrefixes.httpServer}/certificateFaq${path}`, data }).then(dataOrNothing)

export const queryCertificateFaqList = () => askFaq<CertificateFaq[]>('/list')
export const queryCertificateFaqDetail = (id: string) => askFaq<{ faqContent: string }>('/detail', { id })
