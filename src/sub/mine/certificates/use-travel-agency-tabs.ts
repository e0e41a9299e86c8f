import { computed } from 'vue'
import { getApplyOverview } from '@/core/apis/travel-agency'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useTravelApplyOverviewStore } from '@/core/stores/travel-apply-overview'
import { useActor } from './pages'
import { personalCertificateTabs, travelAgencyTabs } from './tabs'

/** Reads anew what the user has applied for. Without an answer the earlier one stays. */
export async function getOverview() {
  const overview = await getApplyOverview().catch(() => undefined)
  if (overview) useTravelApplyOverviewStore().updateApplyOverview(overview)
  return overview
}

/** The tabs of an agency's pages, the same on each of them. */
export function useTravelAgencyTabs() {
  const { agencyId } = useActor()
  const store = useTravelApplyOverviewStore()
  if (!store.overView && isLoggedIn()) void getOverview()
  return { getOverview, pageTravelTabItems: computed(() => travelAgencyTabs(store.overView, agencyId)) }
}

/** The tabs of a page that serves both: people, and agencies. */
export const useCertificateTabs = (isForAgency: boolean) =>
  isForAgency ? useTravelAgencyTabs().pageTravelTabItems : computed(() => personalCertificateTabs)
