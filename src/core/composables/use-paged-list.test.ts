/*
 * Checks `usePagedList` where answers overlap, fail or run out. The race cases drive a list
 * through a loader whose promises the test settles by hand, so answers can come in any order. Each
 * case starts with page 1 of choice `a` in place, plays its steps, and is then compared by the
 * rows that stand and by the requests that went out. The last tests cover rejection with `retry`,
 * and the forms in which an answer can tell where the list ends.
 */
import { describe, expect, it } from 'vitest'
import { usePagedList, type PageAnswer, type PageRequest } from './use-paged-list'

/** A list whose answers come when the test says so; rows are named after what was asked. */
function slowList(total = 25) {
  // Changed by the cases in place; the loader reads it when it is called, so a request keeps the
  // name it was asked under.
  const choice = { name: 'a' }
  // In the order of asking, whatever the order of answering: an index here means the nth request.
  const calls: (PageRequest & { name: string; answer: (answer?: PageAnswer<string>) => void; fail: () => void })[] = []
  const list = usePagedList<string>(
    ({ page, size }) =>
      new Promise((resolve, reject) => {
        const { name } = choice
        // One row a page is enough: the end is reckoned from total and size, so 25 at the default
        // size of 10 makes three pages.
        const rows = { records: [`${name}${page}`], total }
        calls.push({ page, size, name, answer: (answer = rows) => resolve(answer), fail: () => reject(new Error('no network')) })
      }),
    { accumulate: true },
  )
  /** Loads whose failure is looked at through the state. */
  const quietly = (load: Promise<void>) => void load.catch(() => undefined)
  return { list, calls, choice, quietly }
}
type Scene = ReturnType<typeof slowList>
/**
 * A timer fires only after the promise callbacks already queued, so an answer has reached the list
 * by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve))

/**
 * Uses up `calls[0]`; the first request that a case makes itself is therefore `calls[1]`.
 */
async function withFirstPage(scene: Scene) {
  scene.quietly(scene.list.loadDataSource())
  scene.calls[0].answer()
  await settle()
}

