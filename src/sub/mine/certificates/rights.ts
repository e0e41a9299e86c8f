import { showModal, showToast } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import type { CertificateRecord } from '@/core/apis/certificates'
import { hasTravelAgencyIdentity, queryTravelAgencyStatus } from '@/core/apis/travel-agency'
import { obstacleOf, type AgencyObstacle } from '@/core/service/agency-rights'
import { watchStay } from '@/core/utils/current-page'
import { isPassed } from './certificate-item'

/** What an agency's people are told when they can't certify now. */
const certifying: Record<AgencyObstacle, string> = {
  refused: '您的旅行社资质变更申请不通过，请重新提交审核！',
  stopped: '您的旅行社暂不可使用认证功能，请联系平台处理！',
  waiting: '您的旅行社资质变更申请正在处理中，请稍后再试！',
  void: '资质作废，可前往旅行社资质详情查看作废原因！',
  draft: '请先提交旅行社资质申请！',
  lapsed: '请先提交旅行社资质申请！',
  managerStopped: '当前不可认证，请联系管理员处理！',
}

/** And when they can't buy. */
const unapproved = '需要提交旅行社资质申请通过，才能购票！'
const buying: Record<AgencyObstacle, string> = {
  refused: unapproved,
  waiting: unapproved,
  void: unapproved,
  draft: unapproved,
  lapsed: unapproved,
  stopped: '您的旅行社已停用，请联系平台处理！',
  managerStopped: '当前不可购票，请联系管理员处理！',
}

function refuse(title: string): false {
  showToast({ title, duration: 2000 })
  return false
}

/** A user who buys for an agency can only use the certificates of its guests. Without an answer the order form asks again. */
const actsForAgency = () => hasTravelAgencyIdentity().catch(() => false)

/** Whether certificates can be filed and changed now; the user has been told why not. An agency's people prove first who they are. */
export async function mayCertify(agencyId: string | undefined): Promise<boolean> {
  if (!agencyId) return (await actsForAgency()) ? refuse('您已切换旅行社认证身份，不可再使用个人身份认证！') : true
  const stays = watchStay()
  const status = await queryTravelAgencyStatus(agencyId)
  const obstacle = status && obstacleOf(status)
  if (obstacle) return refuse(certifying[obstacle])
  if (!status?.verifyState && stays()) openPage('/sub/mine/pages/travel-certificate/admin-auth/index', { agencyId })
  return Boolean(status?.verifyState)
}

/** A certificate that has passed the review is reviewed again after a change: the user is told before. */
export async function mayEdit(record: CertificateRecord, agencyId: string | undefined): Promise<boolean> {
  const question = { content: '编辑后该证件需要重新审核，确认编辑吗？', confirmText: '确认', prefersCancel: true }
  return (!isPassed(record) || (await showModal(question))) && mayCertify(agencyId)
}

async function mayBuy(agencyId: string | undefined): Promise<boolean> {
  if (!agencyId) return (await actsForAgency()) ? refuse('您已切换旅行社认证身份，不可再使用个人身份购票！') : true
  const status = await queryTravelAgencyStatus(agencyId)
  const obstacle = status ? obstacleOf(status) : 'stopped'
  return obstacle ? refuse(buying[obstacle]) : true
}

/** Opens what the certificate makes cheaper, for its holder. */
export async function goBuy({ id: certificateId, type, companyId }: CertificateRecord, agencyId: string | undefined): Promise<void> {
  const stays = watchStay()
  if (!(await mayBuy(agencyId)) || !stays()) return
  openPage('/sub/ticket/pages/special-ticket/index', { specialDocumentType: type, companyId, agencyId, certificateId })
}
