import { computed, ref, watch } from 'vue'
import { formatTab } from '@/core/utils/format'
import { useOwnList } from './use-own-list'
import type { PageAnswer, PageRequest } from './use-paged-list'

/**
 * Tabs over the user's own things, each with how much it holds, also before it is opened.
 * An answer without a `total` leaves the count of its tab as it was.
 */
export function useCountedTabs<T>(labels: readonly string[], ask: (tab: number, request: PageRequest) => Promise<PageAnswer<T>>, first = 0) {
  const tab = ref(first)
  const counts = ref<(number | undefined)[]>([])
  const tabs = computed(() => labels.map((label, index) => formatTab(label, counts.value[index])))

  async function load(index: number, request: PageRequest) {
    const answer = await ask(index, request)
    counts.value[index] = answer.total ?? counts.value[index]
    return answer
  }

  const list = useOwnList<T>((request) => load(tab.value, request))
  const countOthers = () =>
    labels.forEach((_, index) => index === tab.value || load(index, { page: 1, size: 1 }).catch(() => undefined))

  watch(
    () => list.view.value.signedOut,
    (isGuest) => {
      counts.value = []
      if (!isGuest) countOthers()
    },
    { immediate: true },
  )

  /** What the user has changed: the rows stay until the new ones are there. */
  function refresh() {
    void list.renew()
    countOthers()
  }

  return { ...list, tab, tabs, refresh }
}
