import { shallowRef } from 'vue'
import { showLoading, showToast } from '@/platform/feedback'
import { sendCustomTourDemand, type CustomTourDemandBody } from '@/core/apis/road/custom-tours'
import { useGuardedAction } from '@/core/composables/use-guarded-action'

/** Asks for a custom tour, which the popup then repeats; taps that come while one is on its way ask for nothing more. */
export function useCustomTour(accepted = () => {}) {
  const submitted = shallowRef<CustomTourDemandBody>()
  const { run: submitCustomTour } = useGuardedAction(async (demand: CustomTourDemandBody) => {
    const endLoading = showLoading('正在提交...')
    await sendCustomTourDemand(demand).finally(endLoading)
    showToast({ title: '操作成功', icon: 'none' })
    submitted.value = demand
    accepted()
  })
  return { submitted, submitCustomTour }
}
