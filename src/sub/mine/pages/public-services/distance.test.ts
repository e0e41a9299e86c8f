/*
 * Pins the step from metres to kilometres and the cut to tenths, by which 1099 stays "1km".
 */
import { expect, it } from 'vitest'
import { formatTrafficDistance } from './distance'

it.each([
  [undefined, ''],
  [0, ''],
  [999, '999m'],
  [1000, '1km'],
  [1099, '1km'],
  [1100, '1.1km'],
])('writes %s metres as "%s"', (metres, text) => {
  expect(formatTrafficDistance(metres)).toBe(text)
})
