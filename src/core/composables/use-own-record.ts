import { shallowRef, watch } from 'vue'
import { onLoad, type PageQuery } from '@/platform/pages'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useLatest } from './use-latest'

export type OwnRecord<T> = ReturnType<typeof useOwnRecord<T>>

/**
 * One thing of the user's own, by the query of its page: read once somebody is signed in.
 * `own-record` shows it, or why it isn't there yet.
 */
export function useOwnRecord<T>(loader: (query: PageQuery) => Promise<T | undefined>) {
  const { data, failed, load } = useLatest(loader)
  const query = shallowRef<PageQuery>({})
  const reload = () => load(query.value).catch(() => undefined)

  onLoad((given) => {
    query.value = given
    watch(isLoggedIn, (isIn) => isIn && !data.value && void reload(), { immediate: true })
  })
  return { query, data, failed, reload }
}
