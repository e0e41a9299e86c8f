import { computed, watch } from 'vue'
import { usePagedList, type PageAnswer, type PageRequest } from '@/core/composables/use-paged-list'
import { useFoodArea } from './use-food-area'

/** What there is to eat in the area, page by page. Another area starts the list anew, and so does every choice among its filters. */
export function useFoodList<T>(ask: (request: PageRequest) => Promise<PageAnswer<T>>, choice: () => unknown) {
  const { area, isComing, found } = useFoodArea()
  const list = usePagedList<T>(ask, { accumulate: true })

  let hasBegun = false
  const begun = found().then(() => {
    hasBegun = true
    return list.reload()
  })
  watch([isComing, () => area.value?.regionCode, () => area.value?.areaManageId, choice], () => {
    if (isComing.value) list.clear()
    else if (hasBegun) void list.reload()
  })
  const view = computed(() => ({ ...list.view.value, loading: isComing.value || list.view.value.loading }))

  /** Calls back when there is nothing for the first choice; a list that didn't come may hold something. */
  const whenEmpty = (tell: () => void) => void begun.then(() => !list.dataSource.value.length && !list.failed.value && tell())

  return { ...list, view, whenEmpty }
}
