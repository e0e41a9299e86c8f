import { computed } from 'vue'
import { showActionSheet } from '@/platform/feedback'
import { openAddress, pageUrl, usePage } from '@/platform/pages'
import type { TravelAgencyStatus } from '@/core/apis/travel-agency'
import { agenciesToActFor } from '@/core/service/agency-rights'

/**
 * The travel agency that a page acts for: its address names it, so that a reload and the way back keep it.
 * The only one needs no name; of several the user chooses.
 */
export function useActingAgency(agencies: () => readonly TravelAgencyStatus[] | undefined) {
  const { path, query } = usePage()
  const offered = computed(() => agenciesToActFor(agencies() ?? []))
  const agency = computed(
    () => agencies()?.find(({ id }) => String(id) === query.agencyId) ?? (offered.value.length === 1 ? offered.value[0] : undefined),
  )

  const actFor = ({ id }: TravelAgencyStatus) => openAddress(pageUrl(path, { ...query, agencyId: id }), { replace: true })

  async function choose() {
    const chosen = offered.value[await showActionSheet({ title: '请选择旅行社', items: offered.value.map(({ name = '' }) => name) })]
    if (chosen && chosen !== agency.value) actFor(chosen)
  }

  return { agency, canChoose: computed(() => offered.value.length > 1), actFor, choose }
}
