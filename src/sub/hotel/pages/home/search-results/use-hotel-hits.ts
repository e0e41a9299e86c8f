import { associateSearch } from '@/core/apis/hotel/search'
import { useLatest } from '@/core/composables/use-latest'

/** What words find among hotels, homestays and packages; only the last words count. */
export function useHotelHits(tabType?: () => string) {
  let words = ''
  const { data, loading, failed, read: retry, clear } = useLatest(async () => (await associateSearch({ keyword: words, tabType: tabType?.() })) ?? [])
  return {
    data,
    loading,
    failed,
    retry,
    find(keyword: string) {
      words = keyword
      clear()
      void retry()
    },
  }
}
export type HotelHits = ReturnType<typeof useHotelHits>
