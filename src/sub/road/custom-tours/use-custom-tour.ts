import { shallowRef } from 'vue'
import { showLoading, showModal, showToast } from '@/platform/feedback'
import { HttpFailure } from '@/platform/http'
import { sendCustomTourDemand, type CustomTourDemandBody } from '@/core/apis/road/custom-tours'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'

const unknownDemand = '网络不给力，没有收到提交结果，您的需求可能已经送达。定制师会通过电话或微信联系您；若迟迟没有联系，请再次提交。'

/** Asks for a custom tour, which the popup then repeats; taps that come while one is on its way ask for nothing more. */
export function useCustomTour(accepted = () => {}) {
  const submitted = shallowRef<CustomTourDemandBody>()
  const whenShown = useLateNavigation()

  /** Nobody can ask the service afterwards what has arrived: the user keeps his form, and decides. */
  async function tellUnknown(error: unknown) {
    if (!(error instanceof HttpFailure)) throw error
    await whenShown(() => showModal({ content: unknownDemand, showCancel: false }))
  }

  const { run: submitCustomTour } = useGuardedAction(async (demand: CustomTourDemandBody) => {
    const endLoading = showLoading('正在提交...')
    try {
      await sendCustomTourDemand(demand).finally(endLoading)
    } catch (error) {
      return tellUnknown(error)
    }
    showToast({ title: '操作成功', icon: 'none' })
    submitted.value = demand
    accepted()
  })
  return { submitted, submitCustomTour }
}
