/*
 * Holds the codes and texts for certificates that entitle to a discount: the document kinds with
 * their names, display order and sample photos, then the states of an appeal, the steps of an
 * application and the choices that students and teachers make. The tables take their keys from the
 * enums, so a new document kind needs its own entry in each table that should know it. Everything
 * except the student options is built once, when the module loads, and is then shared by all
 * importers. That includes the sample image addresses, so the storage prefix must be set by then.
 */
import { apiPrefixes } from '@/core/config'
import { ImageProcessMode } from './media'
import { makeEnum, type EnumValue } from './make-enum'
import { byCode, type Options } from './tables'

/** Documents that entitle to a discount. */
export const SpecialDocumentType = makeEnum({
  idCard: '1001',
  student: '1002',
  teacher: '1003',
  officer: '1004',
  exServiceman: '1014',
  police: '1005',
  doctor: '3006',
  nurse: '3007',
  pharmacist: '3008',
  technology: '3009',
  medicalAndHealthWorkers: '1013',
  guide: '1010',
  reporter: '1011',
  firefighter: '1012',
  disabledPerson: '2001',
  retiredPolice: '2002',
  officerFamily: '2003',
  disabledSoldiers: '2004',
  threeCertificates: '2005',
  sofficers: '5555',
  businessStaff: '6001',
  businessStaffScenic: 'RAILWAY_STAFF',
})
/**
 * Document codes are texts and not all of them are digits: businessStaffScenic is 'RAILWAY_STAFF'.
 * Turning a code into a number would make that one NaN, so compare them as texts.
 */
export type SpecialDocumentType = EnumValue<typeof SpecialDocumentType>

/**
 * Names every member of SpecialDocumentType. businessStaff and businessStaffScenic share one name,
 * as both stand for staff of a partner company, so a name can't be turned back into a code.
 */
export const specialDocumentNames = byCode({
  [SpecialDocumentType.idCard]: '身份证',
  [SpecialDocumentType.student]: '学生证',
  [SpecialDocumentType.teacher]: '教师资格证',
  [SpecialDocumentType.officer]: '军人证',
  [SpecialDocumentType.exServiceman]: '退役军人证',
  [SpecialDocumentType.police]: '警官证',
  [SpecialDocumentType.doctor]: '医师证',
  [SpecialDocumentType.nurse]: '护士证',
  [SpecialDocumentType.pharmacist]: '药师证',
  [SpecialDocumentType.technology]: '医技证',
  [SpecialDocumentType.medicalAndHealthWorkers]: '医护工作者',
  [SpecialDocumentType.guide]: '导游证',
  [SpecialDocumentType.reporter]: '记者证',
  [SpecialDocumentType.firefighter]: '消防员证',
  [SpecialDocumentType.disabledPerson]: '残疾人证',
  [SpecialDocumentType.retiredPolice]: '退休民警证',
  [SpecialDocumentType.officerFamily]: '现役军人家属证',
  [SpecialDocumentType.disabledSoldiers]: '残疾军人证',
  [SpecialDocumentType.threeCertificates]: '三属证',
  [SpecialDocumentType.sofficers]: '军人',
  [SpecialDocumentType.businessStaff]: '合作企业职工',
  [SpecialDocumentType.businessStaffScenic]: '合作企业职工',
})

/** The order in which a ticket lists the documents that it accepts. */
export const specialDocumentDisplayOrder: readonly string[] = [
  SpecialDocumentType.student,
  SpecialDocumentType.teacher,
  SpecialDocumentType.officer,
  SpecialDocumentType.exServiceman,
  SpecialDocumentType.police,
  SpecialDocumentType.doctor,
  SpecialDocumentType.nurse,
  SpecialDocumentType.pharmacist,
  SpecialDocumentType.technology,
  SpecialDocumentType.firefighter,
]

/**
 * Joins the storage prefix, the file name and an image processing suffix: example('guide') ends in
 * example_guide.png, followed directly by the mode's text and 750. File names don't follow the
 * enum's keys: officer uses 'sofficers', while the member sofficers has no picture at all.
 * medicalAndHealthWorkers, businessStaff and businessStaffScenic have none either, so a reader of
 * the table below must cope with undefined.
 */
const example = (name: string) =>
  `${apiPrefixes.obs}/mine/special-certificate/example_${name}.png${ImageProcessMode.m_lfit_w}750`

/** What a good photo of the document looks like. */
export const specialDocumentExampleImages = byCode({
  [SpecialDocumentType.idCard]: example('idcard'),
  [SpecialDocumentType.student]: example('students'),
  [SpecialDocumentType.teacher]: example('teachers'),
  [SpecialDocumentType.officer]: example('sofficers'),
  [SpecialDocumentType.exServiceman]: example('officers2'),
  [SpecialDocumentType.police]: example('polices'),
  [SpecialDocumentType.doctor]: example('doctors2'),
  [SpecialDocumentType.nurse]: example('nursess2'),
  [SpecialDocumentType.pharmacist]: example('pharmacistss2'),
  [SpecialDocumentType.technology]: example('technologyss2'),
  [SpecialDocumentType.guide]: example('guide'),
  [SpecialDocumentType.reporter]: example('reporter'),
  [SpecialDocumentType.firefighter]: example('firefighter'),
  [SpecialDocumentType.disabledPerson]: example('disabledPersons'),
  [SpecialDocumentType.retiredPolice]: example('retiredPolice'),
  [SpecialDocumentType.officerFamily]: example('officerFamily'),
  [SpecialDocumentType.disabledSoldiers]: example('disabledSoldiers'),
  [SpecialDocumentType.threeCertificates]: example('threeCertificates'),
})

