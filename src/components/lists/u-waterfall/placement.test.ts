/*
 * Drives `usePlacement` without a page: `waterfall` hands it a list, heights summed from the
 * cards, and a switch for `wantsMore`. The tests stand in for the pictures by calling `arrived`
 * with the newest key. The first card is placed at once and the next ones after such calls, which
 * `settle` repeats until no card follows. A changed list goes through a watcher, so its effect is
 * read after `nextTick`.
 */
import { beforeEach, expect, it } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { usePlacement, waterfallPlacement } from './placement'

interface Card {
  id: number
  height: number
  liked?: boolean
}

// The side belongs to the module, so without this a test would begin where the one before it left
// off.
beforeEach(() => void (waterfallPlacement.currentSide = 'left'))

const cards = (count: number, from = 0, height = () => 100): Card[] =>
  Array.from({ length: count }, (_, index) => ({ id: from + index, height: height() }))

function waterfall(items: Card[]) {
  const list = ref(items)
  const wantsMore = ref(true)
  const sum = (column: { item: Card }[]) => column.reduce((total, { item }) => total + item.height, 0)
  const heights = (): [number, number] => [sum(columns.left.value), sum(columns.right.value)]
  // `heights` reads `columns`, which has no value until `run` returns. That works because the
  // first card is placed during `run` by taking turns, without asking for heights.
  const columns: ReturnType<typeof usePlacement<Card>> = effectScope().run(() =>
    usePlacement({ list: () => list.value, idOf: ({ id }) => id, heights, wantsMore: () => wantsMore.value }),
  )!
  const newest = () => Math.max(0, ...[...columns.left.value, ...columns.right.value].map(({ key }) => key))
  return {
    list,
    wantsMore,
    heights,
    newest,
    arrived: columns.arrived,
    sides: () => [columns.left.value, columns.right.value].map((column) => column.map(({ item }) => item.id)),
    /** Every picture arrives, and reports twice. */
    settle() {
      // Ends when a round brings no higher key. The second report of a key finds another card
      // awaited, or none, and changes nothing.
      for (let key = newest(), last = -1; key !== last; last = key, key = newest()) {
        columns.arrived(key)
        columns.arrived(key)
      }
    },
  }
}

it('lets ten cards take turns, then fills the shorter column, the left one when both are equal', () => {
  // After ten cards both columns are 500 high, so card 10 goes left; at 600 to 500 card 11 goes
  // right.
  const { sides, settle } = waterfall(cards(12))
  expect(sides()).toEqual([[0], []])
  settle()
  expect(sides()).toEqual([
    [0, 2, 4, 6, 8, 10],
    [1, 3, 5, 7, 9, 11],
  ])
})

it('keeps 500 cards of any height in balance', () => {
  let seed = 7
  const { settle, heights, sides } = waterfall(cards(500, 0, () => 100 + ((seed = (seed * 16807) % 2147483647) % 300)))
  settle()
  expect(sides().flat()).toHaveLength(500)
  expect(Math.abs(heights()[0] - heights()[1])).toBeLessThan(400)
})

it('goes on with a page that is appended, and shows changed cards where they are', async () => {
  const { list, sides, settle } = waterfall(cards(3))
  settle()
  list.value = [...cards(3).map((card) => ({ ...card, liked: true })), ...cards(2, 3)]
  await nextTick()
  settle()
  expect(sides()).toEqual([
    [0, 2, 4],
    [1, 3],
  ])
})

it('leaves the others in place when cards are taken out', async () => {
  const { list, sides, settle } = waterfall(cards(6))
  settle()
  // Cards 0, 3, 4 and 5 keep their sides. The last of them stands right, so the new card 6 goes
  // left.
  list.value = cards(7).filter(({ id }) => id !== 1 && id !== 2)
  await nextTick()
  expect(sides()).toEqual([
    [0, 4, 6],
    [3, 5],
  ])
})

it.each([
  ['emptied first', async (list: { value: Card[] }) => ((list.value = []), await nextTick())],
  ['replaced at once', async () => {}],
])('starts another list at the top while a picture of the old one is under way: %s', async (_, before) => {
  const { list, sides, settle, arrived, newest } = waterfall(cards(4))
  const old = newest()
  await before(list)
  waterfallPlacement.currentSide = 'right'
  list.value = cards(3, 50)
  await nextTick()
  // The old key is no longer awaited, so this late report must not bring card 51.
  arrived(old)
  expect(sides()).toEqual([[], [50]])
  settle()
  expect(sides()).toEqual([[51], [50, 52]])
})

it('takes turns while another waterfall does', () => {
  const [one, other] = [waterfall(cards(4)), waterfall(cards(4))]
  for (let round = 0; round < 4; round++) {
    // If both asked for the shared side at each turn, `one` would get left every time and end with
    // 4 and 0.
    one.arrived(one.newest())
    other.arrived(other.newest())
  }
  expect([one, other].map(({ sides }) => sides().map((column) => column.length))).toEqual([
    [2, 2],
    [2, 2],
  ])
})

it('rests while its end is far below the screen', async () => {
  const { wantsMore, sides, settle } = waterfall(cards(4))
  wantsMore.value = false
  settle()
  expect(sides()).toEqual([[0], []])
  // Card 0 has already reported, so no picture will ask for the next card; the watcher of
  // `wantsMore` has to place it.
  wantsMore.value = true
  await nextTick()
  settle()
  expect(sides().flat()).toHaveLength(4)
})
