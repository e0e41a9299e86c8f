/*
 * Holds the audit states of certificates, two wordings for them, and the tabs that select by
 * state.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Where a certificate stands with the platform. */
export const CertificateAuditStatus = makeEnum({ revoke: -1, in: 0, success: 1, fail: 2, expire: 3, autoSuccess: 10 })
/**
 * The number -1 has two meanings here: revoke as a state, everything as a tab id.
 */
export type CertificateAuditStatus = EnumValue<typeof CertificateAuditStatus>

/**
 * Manual and automatic approval (1 and 10) read the same; revoke has no text.
 */
export const certificateAuditStatusLabels = byCode({
  [CertificateAuditStatus.in]: '审核中',
  [CertificateAuditStatus.success]: '审核通过',
  [CertificateAuditStatus.fail]: '审核驳回',
  [CertificateAuditStatus.expire]: '作废',
  [CertificateAuditStatus.autoSuccess]: '审核通过',
})

/**
 * A state still under audit has no title, as there is no result yet.
 */
export const certificateAuditResultTitles = byCode({
  [CertificateAuditStatus.success]: '认证成功',
  [CertificateAuditStatus.fail]: '认证失败',
  [CertificateAuditStatus.expire]: '作废',
  [CertificateAuditStatus.autoSuccess]: '认证成功',
})

/** -1 asks for all. */
export const certificateAuditTabs = [
  { id: -1, text: '全部' },
  { id: CertificateAuditStatus.success, text: '审核通过' },
  { id: CertificateAuditStatus.fail, text: '审核驳回' },
  { id: CertificateAuditStatus.in, text: '审核中' },
] as const
