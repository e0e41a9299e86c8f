/*
 * Checks the swiper's arithmetic: where the slides of a circle stand around a center, and where a
 * released finger leaves the track.
 */
import { expect, test } from 'vitest'
import { placeSlides, releasedAt } from './slides'

// With three slides and center 2.5, slide 0 stands at 0 + 3 * round(2.5 / 3) = 3, right after
// slide 2.
test.each([
  ['a circle goes on after its last slide', 3, 2.5, [3, 4, 2]],
  ['and before its first', 3, -0.5, [0, 1, -1]],
  ['two slides take turns', 2, 1.5, [2, 1]],
  ['and back', 2, -0.5, [0, -1]],
])('%s', (_, count, center, places) => {
  expect(placeSlides(count, center, true)).toEqual(places)
})

test.each([
  ['a fifth of the width', 0.3, 0.0001, 5],
  ['a flick', -0.05, -0.002, 3],
  ['less', 0.1, 0.0001, 4],
])('a finger that travelled %s leaves the track at its slide', (_, travelled, speed, at) => {
  expect(releasedAt(4, travelled, speed)).toBe(at)
})
