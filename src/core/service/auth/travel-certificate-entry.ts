import { pageUrl } from '@/platform/pages'
import { getApplyOverview } from '@/core/apis/travel-agency'
import { useTravelApplyOverviewStore } from '@/core/stores/travel-apply-overview'
import { isLoggedIn } from './auth'
import { goSignIn } from './session'

/** Where the travel-agency certificates start for this user; empty after the way to sign-in was opened. */
export async function travelCertificateEntry(): Promise<string> {
  if (!isLoggedIn()) {
    goSignIn()
    return ''
  }
  const overview = await getApplyOverview()
  useTravelApplyOverviewStore().updateApplyOverview(overview)
  if (!overview?.hasApplyList && !overview?.subAdminFlag) return '/sub/mine/pages/travel-certificate/travel-home/index'
  const mayAct = overview.auditSuccess || overview.subAdminFlag
  const page = mayAct ? 'special-certificate/home/index' : 'travel-certificate/audit-list/index'
  // Of several the user chooses there.
  const [agencyId, another] = overview.auditSuccessIds ?? []
  return pageUrl(`/sub/mine/pages/${page}`, { isTravel: true, agencyId: another ? undefined : agencyId })
}
