import { computed, ref, shallowRef } from 'vue'
import { showModal } from '@/platform/feedback'
import { navigateBack, onShow, quietly } from '@/platform/pages'
import { hasTravelAgencyIdentity, queryTravelAgencyStatusList, type TravelAgencyStatus } from '@/core/apis/travel-agency'
import { useActingAgency } from '@/core/composables/use-acting-agency'
import { useLateNavigation } from '@/core/composables/use-late-navigation'

/** For whom tickets are bought: the user himself, or his travel agency, which may still have to be chosen. */
export type Buyer = { isAgency: false } | { isAgency: true; agency?: TravelAgencyStatus }

/** Finds out once for whom the user buys; nothing can be bought as long as it isn't known. */
export function useBuyerIdentity() {
  const isAgency = ref<boolean>()
  const agencies = shallowRef<TravelAgencyStatus[]>()
  const { agency, canChoose, choose } = useActingAgency(() => agencies.value)
  const buyer = computed<Buyer | undefined>(() => {
    if (!isAgency.value) return isAgency.value === false ? { isAgency: false } : undefined
    return agencies.value && { isAgency: true, agency: agency.value }
  })
  const whenShown = useLateNavigation()

  async function leave(reason: string) {
    await whenShown(() => showModal({ content: reason, showCancel: false, confirmText: '返回上一页' }))
    // The question may have ended with its page.
    await whenShown(() => quietly(navigateBack()))
  }

  /** Of several agencies the user says first for which he buys. */
  const mustChoose = () => canChoose.value && !agency.value

  async function loadBuyer(): Promise<void> {
    let reason = '获取用户身份失败，请稍后重试'
    try {
      isAgency.value = Boolean(await hasTravelAgencyIdentity())
      reason = '获取旅行社失败，请稍后重试'
      if (isAgency.value) agencies.value = await queryTravelAgencyStatusList()
      if (mustChoose()) await whenShown(choose)
    } catch {
      await leave(reason)
    }
  }

  /** On the pages of agencies the user may have seen this one approved. */
  async function refresh() {
    const newest = await queryTravelAgencyStatusList().catch(() => undefined)
    if (newest && JSON.stringify(newest) !== JSON.stringify(agencies.value)) agencies.value = newest
  }
  onShow(() => agencies.value && void refresh())

  return { buyer, loadBuyer, canChoose, choose, mustChoose }
}
