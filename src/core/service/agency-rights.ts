import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { TravelAgencyAuditStatus } from '@/core/enums/travel-agency'

/** Why a user may not certify or buy for a travel agency. Every page asks here; what it says of the answer is its own. */
export type AgencyObstacle = 'draft' | 'waiting' | 'refused' | 'void' | 'lapsed' | 'stopped' | 'managerStopped'

type Standing = Omit<TravelAgencyStatus, 'id'>

const { revoke, in: inAudit, fail, expireM, expireC } = TravelAgencyAuditStatus

const obstacles: readonly [AgencyObstacle, applies: (agency: Standing) => unknown][] = [
  ['draft', ({ auditStatus }) => auditStatus === revoke],
  ['waiting', ({ auditStatus }) => auditStatus === inAudit],
  ['refused', ({ auditStatus }) => auditStatus === fail],
  ['void', ({ auditStatus }) => auditStatus === expireM],
  ['lapsed', ({ auditStatus }) => auditStatus === expireC],
  // What the service doesn't say stands in nobody's way.
  ['stopped', ({ enabled }) => enabled !== undefined && !enabled],
  ['managerStopped', ({ subAdminFlag, subAdminEnable }) => subAdminFlag && !subAdminEnable],
]

export const obstacleOf = (agency: Standing): AgencyObstacle | undefined => obstacles.find(([, applies]) => applies(agency))?.[0]

/** Those that an account can act for; where none is approved, those that it has filed. */
export function agenciesToActFor<Agency extends Standing>(agencies: readonly Agency[]): readonly Agency[] {
  const approved = agencies.filter(({ auditStatus }) => auditStatus === TravelAgencyAuditStatus.success)
  return approved.length ? approved : agencies
}
