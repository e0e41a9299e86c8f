import { shallowRef } from 'vue'
import { showLoading, showToast } from '@/platform/feedback'
import { sendCustomTourDemand, type CustomTourDemandBody } from '@/core/apis/road/custom-tours'
import { useGuardedAction } from '@/core/composables/use-guarded-action'

/** What was asked for, as the popup repeats it. */
export type DemandRows = readonly (readonly [label: string, text?: string])[]

/** Asks for a custom tour; taps that come while one is on its way ask for nothing more. */
export function useCustomTour(accepted = () => {}) {
  const submitted = shallowRef<DemandRows>()
  const { run: submitCustomTour } = useGuardedAction(async (demand: CustomTourDemandBody, rows: DemandRows) => {
    const endLoading = showLoading('正在提交...')
    await sendCustomTourDemand(demand).finally(endLoading)
    showToast({ title: '操作成功', icon: 'none' })
    submitted.value = rows
    accepted()
  })
  return { submitted, submitCustomTour }
}
