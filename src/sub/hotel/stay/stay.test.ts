/*
 * Checks how stays are read from a query, counted in nights and begun today.
 */
import { expect, test, vi } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { nightsIn, oneNight, readStay } from './stay'

test.each([
  ['["2025-05-01","2025-05-03"]', ['2025-05-01', '2025-05-03']],
  ['["2025-05-03","2025-05-01"]', undefined],
  ['["2025-05-01"]', undefined],
  ['["2025-05-01",null]', undefined],
  ['明天', undefined],
  [undefined, undefined],
])('the query %s is the stay %o', (text, stay) => {
  expect(readStay(text)).toEqual(stay)
})

// Where clocks go back on 26 October, these days last 73 hours, yet make three nights.
test('a stay over the end of summer time has all its nights', () => {
  expect(nightsIn(['2025-10-25', '2025-10-28'])).toBe(3)
})

// At this hour it is still 25 December farther west.
test('tonight is that of the hotels, wherever the phone stands', () => {
  vi.useFakeTimers({ now: provinceTime('2026-12-26 07:00') })
  expect(oneNight()).toEqual(['2026-12-26', '2026-12-27'])
  vi.useRealTimers()
})
