/*
 * Checks that what is left of a payment window is kept between 0 and its full length, and shrinks
 * while one answer stays on screen.
 */
import { expect, it, vi } from 'vitest'
import { payTimeLeft, payWindows } from './pay-time'

const minute = 60_000

it.each([
  ['2024-05-01 10:00:00', '2024-05-01 10:10:00', 20 * minute],
  ['2024-05-01 10:00:00', '2024-05-01 10:40:00', 0],
  ['2024-05-01 10:00:00', '2024-05-01 09:58:00', 30 * minute],
  ['1714528800000', '2024-05-01 10:10:00', 20 * minute],
  [1_714_528_800_000, '2024-05-01T10:10:00', 20 * minute],
  [undefined, '2024-05-01 10:00:00', undefined],
  ['unknown', '2024-05-01 10:00:00', undefined],
])('an activity ordered at %s has at %s %s ms left', (start, now, left) => {
  // Bangkok is at UTC+7, but 1714528800000 is 10:00 at UTC+8: reading the strings in the phone's
  // zone would fail those rows.
  vi.stubEnv('TZ', 'Asia/Bangkok')
  expect(payTimeLeft(start, now, payWindows.activity)).toBe(left)
})

it('counts on from the time that a service told, for rows that are drawn again', () => {
  vi.useFakeTimers()
  const left = () => payTimeLeft('2024-05-01 10:00:00', '2024-05-01 10:05:00', payWindows.activity)
  expect(left()).toBe(25 * minute)
  vi.advanceTimersByTime(4 * minute)
  // 30 - 5 - 4, as the same `now` keeps its first meeting.
  expect(left()).toBe(21 * minute)
  vi.useRealTimers()
})
