/*
 * Checks which film rows get a player, for a screen of 844 and rows of 217.815.
 */
import { expect, test } from 'vitest'
import { rowsOnScreen } from './players'

// Scrolled by 500, 500 / 217.815 ≈ 2.3 starts at row 2 and 1344 / 217.815 ≈ 6.2 ends before row 7.
test.each([
  [0, 20, { first: 0, end: 4 }],
  [500, 20, { first: 2, end: 7 }],
  [0, 2, { first: 0, end: 2 }],
])('scrolled by %i, of %i films these have players: %o', (scrollTop, count, rows) =>
  expect(rowsOnScreen(scrollTop, 844, 217.815, count)).toEqual(rows),
)
