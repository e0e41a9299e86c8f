/*
 * Checks with a mocked search that page 2 keeps the wish read with page 1, and that a reload reads
 * it afresh.
 */
import { expect, test, vi } from 'vitest'
import { useHotelList } from './use-hotel-list'

test('later pages repeat what the first one was asked with, until the list starts anew', async () => {
  const search = vi.fn().mockResolvedValue({ list: [{ id: 1, type: 2 }], hasNextPage: true, isLastPage: false })
  const wish = { hotelStar: 4 }
  const list = useHotelList(() => ({ ...wish }), search)

  await list.loadDataSource()
  // Changed between two pages: page 2 must still ask for 4.
  wish.hotelStar = 5
  await list.loadMore()
  expect(search).toHaveBeenLastCalledWith({ hotelStar: 4, pageNum: 2, pageSize: 10 })
  await list.reload()
  expect(search).toHaveBeenLastCalledWith({ hotelStar: 5, pageNum: 1, pageSize: 10 })
})
