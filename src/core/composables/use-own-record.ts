import { usePage, type PageQuery } from '@/platform/pages'
import { useOwnData } from './use-own-data'

export type OwnRecord<T> = ReturnType<typeof useOwnRecord<T>>

/** The user's own thing that the query of a page names. `own-record` shows it, or why it isn't there yet. */
export function useOwnRecord<T>(loader: (query: PageQuery) => Promise<T | undefined>) {
  const { query } = usePage()
  // What the loader works with may stand further down in the page's setup.
  const { data, failed, refusal, load, read: reload } = useOwnData(() => Promise.resolve(query).then(loader))
  return {
    query,
    data,
    failed,
    refusal,
    reload,
    /** For callers that can't go on without it: whether it is still there; rejects when nobody can say. */
    async load() {
      await load()
      return !failed.value
    },
  }
}
