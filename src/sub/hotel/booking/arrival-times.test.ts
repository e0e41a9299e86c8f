/*
 * Checks which arrival times remain open for a given moment: at 20:30 on the first day the seven
 * from 14:00 to 20:00 are past, which leaves 10 of 17.
 */
import { expect, it } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { arrivalTimes } from './arrival-times'

it.each([
  ['2026-05-01', '2026-05-01 13:00', '14:00', 17],
  ['2026-05-01', '2026-05-01 20:30', '21:00', 10],
  ['2026-05-01', '2026-05-01 23:30', '次日00:00', 7],
  ['2026-05-08', '2026-05-01 20:30', '14:00', 17],
  ['2026-05-01', '2026-05-02 07:00', undefined, 0],
])('for a stay from %s, asked on %s: %s comes first of %i', (checkIn, now, first, count) => {
  const open = arrivalTimes(checkIn, provinceTime(now)).filter(({ isDisabled }) => !isDisabled)
  expect(open[0]?.label).toBe(first)
  expect(open).toHaveLength(count)
})
