import { computed, watch } from 'vue'
import { isLoggedIn } from '@/core/service/auth/auth'
import { usePagedList, type PageAnswer, type PageRequest } from './use-paged-list'

/** A growing list of what is the user's own: it loads once somebody is signed in, and its view asks guests to. */
export function useOwnList<T>(loader: (request: PageRequest) => Promise<PageAnswer<T> | null | undefined>, defaultSize = 10) {
  const list = usePagedList<T>(loader, { accumulate: true, defaultSize })
  watch(isLoggedIn, (isIn) => (isIn ? void list.reload() : list.clear()), { immediate: true })
  return { ...list, view: computed(() => ({ ...list.view.value, signedOut: !isLoggedIn() })) }
}
