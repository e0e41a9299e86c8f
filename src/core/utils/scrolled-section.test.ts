/*
 * Holds the offsets at 0, 100 and 300; the one unit of tolerance makes 99 reach section 1.
 */
import { expect, it } from 'vitest'
import { findScrolledSectionIndex } from './scrolled-section'

it.each([
  [98, 0, 0],
  [99, 0, 1],
  [99, 200, 2],
  [5000, 0, 2],
  [-50, 0, 0],
])('at %i with %i more stands in section %i', (scrollTop, extra, section) => {
  expect(findScrolledSectionIndex([0, 100, 300], scrollTop, extra)).toBe(section)
})
