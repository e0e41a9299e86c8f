/*
 * Checks which words a paged list is asked for while the search field changes.
 */
import { expect, test, vi } from 'vitest'
import { usePagedList } from './use-paged-list'
import { useSearchWords } from './use-search-words'

test('a next page asks for what was searched, a new choice for what is typed', async () => {
  const asked: string[] = []
  // `list` is declared below; the callback reads it only when a search runs.
  const { typed, submitted, search } = useSearchWords(() => list.reload())
  const list = usePagedList(
    async () => {
      asked.push(submitted.value)
      return { records: [{}], hasNextPage: true }
    },
    { accumulate: true },
  )
  search('瀑布')
  await vi.waitFor(() => expect(list.loading.value).toBe(false))
  typed.value = '温泉'
  // The field already holds other words, but the loader reads `submitted`.
  await list.view.value.onReachBottom()
  search()
  expect(asked).toEqual(['瀑布', '瀑布', '温泉'])
})
