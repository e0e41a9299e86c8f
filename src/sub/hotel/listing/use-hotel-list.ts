import type { HotelListItem, HotelPageInfo, HotelQuery } from '@/core/apis/hotel/search'
import { usePagedList } from '@/core/composables/use-paged-list'

/** Hotels page by page. What the list is narrowed to is read with its first page and holds for all of them. */
export function useHotelList<Wish extends object>(
  wishNow: () => Wish,
  search: (query: Wish & Pick<HotelQuery, 'pageNum' | 'pageSize'>) => Promise<HotelPageInfo | undefined>,
) {
  let wish: Wish
  return usePagedList<HotelListItem>(
    async ({ page: pageNum, size: pageSize }) => {
      if (pageNum === 1) wish = wishNow()
      const { list: records = [], total, hasNextPage, isLastPage } = (await search({ ...wish, pageNum, pageSize })) ?? {}
      return { records, total, hasNextPage: hasNextPage === true && isLastPage !== true }
    },
    { accumulate: true },
  )
}
