/*
 * Checks which months may be chosen and what span of time one month covers.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { monthLimits, monthRange } from './month'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it.each([
  ['2026-03-31 12:00', '2025-08-01', '2026-03-01'],
  ['2026-07-01 06:00', '2025-12-01', '2026-07-01'],
])('offers the present month and seven before it on %s', (now, start, end) => {
  // Set as province time, because the limits are read from the province's clock. Seven months
  // before July 2026 is December 2025, across the year.
  vi.setSystemTime(provinceTime(now))
  expect(monthLimits()).toEqual({ start, end })
})

it('ends a month where the next one begins, also in December', () => {
  expect(monthRange('2025-12')).toEqual({ startTime: '2025-12-01 00:00:00', endTime: '2026-01-01 00:00:00' })
})
