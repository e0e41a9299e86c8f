/*
 * Takes price ranges through `openEnds` and `routeQuery`: 500 yuan become 50,000 fen, the
 * outermost presets lose one end, the full span keeps both.
 */
import { expect, test } from 'vitest'
import { openEnds, routeQuery } from './criteria'

test.each([
  [[0, 500], undefined, 50_000],
  [[500, 1000], 50_000, 100_000],
  [[5000, 20_000], 500_000, undefined],
  [[0, 20_000], 0, 2_000_000],
] as const)('the price range %j is asked for in fen, its ends open where the panel ends', ([low, high], lowestPriceMin, lowestPriceMax) => {
  expect(routeQuery({ priceRange: openEnds([low, high]), travelDays: [] })).toMatchObject({ lowestPriceMin, lowestPriceMax, travelDays: undefined })
})
