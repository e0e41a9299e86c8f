import { usePage, type PageQuery } from '@/platform/pages'
import { useOwnData } from './use-own-data'

export type OwnRecord<T> = ReturnType<typeof useOwnRecord<T>>

/** The user's own thing that the query of a page names. `own-record` shows it, or why it isn't there yet. */
export function useOwnRecord<T>(loader: (query: PageQuery) => Promise<T | undefined>) {
  const { query } = usePage()
  const { data, failed, read: reload } = useOwnData(() => loader(query))
  return { query, data, failed, reload }
}
