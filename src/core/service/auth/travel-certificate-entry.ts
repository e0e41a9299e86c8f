import { pageUrl } from '@/platform/pages'
import { getApplyOverview } from '@/core/apis/travel-agency'
import { useTravelApplyOverviewStore } from '@/core/stores/travel-apply-overview'
import { useTravelIdStore } from '@/core/stores/travel-id'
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
  if (!overview?.hasApplyList) {
    useTravelIdStore().clearId()
    return '/sub/mine/pages/travel-certificate/travel-home/index'
  }
  // An approved agency can act; one that still waits can't.
  useTravelIdStore().updateId(overview.auditSuccessIds?.[0] ?? overview.travelAgencyIds?.[0] ?? '')
  const mayAct = overview.auditSuccess || overview.subAdminFlag
  const page = mayAct ? 'special-certificate/home/index' : 'travel-certificate/audit-list/index'
  return pageUrl(`/sub/mine/pages/${page}`, { isTravel: true })
}
