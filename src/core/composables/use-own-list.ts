import { computed, watch } from 'vue'
import { useUser } from '@/core/service/auth/session'
import { usePagedList, type PageAnswer, type PageRequest } from './use-paged-list'

/** A growing list of what is the user's own: it loads once somebody is signed in, and its view asks guests to. */
export function useOwnList<T>(loader: (request: PageRequest) => Promise<PageAnswer<T> | null | undefined>, defaultSize = 10) {
  const list = usePagedList<T>(loader, { accumulate: true, defaultSize })
  const { auth, userInfo } = useUser()
  // A session that the start hasn't checked yet counts.
  const userId = computed(() => userInfo.value?.userId ?? (auth.value ? 'unknown' : ''))
  watch(userId, (id) => (id ? void list.reload() : list.clear()), { immediate: true })
  return { ...list, view: computed(() => ({ ...list.view.value, signedOut: !userId.value })) }
}
