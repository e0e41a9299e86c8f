/**
 * Where each slide stands on the track, counted in slides. In a circle all stand as near to
 * `center` as they can, so that there is a next one on either side.
 */
export const placeSlides = (count: number, center: number, circular: boolean): number[] =>
  Array.from({ length: count }, (_, index) => (circular ? index + count * Math.round((center - index) / count) : index))

/** The index of the slide that stands at a position. */
export const slideAt = (position: number, count: number) => ((position % count) + count) % count || 0

/** Where a released finger leaves the track: one slide on for a fifth of the width or a flick, else back. */
export function releasedAt(start: number, travelled: number, speed: number): number {
  const isFar = Math.abs(travelled) > 0.2
  const isFlick = Math.abs(speed) > 0.0008 && speed * travelled > 0
  return start + (isFar || isFlick ? Math.sign(travelled) : 0)
}
