/*
 * Derives from a certificate record what its entry in a list shows and offers: actions, validity,
 * seal, reason and icon. All of it is computed from the record alone, mostly from its kind, audit
 * status and expiry, and no state is kept. Actions come from a table of rules, seals and icons
 * from tables by code. Expiry is a flag beside the audit status, so a passed certificate can have
 * run out as well.
 */
import type { CertificateRecord } from '@/core/apis/certificates'
import { CertificateAuditStatus } from '@/core/enums/certificate-audit'
import { SpecialDocumentType as kinds, studentCampaignEndTime, studentCampaignPeriodText } from '@/core/enums/special-certificate'
import { byCode } from '@/core/enums/tables'
import { validityText } from './form/certificate-form'

/** What the list says of a certificate, and what can be done with it. */
const { idCard, student, businessStaff } = kinds
const { in: inAudit, success, fail, expire, autoSuccess } = CertificateAuditStatus

/**
 * Records carry the type as a number or a string; as strings, 1002 and '1002' are equal.
 */
export const isOfKind = ({ type }: Pick<CertificateRecord, 'type'>, kind: string) => String(type) === kind
export const isStaff = (record: CertificateRecord) => isOfKind(record, businessStaff)
export const showsNumber = (record: CertificateRecord) => isOfKind(record, idCard) || isStaff(record)

/**
 * Passing without an auditor counts the same, so both statuses allow buying and ask for the same
 * seal.
 */
export const isPassed = ({ auditStatus }: CertificateRecord) => auditStatus === success || auditStatus === autoSuccess

/** What is being checked, or is void, stays as it is. */
export const canEdit = ({ auditStatus }: CertificateRecord) => auditStatus !== inAudit && auditStatus !== expire

export type CertificateAction = 'remove' | 'edit' | 'revoke' | 'buy'

/**
 * The order here is the order in the result: a passed student certificate gives edit, buy, remove,
 * and one being checked gives revoke, remove.
 */
const rules: [CertificateAction, (record: CertificateRecord) => boolean][] = [
  ['edit', (record) => !isStaff(record) && canEdit(record)],
  ['revoke', ({ auditStatus }) => auditStatus === inAudit],
  ['buy', (record) => isPassed(record) && !record.isExpire],
  ['remove', () => true],
]

export const actionsOf = (record: CertificateRecord) => rules.flatMap(([action, isOffered]) => (isOffered(record) ? [action] : []))

/** Only those of students run out. */
export function validityOf(record: CertificateRecord): string | undefined {
  if (!isOfKind(record, student)) return undefined
  // Must come before the general text, which shows months only and would lose the day on which the
  // campaign ends. The end time has to match to the second.
  if (record.validFrom && record.validTo === studentCampaignEndTime) return studentCampaignPeriodText
  // `validityText` gives an empty string when an end is missing, so `||` is needed here; `??`
  // would let it through.
  return validityText(record) || '永久'
}

/**
 * A certificate that was taken back has no entry and so no seal.
 */
const seals = byCode({
  [inAudit]: 'ic-audit-in',
  [success]: 'ic-audit-success',
  [autoSuccess]: 'ic-audit-success',
  [fail]: 'ic-audit-return',
  [expire]: 'ic-expire',
})

/**
 * For students expiry wins over the audit status: one that passed but has run out gets the seal of
 * expiry.
 */
export const sealOf = (record: CertificateRecord) =>
  isOfKind(record, student) && record.validTo && record.isExpire ? seals[expire] : seals[record.auditStatus]

/** Why an auditor has sent it back or voided it. */
export const reasonOf = ({ auditStatus, auditReason }: CertificateRecord) => (auditStatus === fail || auditStatus === expire ? auditReason : undefined)

export const isRefused = ({ auditStatus }: CertificateRecord) => auditStatus === fail

/** The picture of each kind; an identity card where it has none. */
const typeIcons = byCode({
  [kinds.student]: 'ic-student-id',
  [kinds.teacher]: 'ic-teacher-id',
  [kinds.officer]: 'ic-soldier-id',
  [kinds.exServiceman]: 'ic-exsoldier-id',
  [kinds.police]: 'ic-police-id',
  [kinds.doctor]: 'ic-doctor-id',
  [kinds.nurse]: 'ic-nurse-id',
  [kinds.pharmacist]: 'ic-pharmacist-id',
  [kinds.technology]: 'ic-yjz-id',
  [kinds.guide]: 'ic-guide-id',
  [kinds.reporter]: 'ic-reporter-id',
  [kinds.firefighter]: 'ic-firefighter-id',
  [kinds.disabledPerson]: 'ic-disabledPerson-id',
  [kinds.retiredPolice]: 'ic-retiredPolice-id',
  [kinds.officerFamily]: 'ic-officerFamily-id',
  [kinds.disabledSoldiers]: 'ic-disabledSoldiers-id',
  [kinds.threeCertificates]: 'ic-threeCertificates-id',
  [kinds.medicalAndHealthWorkers]: 'ic-medicalAndHealthWorkers-id',
})

/**
 * Kinds without a picture of their own fall back to the identity card.
 */
export const typeIconOf = ({ type }: CertificateRecord) => typeIcons[type] ?? 'ic-id'