describe('races', () => {
  const cases: [name: string, play: (scene: Scene) => unknown, rows: string[], asked: string[]][] = [
    [
      'an older choice that answers last is dropped',
      ({ list, calls, choice, quietly }) => {
        choice.name = 'b'
        quietly(list.loadDataSource())
        choice.name = 'c'
        quietly(list.loadDataSource())
        // The newest answers first, so that a late `b1` would overwrite `c1` if it weren't
        // dropped.
        calls[2].answer()
        calls[1].answer()
      },
      ['c1'],
      ['a1', 'b1', 'c1'],
    ],
    [
      'the next page of the old choice stays out of the new one',
      ({ list, calls, choice, quietly }) => {
        quietly(list.loadMore())
        choice.name = 'b'
        quietly(list.loadDataSource())
        calls[2].answer()
        calls[1].answer()
      },
      ['b1'],
      ['a1', 'a2', 'b1'],
    ],
    [
      'the same next page is asked for once',
      ({ list, calls, quietly }) => {
        quietly(list.loadMore())
        // Gets the promise of the load that is running; a second request would show as another
        // `a2`.
        quietly(list.loadMore())
        calls[1].answer()
      },
      ['a1', 'a2'],
      ['a1', 'a2'],
    ],
    [
      'no next page is asked for while the first reloads',
      ({ list, calls, quietly }) => {
        quietly(list.loadDataSource())
        quietly(list.loadMore())
        calls[1].answer()
      },
      ['a1'],
      ['a1', 'a1'],
    ],
    [
      'what was under way when the list was cleared stays out',
      ({ list, calls, quietly }) => {
        quietly(list.loadMore())
        // Clearing makes no request, but the answer below must find that it is no longer wanted.
        list.clear()
        calls[1].answer()
      },
      [],
      ['a1', 'a2'],
    ],
    [
      'a next page that failed is asked for again',
      async ({ list, calls, quietly }) => {
        quietly(list.loadMore())
        calls[1].fail()
        await settle()
        // `page` moves only on arrival, so after the failure it is still 1 and page 2 is asked for
        // again.
        quietly(list.loadMore())
        calls[2].answer()
      },
      ['a1', 'a2'],
      ['a1', 'a2', 'a2'],
    ],
    [
      'when a new choice failed, its first page comes before a next one',
      async ({ list, calls, choice, quietly }) => {
        choice.name = 'b'
        quietly(list.loadDataSource())
        calls[1].fail()
        await settle()
        // Would be page 2, but the rows still belong to `a`; the list turns it into page 1 and
        // replaces them.
        quietly(list.loadMore())
        calls[2].answer()
      },
      ['b1'],
      ['a1', 'b1', 'b1'],
    ],
    [
      'pages that are read again come together',
      async ({ list, calls, choice, quietly }) => {
        quietly(list.loadMore())
        calls[1].answer()
        await settle()
        choice.name = 'b'
        // Two pages stand, so page 1 is followed by page 2 within the same load; the new name
        // tells fresh rows from old ones.
        void list.renew()
        calls[2].answer()
        await settle()
        // Page 1 has been answered again, yet nothing changes until page 2 has come too.
        expect(list.dataSource.value).toEqual(['a1', 'a2'])
        calls[3].answer()
      },
      ['b1', 'b2'],
      ['a1', 'a2', 'b1', 'b2'],
    ],
    [
      'a new choice wins over what is read again',
      ({ list, calls, choice }) => {
        void list.renew()
        choice.name = 'b'
        void list.reload()
        // The failure belongs to the dropped reading and must not disturb the reload.
        calls[1].fail()
        calls[2].answer()
      },
      ['b1'],
      ['a1', 'a1', 'b1'],
    ],
    [
      'what could not be read again stays, and the list goes on after it',
      async ({ list, calls, quietly }) => {
        void list.renew()
        calls[1].fail()
        await settle()
        // The rows still stand, so the failed reading is dropped instead of being shown as a
        // failure.
        expect(list.failed.value).toBe(false)
        quietly(list.loadMore())
        calls[2].answer()
      },
      ['a1', 'a2'],
      ['a1', 'a1', 'a2'],
    ],
  ]

  it.each(cases)('%s', async (_name, play, rows, asked) => {
    const scene = slowList()
    await withFirstPage(scene)
    await play(scene)
    await settle()
    expect(scene.list.dataSource.value).toEqual(rows)
    // Includes the `a1` from `withFirstPage`, which is why each expected list begins with it.
    expect(scene.calls.map(({ name, page }) => name + page)).toEqual(asked)
    expect(scene.list.loading.value).toBe(false)
  })
})

it('rejects with its loader and can be asked again', async () => {
  const { list, calls } = slowList()
  const load = list.loadDataSource()
  calls[0].fail()
  await expect(load).rejects.toThrow('no network')
  expect([list.loading.value, list.failed.value, list.page.value]).toEqual([false, true, 1])
  // Repeats the page and size asked for last, here page 1.
  const again = list.retry()
  calls[1].answer()
  await again
  expect([list.failed.value, list.dataSource.value]).toEqual([false, ['a1']])
})

// The number is how many requests go out in all. In the last two rows the first load passes over
// empty page 1 and stops at page 2; the next starts at page 3 and gives up ten pages later, at 13.
it.each<[string, (page: number) => PageAnswer<number>, number]>([
  ['total', () => ({ records: [1], total: 25 }), 3],
  ['hasNextPage', (page) => ({ records: [1], hasNextPage: page < 2 }), 2],
  ['pages and current', (page) => ({ records: [1], pages: 4, current: page }), 4],
  ['a total of 0', () => ({ records: [], total: 0 }), 1],
  ['no record comes for long', (page) => ({ records: page === 2 ? [1] : [], hasNextPage: true }), 13],
  ['no record comes, whatever the total,', (page) => ({ records: page === 2 ? [1] : [], total: 1000 }), 13],
])('ends where %s says', async (_name, answer, last) => {
  const asked: number[] = []
  const list = usePagedList(async ({ page }) => (asked.push(page), answer(page)), { accumulate: true })
  await list.loadDataSource()
  // More rounds than any row needs: once the end is known, further calls must not ask.
  for (let next = 0; next < 20; next++) await list.loadMore()
  expect(asked).toHaveLength(last)
  expect(list.hasMore.value).toBe(false)
})
