/*
 * Checks which media and marks of a review are shown, with broken or absent data among the cases.
 */
import { expect, it } from 'vitest'
import { mediaOf, scoresOf } from './review'

/**
 * JSON text within JSON text: the list is encoded here and once more as a field of `description`,
 * as `mediaOf` reads it in two steps.
 */
const resList = JSON.stringify([{ type: 2, url: 'a.mp4', coverUrl: 'a.jpg' }])

it.each([
  [1, JSON.stringify({ resList }), ['a.mp4']],
  [1, JSON.stringify({ resList: 'none' }), ['b.jpg']],
  [1, '{"resList":', ['b.jpg']],
  [1, undefined, ['b.jpg']],
  [8, undefined, []],
])('shows the media of a review of business %i with %s', (businessType, description, shown) =>
  expect(mediaOf({ id: '1', businessType, description, urls: ['b.jpg'] }).map(({ url }) => url)).toEqual(shown),
)

it('leaves out marks that were not given', () => {
  // The text '4.5' becomes a number, the 0 is dropped, and `rate` isn't among the marks of this
  // business.
  const itemScore = { scheduling_rate: '4.5', tour_guide_rate: 0, rate: 3 }
  expect(scoresOf({ id: '1', businessType: 4, itemScore })).toEqual([{ label: '行程安排', value: 4.5 }])
  expect(scoresOf({ id: '1', businessType: 8, rate: 5 })).toEqual([{ label: '', value: 5 }])
})
