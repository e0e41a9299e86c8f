/*
 * Checks how visits are grouped by calendar day and which of them count as too old.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { byPeriod, isTooOld } from './periods'

// Fixes the present, as the days are counted back from it.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10 09:00') }))
afterEach(() => void vi.useRealTimers())

it('puts visits under the day that the calendar says, not by hours', () => {
  // The visit at 23:00 is ten hours old and still yesterday's. 3 March is 7 days back, 8 February
  // 30 and 7 February 31. Tomorrow's visit gets no heading, yet isn't too old.
  const times = ['2026-03-10 08:00', '2026-03-09 23:00', '2026-03-03 00:10', '2026-03-02 23:50', '2026-02-08 12:00', '2026-02-07 12:00', '2026-03-11 00:00']
  const visits = times.map((browseTime, at) => ({ id: String(at), businessType: 1, browseTime }))
  expect(byPeriod(visits).map(({ title, visits }) => [title, visits.map(({ id }) => id).join()])).toEqual([
    ['今天', '0'],
    ['昨天', '1'],
    ['一周内', '2'],
    ['一月内', '3,4'],
  ])
  expect(visits.filter(isTooOld).map(({ id }) => id)).toEqual(['5'])
})
