/*
 * Turns the status of a travel agency into the message that refuses certifying or buying. Each
 * table is searched from the top and the first gate that shuts gives the text, so the order of the
 * rows decides which of several reasons is told. The result is undefined when no gate shuts. A
 * buying check without a status falls back to one that lacks `enabled`, which shuts its first
 * gate.
 */
import type { TravelAgencyStatusInfo } from '@/core/apis/travel-agency'
import { TravelAgencyAuditStatus } from '@/core/enums/travel-agency'

/**
 * Only the truthiness of `isShut` counts, as `subAdminFlag && !subAdminEnable` may also give
 * undefined.
 */
type Gate = [text: string, isShut: (status: TravelAgencyStatusInfo) => unknown]

/**
 * `in` is a reserved word and can't be a variable, hence the new name.
 */
const { revoke, in: inAudit, fail, success, expireM, expireC } = TravelAgencyAuditStatus

/** Why an agency's people can't certify now; the first that holds is told. */
const certifyingGates: readonly Gate[] = [
  ['您的旅行社资质变更申请不通过，请重新提交审核！', ({ auditStatus }) => auditStatus === fail],
  ['您的旅行社暂不可使用认证功能，请联系平台处理！', ({ auditStatus, enabled }) => auditStatus === success && !enabled],
  ['您的旅行社资质变更申请正在处理中，请稍后再试！', ({ auditStatus }) => auditStatus === inAudit],
  ['资质作废，可前往旅行社资质详情查看作废原因！', ({ auditStatus }) => auditStatus === expireM],
  ['请先提交旅行社资质申请！', ({ auditStatus }) => auditStatus === revoke || auditStatus === expireC],
  ['当前不可认证，请联系管理员处理！', ({ subAdminFlag, subAdminEnable }) => subAdminFlag && !subAdminEnable],
]

/** Why they can't buy. */
const buyingGates: readonly Gate[] = [
  ['您的旅行社已停用，请联系平台处理！', ({ enabled }) => !enabled],
  ['当前不可购票，请联系管理员处理！', ({ subAdminFlag, subAdminEnable }) => subAdminFlag && !subAdminEnable],
]

const firstShut = (gates: readonly Gate[], status: TravelAgencyStatusInfo) => gates.find(([, isShut]) => isShut(status))?.[0]

export const certifyingRefusal = (status: TravelAgencyStatusInfo) => firstShut(certifyingGates, status)

/** An agency that nobody answers for can't buy. */
export const buyingRefusal = (status: TravelAgencyStatusInfo = { auditStatus: revoke }) => firstShut(buyingGates, status)
