import { shallowRef } from 'vue'
import { showModal } from '@/platform/feedback'
import { navigateBack, onShow, quietly } from '@/platform/pages'
import { hasTravelAgencyIdentity, queryTravelAgencyStatusList, type TravelAgencyStatus } from '@/core/apis/travel-agency'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useTravelIdStore } from '@/core/stores/travel-id'
import { actingAgency } from './agency-gates'

/** For whom tickets are bought: the user himself, or his travel agency, whose record may be missing. */
export type Buyer = { isAgency: false } | { isAgency: true; agency?: TravelAgencyStatus }

/** Asked once for whom; nothing is bought as long as it isn't known. */
export function useBuyerIdentity() {
  const buyer = shallowRef<Buyer>()
  const whenShown = useLateNavigation()

  const leave = (reason: string) =>
    whenShown(async () => {
      await showModal({ content: reason, showCancel: false, confirmText: '返回上一页' })
      quietly(navigateBack())
    })

  async function loadBuyer(): Promise<void> {
    let reason = '获取用户身份失败，请稍后重试'
    try {
      const isAgency = Boolean(await hasTravelAgencyIdentity())
      reason = '获取旅行社失败，请稍后重试'
      buyer.value = isAgency ? { isAgency, agency: actingAgency(await queryTravelAgencyStatusList(), useTravelIdStore().id) } : { isAgency }
    } catch {
      await leave(reason)
    }
  }

  /** On the pages of agencies the user may have turned to another of his, or seen this one approved. */
  async function refreshAgency(known?: TravelAgencyStatus) {
    const agencies = await queryTravelAgencyStatusList().catch(() => [])
    const agency = actingAgency(agencies, useTravelIdStore().id || (known?.id ?? ''))
    if (agency && JSON.stringify(agency) !== JSON.stringify(known)) buyer.value = { isAgency: true, agency }
  }
  onShow(() => buyer.value?.isAgency && void refreshAgency(buyer.value.agency))

  return { buyer, loadBuyer }
}
