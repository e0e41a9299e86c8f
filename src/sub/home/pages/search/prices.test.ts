// @vitest-environment happy-dom
import { expect, it } from 'vitest'
import { BusinessType } from '@/core/enums/business-type'
import { RepertoryType } from '@/core/enums/route'
import { rankPrice } from './rank-price'
import { priceOf } from './results'

const { Foods, Hotel, Route, Scenic } = BusinessType
/**
 * A calendar price whose last day has passed. The ranking takes it as an object, a search result
 * as JSON text.
 */
const expired = { repertoryType: RepertoryType.calendarPrice, reportUserDate: '2020-01-01' }

// Zero has three outcomes: stays say that there is no price, the lines listed as free unless
// priced show nothing, and food prints "0.00".
it.each([
  [Hotel, 46_800, '468.00'],
  [Hotel, 0, '暂无报价'],
  [Hotel, undefined, '暂无报价'],
  [Route, 0, ''],
  [Scenic, 0, ''],
  [Scenic, 1250, '12.50'],
  [Foods, 0, '0.00'],
  [Foods, undefined, ''],
])('line of business %s at %s fen stands in the ranking as "%s"', (linkBusinessLine, minPrice, text) => {
  expect(rankPrice({ linkBusinessLine, minPrice })).toBe(text)
})

// Unlike the ranking, a result drops a trailing zero: 1250 leaves a remainder of 50 and becomes
// "12.5", while 1200 leaves none and keeps "12.00".
it.each([
  [1200, '12.00'],
  [1250, '12.5'],
  [1234, '12.34'],
  [50, '0.5'],
  [0, ''],
])('a result at %s fen costs "%s"', (price, text) => {
  expect(priceOf({ businessType: Scenic, price })).toBe(text)
})

it('has no price for a route whose calendar has run out', () => {
  expect(rankPrice({ linkBusinessLine: Route, minPrice: 100, extInfo: expired })).toBe('暂无报价')
  expect(priceOf({ businessType: Route, price: 100, extInfo: JSON.stringify(expired) })).toBe('暂无报价')
})
