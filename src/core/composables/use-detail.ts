import { ref, shallowRef } from 'vue'
import { onLoad, onShow, type PageQuery } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useLatest } from './use-latest'

/**
 * What a page is about, by its query. Read anew when a guest comes back to it: he may have signed in
 * meanwhile, and what he keeps is marked in it.
 */
export function useDetail<T>(loader: (query: PageQuery) => Promise<T | undefined>) {
  const { data, failed, load } = useLatest(loader)
  const query = shallowRef<PageQuery>({})
  /** The service has answered that there is no such thing. */
  const isRefused = ref(false)
  let isForUser = false

  function reload() {
    isForUser = isLoggedIn()
    isRefused.value = false
    return load(query.value).catch((error) => void (isRefused.value = error instanceof ServerError))
  }

  onLoad((given) => (query.value = given))
  onShow(() => {
    if (!data.value || !isForUser) void reload()
  })
  return { query, data, failed, isRefused, reload }
}
