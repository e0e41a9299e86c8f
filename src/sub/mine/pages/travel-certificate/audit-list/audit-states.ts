/*
 * Ties each audit state to the colours of its tag and the operations offered in it, so a page can
 * look both up by the code of a record.
 */
import { TravelAgencyAuditStatus, TravelAgencyOperation } from '@/core/enums/travel-agency'
import { byCode } from '@/core/enums/tables'

/**
 * "in" is a reserved word and can't name a variable, so it is renamed.
 */
const { revoke, in: inAudit, fail, success, expireM, expireC } = TravelAgencyAuditStatus
/**
 * Both enums have a revoke: above it is a state, here an operation. Without the new name the two
 * constants would clash.
 */
const { edit, unbind, remove, revoke: takeBack, change, auth } = TravelAgencyOperation

/** What the administrator can do in each state of the check, and the colours of its tag. */
export const auditStates = byCode<{ tag: string; operations: TravelAgencyOperation[] }>({
  [revoke]: { tag: 'bg-[#fff6e5] text-warning', operations: [edit, remove] },
  [inAudit]: { tag: 'bg-[#fff6e5] text-warning', operations: [takeBack] },
  [fail]: { tag: 'bg-[#feeeee] text-danger', operations: [edit, remove] },
  [success]: { tag: 'bg-[#e7f7f0] text-primary', operations: [change, unbind, auth] },
  [expireM]: { tag: 'bg-[#f1f3f5] text-[#5f5f5f]', operations: [remove] },
  [expireC]: { tag: 'bg-[#f1f3f5] text-[#5f5f5f]', operations: [] },
})
