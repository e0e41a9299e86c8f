/*
 * Holds the codes and texts for managing travel agencies: audit states with their labels and
 * filter tabs, kinds of agency, terms, operations and the sub-manager filter. In that last filter
 * id 0 is a real choice and a missing id means all, so test for undefined, not for falsiness.
 */
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Where the qualification of an agency stands. `expireM` tells why it is void, `expireC` doesn't. */
export const TravelAgencyAuditStatus = makeEnum({ revoke: 0, in: 1, fail: 2, success: 3, expireM: 10, expireC: 11 })
export type TravelAgencyAuditStatus = EnumValue<typeof TravelAgencyAuditStatus>

/**
 * Both expired codes read the same, so tell them apart by code. Drafts and void ones have no tab
 * of their own below and fit only under -1.
 */
export const travelAgencyAuditStatusLabels = byCode({
  [TravelAgencyAuditStatus.revoke]: '草稿',
  [TravelAgencyAuditStatus.success]: '审核通过',
  [TravelAgencyAuditStatus.fail]: '审核驳回',
  [TravelAgencyAuditStatus.in]: '审核中',
  [TravelAgencyAuditStatus.expireM]: '作废',
  [TravelAgencyAuditStatus.expireC]: '作废',
})

/** -1 asks for all. */
export const travelAgencyAuditTabs = [
  { id: -1, text: '全部' },
  { id: TravelAgencyAuditStatus.success, text: '审核通过' },
  { id: TravelAgencyAuditStatus.fail, text: '审核驳回' },
  { id: TravelAgencyAuditStatus.in, text: '审核中' },
] as const

export const TravelAgencyOrgType = makeEnum({ travel: 1, travelChildren: 2 })
export type TravelAgencyOrgType = EnumValue<typeof TravelAgencyOrgType>

export const travelAgencyOrgTypeLabels = byCode({
  [TravelAgencyOrgType.travel]: '旅行社',
  [TravelAgencyOrgType.travelChildren]: '旅行社分社',
})

/** `long` has no end. */
export const TravelAgencyTermType = makeEnum({ long: 1, time: 2 })
export type TravelAgencyTermType = EnumValue<typeof TravelAgencyTermType>

/**
 * revoke is 4 here but 0 in TravelAgencyAuditStatus; the two are not interchangeable.
 */
export const TravelAgencyOperation = makeEnum({ edit: 1, unbind: 2, remove: 3, revoke: 4, change: 5, auth: 6 })
export type TravelAgencyOperation = EnumValue<typeof TravelAgencyOperation>

/** Of sub-managers; without an id for all. */
export const subManagerEnabledFilters: readonly { text: string; id?: 0 | 1 }[] = [{ text: '全部' }, { text: '启用', id: 1 }, { text: '停用', id: 0 }]
