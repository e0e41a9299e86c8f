/*
 * Checks whether the user, or the agency acted for, may buy now, then either tells the reason in a
 * toast or opens the special tickets for the certificate's kind.
 */
import { showToast } from '@/platform/feedback'
import { navigateTo, pageUrl } from '@/platform/pages'
import type { CertificateRecord } from '@/core/apis/certificates'
import { queryTravelAgencyStatus } from '@/core/apis/travel-agency'
import { useTravelIdStore } from '@/core/stores/travel-id'
import { buyingRefusal } from './agency-gates'
import { getOverview } from './use-travel-agency-tabs'

/** Why whoever the user acts for can't buy now. */
async function refusal(): Promise<string | undefined> {
  const { id } = useTravelIdStore()
  const overview = await getOverview()
  // Without an agency a missing overview lets the user through; with one, the next line refuses.
  if (!id) return overview?.hasApplyList ? '您已切换旅行社认证身份，不可再使用个人身份购票！' : undefined
  if (!overview?.auditSuccess) return '需要提交旅行社资质申请通过，才能购票！'
  return buyingRefusal(await queryTravelAgencyStatus(id))
}

/** Opens what the certificate makes cheaper. */
export async function goBuy({ type, companyId }: CertificateRecord): Promise<void> {
  // Undefined means that nothing stands against buying.
  const title = await refusal()
  if (title) showToast({ title, duration: 2000 })
  else await navigateTo(pageUrl('/sub/ticket/pages/special-ticket/index', { specialDocumentType: type, companyId }))
}
