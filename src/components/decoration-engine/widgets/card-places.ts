/** How wide a card of the picture-and-text carousel stands; those without a place aren't drawn. */
export type PicturePlace = 'full' | 'compact' | 'side' | 'sliver'

/** In the middle both neighbours show a little; at either end the one neighbour shows more, and the next a strip. */
export function picturePlaces(count: number, current: number): (PicturePlace | undefined)[] {
  const isAtEnd = current === 0 || current === count - 1
  const places: readonly (PicturePlace | undefined)[] = isAtEnd ? ['full', 'compact', 'sliver'] : ['full', 'side']
  return Array.from({ length: count }, (_, index) => places[Math.abs(index - current)])
}

/** Where a card of a stack of videos lies; the others hide below it. */
export type VideoPlace = 'centre' | 'left-near' | 'left-far' | 'right-near' | 'right-far'

/** In a short stack one card may be both the last and the next: then it is the next. */
export function videoPlaces(count: number, current: number, toTheRightOnly: boolean): (VideoPlace | undefined)[] {
  const places = Array.from({ length: count }, (): VideoPlace | undefined => undefined)
  const offsets: [number, VideoPlace][] = [[1, 'right-near'], [2, 'right-far'], [0, 'centre']]
  if (!toTheRightOnly) offsets.unshift([-1, 'left-near'], [-2, 'left-far'])
  for (const [offset, place] of offsets) {
    const index = (current + offset + 2 * count) % count
    if (index !== current || !offset) places[index] = place
  }
  return places
}
