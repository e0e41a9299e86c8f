import { computed, ref, watch } from 'vue'
import { usePagedList, type PageAnswer, type PageRequest } from '@/core/composables/use-paged-list'
import { useFoodArea } from './use-food-area'

/** What there is to eat in the area, page by page. Another area starts the list anew, and so does every choice among its filters. */
export function useFoodList<T>(ask: (request: PageRequest) => Promise<PageAnswer<T>>, choice: () => unknown) {
  const { area, isComing, found } = useFoodArea()
  const list = usePagedList<T>(ask, { accumulate: true })

  const reload = () => (isComing.value ? list.clear() : void list.reload())
  watch([isComing, () => area.value?.regionCode, () => area.value?.areaManageId, choice], reload, { immediate: true })
  const view = computed(() => ({ ...list.view.value, loading: isComing.value || list.view.value.loading }))

  const isFound = ref(false)
  void found().then(() => (isFound.value = true))
  /** Calls back when there is nothing for the first choice; a list that didn't come may hold something. */
  function whenEmpty(tell: () => void) {
    const { stop } = watch([() => view.value.loading, list.failed, isFound], () => {
      if (view.value.loading || list.failed.value) return
      const isEmpty = !list.dataSource.value.length
      if (isEmpty || isFound.value) stop()
      if (isEmpty) tell()
    })
  }

  return { ...list, view, whenEmpty }
}
