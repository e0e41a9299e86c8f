import type { PopupDialogInfo } from '@/components/u-popup-dialog/use-popup-dialog'
import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { TravelAgencyAuditStatus } from '@/core/enums/travel-agency'

const isStopped = ({ enabled }: TravelAgencyStatus) => enabled === 0
const isManagerStopped = ({ subAdminFlag, subAdminEnable }: TravelAgencyStatus) => Boolean(subAdminFlag && !subAdminEnable)

/** Whether an agency may buy discount tickets at present. */
export const mayBuy = (agency: TravelAgencyStatus) =>
  agency.auditStatus === TravelAgencyAuditStatus.success && !isStopped(agency) && !isManagerStopped(agency)

const { revoke, in: waiting, fail, expireM } = TravelAgencyAuditStatus
const underAudit: unknown[] = [revoke, waiting, fail]

const reasons: { applies: (agency: TravelAgencyStatus) => boolean; says: string }[] = [
  { applies: ({ auditStatus }) => underAudit.includes(auditStatus), says: '当前旅行社认证未审核通过，暂不可购票。' },
  { applies: ({ auditStatus }) => auditStatus === expireM, says: '当前旅行社已被【作废】，不可购票。如有疑义请联系平台处理。' },
  { applies: isStopped, says: '当前旅行社已被【停用】，不可购票。如有疑义请联系平台处理。' },
  { applies: isManagerStopped, says: '子管理员已被停用，不可购票。如有疑义请联系旅行社管理员处理。' },
]

/** Why an agency can't choose guests now. Its administrator can follow the audit; a sub-manager has no part in it. */
export function agencyGate(agency: TravelAgencyStatus, openAudits: () => void): PopupDialogInfo | undefined {
  const title = reasons.find(({ applies }) => applies(agency))?.says
  if (!title) return undefined
  const canFollow = underAudit.includes(agency.auditStatus) && !agency.subAdminFlag
  return canFollow ? { title, cancelText: '关闭', confirmText: '查看审核列表', confirm: openAudits } : { title, hideCancel: true, confirmText: '关闭' }
}

/** The agency that an account of several buys for: the one that the user chose, else one that may buy. */
export const actingAgency = (agencies: TravelAgencyStatus[], chosenId: string | number): TravelAgencyStatus | undefined =>
  agencies.find(({ id }) => String(id) === String(chosenId)) ?? agencies.find(mayBuy) ?? agencies[0]
