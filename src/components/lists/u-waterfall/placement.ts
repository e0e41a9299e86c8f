import { computed, shallowRef, watch } from 'vue'

export type Side = 'left' | 'right'

/**
 * One for all waterfalls. Where the top of a column is taken, by a banner say, the page sets the
 * side of the first card before it loads its list.
 */
export const waterfallPlacement: { currentSide: Side; size: number } = {
  currentSide: 'left',
  /** So many cards take turns; the later ones go to the shorter column. */
  size: 10,
}

const opposite = { left: 'right', right: 'left' } as const

interface Place {
  key: number
  side: Side
  id: unknown
}

const beginsWith = (ids: readonly unknown[], places: readonly Place[]) =>
  places.length <= ids.length && places.every(({ id }, position) => id === ids[position])

export interface PlacementOptions<T> {
  list: () => readonly T[]
  idOf: (item: T) => unknown
  /** Of the left and the right column. */
  heights: () => readonly [number, number]
  /** Whether the end of the columns is near enough to the screen. */
  wantsMore: () => boolean
}

/**
 * Gives each card of the list its column, one at a time: the next is placed when the picture of
 * the last has arrived, since only then the heights are true. A card never changes its column, also
 * when others leave the list. A list that begins with other cards is another one, and starts at the top.
 */
export function usePlacement<T>({ list, idOf, heights, wantsMore }: PlacementOptions<T>) {
  const places = shallowRef<readonly Place[]>([])
  /** The card whose picture is on its way. */
  let awaited = 0
  let lastKey = 0

  /** Another waterfall may place cards at the same time, so only the first one asks for the shared side. */
  function sideOfNext(): Side {
    const placed = places.value
    if (placed.length < waterfallPlacement.size) {
      const side = placed.length ? opposite[placed[placed.length - 1].side] : waterfallPlacement.currentSide
      waterfallPlacement.currentSide = opposite[side]
      return side
    }
    const [left, right] = heights()
    return left <= right ? 'left' : 'right'
  }

  function placeNext() {
    const position = places.value.length
    if (awaited || position >= list().length || !wantsMore()) return
    awaited = ++lastKey
    places.value = [...places.value, { key: awaited, side: sideOfNext(), id: idOf(list()[position]) }]
  }

  /** The picture of this card has loaded, failed, or been given up. */
  function arrived(key: number) {
    if (key !== awaited) return
    awaited = 0
    placeNext()
  }

  watch(
    () => list().map(idOf),
    (ids) => {
      if (!beginsWith(ids, places.value)) {
        const known = new Set(ids)
        const stayed = places.value.filter(({ id }) => known.has(id))
        places.value = beginsWith(ids, stayed) ? stayed : []
        if (places.value.every(({ key }) => key !== awaited)) awaited = 0
      }
      placeNext()
    },
    { immediate: true },
  )
  watch(wantsMore, placeNext, { flush: 'sync' })

  const cardsOf = (wanted: Side) =>
    computed(() =>
      places.value.flatMap(({ key, side }, position) => (side === wanted ? [{ key, item: list()[position] }] : [])),
    )

  const isPlacing = () => wantsMore() && places.value.length < list().length

  return { isPlacing, left: cardsOf('left'), right: cardsOf('right'), arrived }
}
