/*
 * Checks which place each card gets for a given count and front card; undefined stands for a card
 * without a place.
 */
import { expect, test } from 'vitest'
import { picturePlaces, videoPlaces } from './card-places'

const none = undefined

test.each([
  [1, 0, ['full']],
  [2, 1, ['compact', 'full']],
  [5, 0, ['full', 'compact', 'sliver', none, none]],
  [5, 2, [none, 'side', 'full', 'side', none]],
  [5, 4, [none, none, 'sliver', 'compact', 'full']],
])('of %i pictures, with number %i in front, stand %j', (count, current, places) => {
  expect(picturePlaces(count, current)).toEqual(places)
})

// Places wrap round the ends: with 6 videos and number 5 in front, offset 1 gives (5 + 1 + 12) % 6
// = 0, so card 0 is `right-near`.
test.each([
  [1, 0, false, ['centre']],
  [2, 0, false, ['centre', 'right-near']],
  [3, 0, false, ['centre', 'right-near', 'right-far']],
  [6, 2, false, ['left-far', 'left-near', 'centre', 'right-near', 'right-far', none]],
  [6, 5, true, ['right-near', 'right-far', none, none, none, 'centre']],
])('of %i videos, with number %i in front, lie %j', (count, current, toTheRightOnly, places) => {
  expect(videoPlaces(count, current, toTheRightOnly)).toEqual(places)
})
