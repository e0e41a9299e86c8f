import { shallowRef, type Ref } from 'vue'
import { onLoad, onShow, type PageQuery } from '@/platform/pages'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useLatest } from './use-latest'

/** What a page is about, for the frames that show it or say why it isn't there. */
export interface Source<T> {
  data: Ref<T | undefined>
  failed: Ref<boolean>
  /** What the service says where there is no such thing. */
  refusal: Ref<string | undefined>
  reload: () => unknown
}

/**
 * What a page is about, by its query. Read anew when a guest comes back to it: he may have signed in
 * meanwhile, and what he keeps is marked in it.
 */
export function useDetail<T>(loader: (query: PageQuery) => Promise<T | undefined>) {
  const { data, failed, refusal, read } = useLatest(loader)
  const query = shallowRef<PageQuery>({})
  let isForUser = false

  function reload() {
    isForUser = isLoggedIn()
    return read(query.value)
  }

  onLoad((given) => (query.value = given))
  onShow(() => {
    if (!data.value || !isForUser) void reload()
  })
  return { query, data, failed, refusal, reload }
}
