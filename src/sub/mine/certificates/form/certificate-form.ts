import dayjs from 'dayjs'
import type { CertificateFields, CertificateImage, CertificateRecord } from '@/core/apis/certificates'
import type { UploadedMedia } from '@/core/apis/uploads'
import { SpecialDocumentType, specialDocumentNames, StudentSchoolType, TeacherCertAcquireTimeType } from '@/core/enums/special-certificate'

/** What a certificate says of itself, as its form holds it. */
export interface CertificateForm {
  images: UploadedMedia[]
  /** Of teachers: what the official query has found. */
  results: UploadedMedia[]
  schoolType: StudentSchoolType
  schoolVerificationCode: string
  /** 0 until it is chosen. */
  acquireTime: TeacherCertAcquireTimeType | 0
  /** "2024.09-2028.06". */
  validity: string
  serialNo: string
}

export const mostImages = 9

export const blankForm = (): CertificateForm => ({
  images: [],
  results: [],
  schoolType: StudentSchoolType.Five,
  schoolVerificationCode: '',
  acquireTime: 0,
  validity: '',
  serialNo: '',
})

/** Photos that were filed before go by the same key as new ones. */
const stored = (images: CertificateImage[] = []): UploadedMedia[] => images.map(({ url, key, fileKey }) => ({ url, key: key ?? fileKey }))

const monthOf = (time: string) => dayjs(time).format('YYYY.MM')

/** "2024.09-2028.06", or nothing when one end is missing. */
export const validityText = ({ validFrom, validTo }: Pick<CertificateRecord, 'validFrom' | 'validTo'>, joint = '-') =>
  validFrom && validTo ? [monthOf(validFrom), monthOf(validTo)].join(joint) : ''

export const formOf = (record: CertificateRecord): CertificateForm => ({
  images: stored(record.images),
  results: stored(record.teacherCertQueryResult),
  schoolType: record.schoolType === StudentSchoolType.Six ? StudentSchoolType.Six : StudentSchoolType.Five,
  schoolVerificationCode: record.schoolVerificationCode ?? '',
  acquireTime: record.teacherCertAcquireTimeType ?? 0,
  validity: validityText(record),
  serialNo: record.serialNo ?? '',
})

export function validityRangeToBounds(validity: string): [validFrom: string, validTo: string] {
  const [from, to] = validity.split('-').map((month) => dayjs(`${month.replace('.', '-')}-01`))
  const format = 'YYYY-MM-DD HH:mm:ss'
  return [from!.format(format), to!.endOf('month').format(format)]
}

const { student, teacher, disabledPerson } = SpecialDocumentType
const { Second } = TeacherCertAcquireTimeType

const isStudent = (type: string) => type === student
const isCollegeStudent = (type: string, { schoolType }: CertificateForm) => isStudent(type) && schoolType === StudentSchoolType.Five
/** Teachers certified by today's rules show what the official query finds, too. */
export const showsResults = (type: string, { acquireTime }: CertificateForm) => type === teacher && acquireTime === Second

type Check = [isMissing: (type: string, form: CertificateForm) => boolean, text: string | ((type: string) => string)]

/** In the order in which they are told. */
const checks: readonly Check[] = [
  [(type, form) => type === teacher && !form.acquireTime, '请选择证件获取时间'],
  [(type, form) => isCollegeStudent(type, form) && !form.schoolVerificationCode.trim(), '在校大学生请填写学信网在线验证码'],
  [(type, form) => type === disabledPerson && !form.serialNo.trim(), (type) => `请输入${specialDocumentNames[type] ?? '证件'}号`],
  [(type, form) => showsResults(type, form) && !form.images.length, '请上传教师资格证原件'],
  [(_, form) => !form.images.length, '请上传证件照片'],
  [(type, form) => showsResults(type, form) && !form.results.length, '请上传教师资格证书电子查询结果或辅助材料'],
  [(type, form) => isStudent(type) && !form.validity, '请选择有效期'],
]

/** What is still missing; nothing when the form can be sent. */
export function validateCertificateForm(type: string, form: CertificateForm): string | undefined {
  const text = checks.find(([isMissing]) => isMissing(type, form))?.[1]
  return typeof text === 'function' ? text(type) : text
}

export const keysOf = (images: UploadedMedia[]) => images.flatMap(({ key }) => key ?? [])

/** What the service wants of this kind beside the photos. */
export function fieldsOf(type: string, form: CertificateForm): CertificateFields {
  const [validFrom, validTo] = isStudent(type) ? validityRangeToBounds(form.validity) : []
  return {
    ...(isStudent(type) && { schoolType: form.schoolType, validFrom, validTo }),
    ...(isCollegeStudent(type, form) && { schoolVerificationCode: form.schoolVerificationCode }),
    ...(type === teacher && form.acquireTime && { teacherCertAcquireTimeType: form.acquireTime }),
    ...(showsResults(type, form) && { teacherCertQueryResultKeys: keysOf(form.results) }),
    ...(form.serialNo.trim() && { serialNo: form.serialNo.trim() }),
  }
}

/** Names under which the phone keeps what was typed, for each agency its own; see `use-draft.ts`. */
const draftName = (form: string, of: string, agencyId = '') => [`certificate-${form}`, of, agencyId].filter(Boolean).join('-')
export const holderDraft = (of: string, agencyId?: string) => draftName('holder', of, agencyId)
export const formDraft = (of: string, agencyId?: string) => draftName('form', of, agencyId)
export const appealDraft = (agencyId?: string) => draftName('appeal', '', agencyId)
