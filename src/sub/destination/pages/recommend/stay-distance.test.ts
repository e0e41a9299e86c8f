/*
 * Checks rounding above one, the cap beyond 100 kilometres, and that metres escape the cap.
 */
import { expect, it } from 'vitest'
import { distanceOfStay } from './stay-distance'

it.each([
  [0.8, 'km', '0.8km'],
  [12.6, 'km', '13km'],
  [130, 'km', '>100km'],
  [500, 'm', '500m'],
])('tells that a stay is %s %s away', (distance, distanceUnit, text) => {
  expect(distanceOfStay({ distance, distanceUnit })).toBe(text)
})