/**
 * WaitAudit is 0, so a plain truth test would take a waiting appeal for one without a status;
 * compare with undefined instead. Two tables below word these same four codes, and a new status
 * needs a text in both.
 */
export const AppealAuditStatus = makeEnum({ WaitAudit: 0, AuditSuccess: 1, AuditFail: 2, AuditNullify: 3 })
export type AppealAuditStatus = EnumValue<typeof AppealAuditStatus>

/**
 * Wording from the side of the audit: 0 reads as under review, 2 as turned down.
 */
export const appealAuditStatusLabels = byCode({
  [AppealAuditStatus.WaitAudit]: '审核中',
  [AppealAuditStatus.AuditSuccess]: '审核通过',
  [AppealAuditStatus.AuditFail]: '审核驳回',
  [AppealAuditStatus.AuditNullify]: '作废',
})

/**
 * The same codes worded as the outcome of an appeal: 0 reads as appeal in progress and 2 as appeal
 * failed. Only AuditNullify has the same text in both tables.
 */
export const appealStatusText = byCode({
  [AppealAuditStatus.WaitAudit]: '申诉中',
  [AppealAuditStatus.AuditSuccess]: '申诉成功',
  [AppealAuditStatus.AuditFail]: '申诉失败',
  [AppealAuditStatus.AuditNullify]: '作废',
})

/** A certificate is asked for the user, or for guests of a travel agency. */
export const CertificateDataSource = makeEnum({ Person: 1, Travel: 2 })
export type CertificateDataSource = EnumValue<typeof CertificateDataSource>

/**
 * Steps count from 1, so an index into a list of steps is one less.
 */
export const CertificateAuthStep = makeEnum({ First: 1, Second: 2, Third: 3 })
export type CertificateAuthStep = EnumValue<typeof CertificateAuthStep>

/** `Five` studies at a university and has an online verification code. */
export const StudentSchoolType = makeEnum({ Five: 5, Six: 6 })
export type StudentSchoolType = EnumValue<typeof StudentSchoolType>

/**
 * Short names for showing a choice already made; the options below carry the longer explanations
 * for making it. Both are keyed by the same codes but typed separately, so a change of wording has
 * to be made twice.
 */
export const studentSchoolTypeLabels = byCode({
  [StudentSchoolType.Five]: '在校大学生',
  [StudentSchoolType.Six]: '其他类型学生',
})

/**
 * Builds a new array on each call, unlike the shared teacher options further down. The second
 * label tells pupils who are not at university that it is meant for those who can't simply buy the
 * under-18 ticket.
 */
export const getStudentSchoolTypeOptions = (): Options<StudentSchoolType> => [
  { value: StudentSchoolType.Five, label: '在校大学生（大专及以上学历）' },
  { value: StudentSchoolType.Six, label: '其他类型学生（非大学生且无法直接购买18岁以下票型）' },
]

/** Student certificates valid until this moment show the period of the campaign instead. */
export const studentCampaignEndTime = '2025-10-08 23:59:59'
/**
 * The last day is typed here again, not derived from studentCampaignEndTime. Change both together,
 * or the period shown will differ from the moment that decides whether it is shown.
 */
export const studentCampaignPeriodText = '即日起-2025.10.08'

/** The rules for teachers changed between the two; `Second` needs pictures of the query result. */
export const TeacherCertAcquireTimeType = makeEnum({ First: 1, Second: 2 })
export type TeacherCertAcquireTimeType = EnumValue<typeof TeacherCertAcquireTimeType>

/**
 * The order is the one shown to the user. The dividing year is a different one for Guangxi, which
 * is why each label names two years for a single code.
 */
export const teacherCertAcquireTimeOptions: Options<TeacherCertAcquireTimeType> = [
  { value: TeacherCertAcquireTimeType.First, label: '2008年前（广西壮族自治区2012年前）' },
  { value: TeacherCertAcquireTimeType.Second, label: '2008年后（广西壮族自治区2012年后）' },
]

/**
 * Derived from the options above, so the wording lives in one place. The pairs [1, label] and [2,
 * label] become an object with the keys '1' and '2', which a number or a text finds equally well.
 * It runs at load time and therefore has to stay below the options.
 */
export const teacherCertAcquireTimeLabels = byCode(
  Object.fromEntries(teacherCertAcquireTimeOptions.map(({ value, label }) => [value, label])),
)
