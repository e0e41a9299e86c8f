import { expect, test } from 'vitest'
import {
  discountRate,
  formatDistance,
  formatDistanceKm,
  formatHeat,
  formatLikeCount,
  formatSales,
  formatThousands,
  numberToTenThousand,
  stepLikeCount,
} from './format'

test.each([
  [formatDistanceKm(0), ''],
  [formatDistanceKm('unknown'), ''],
  [formatDistanceKm(999), '1.00km'],
  [formatDistanceKm(1500), '2km'],
  [formatDistanceKm(100_000), '>100km'],
  [formatDistance(999), '999m'],
  [formatDistance(1500), '1.50km'],
  [formatSales(9), '9'],
  [formatSales(125), '120+'],
  [formatSales(10_000), '1w+'],
  [formatSales(15_400), '1.5w+'],
  [numberToTenThousand(9999), '9999'],
  [numberToTenThousand(12_999), '1.2万'],
  [numberToTenThousand(20_000), '2.0万'],
  [formatLikeCount('12345'), '1.2万'],
  [formatLikeCount('1.0万'), '1.0万'],
  [formatLikeCount(), '0'],
  [formatHeat(10_000), 10_000],
  [formatHeat(12_600), '1.3万+'],
  [formatThousands(1_234_567.5), '1,234,567.50'],
  [formatThousands(1234), '1,234.00'],
  [formatThousands(1234, 0), '1,234'],
  [formatThousands(-123.4567), '-123.4567'],
  [discountRate({ minPrice: 85, maxPrice: 100 }), 8.5],
  [discountRate({ discountPrice: 1, minPrice: 85, originalPrice: 10_000 }), 0.1],
  [discountRate({ minPrice: 999, maxPrice: 1000 }), undefined],
  [discountRate({ minPrice: 85 }), undefined],
])('reads %s', (text, expected) => {
  expect(text).toBe(expected)
})

test.each([
  [9998, true, 9999],
  [9999, true, '1.0万'],
  [12343, true, '1.2万'],
  ['1.2万', true, '1.2万'],
  [undefined, true, 1],
  [10, false, 9],
])('%s likes, one more: %s, are %s', (count, liked, next) => expect(stepLikeCount(count, liked)).toBe(next))
