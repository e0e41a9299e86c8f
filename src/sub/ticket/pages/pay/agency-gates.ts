/*
 * Translates what stands in an agency's way into the dialog that tells its user. `obstacleOf`
 * names the obstacle, the table gives the text, and the text in turn decides whether the dialog
 * offers the list of audits.
 */
import type { PopupDialogInfo } from '@/components/popups/u-popup-dialog/use-popup-dialog'
import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { obstacleOf, type AgencyObstacle } from '@/core/service/agency-rights'

const unapproved = '当前旅行社认证未审核通过，暂不可购票。'
const isVoid = '当前旅行社已被【作废】，不可购票。如有疑义请联系平台处理。'
const reasons: Record<AgencyObstacle, string> = {
  draft: unapproved,
  waiting: unapproved,
  refused: unapproved,
  void: isVoid,
  lapsed: isVoid,
  stopped: '当前旅行社已被【停用】，不可购票。如有疑义请联系平台处理。',
  managerStopped: '子管理员已被停用，不可购票。如有疑义请联系旅行社管理员处理。',
}

/** Why an agency can't choose guests now. Its administrator can follow the audit; a sub-manager has no part in it. */
export function agencyGate(agency: TravelAgencyStatus, openAudits: () => void): PopupDialogInfo | undefined {
  const obstacle = obstacleOf(agency)
  if (!obstacle) return undefined
  const title = reasons[obstacle]
  // The texts are compared, not the obstacles: 'draft', 'waiting' and 'refused' share one. Giving
  // one of them a text of its own would also take its button to the audits away.
  const canFollow = title === unapproved && !agency.subAdminFlag
  return canFollow ? { title, cancelText: '关闭', confirmText: '查看审核列表', confirm: openAudits } : { title, hideCancel: true, confirmText: '关闭' }
}
