/*
 * Checks the calendar's month list, its range selection and the festival names against fixed
 * dates. The range case feeds each result of `nextRange` back in as the next input, the way
 * successive taps build on each other.
 */
import { expect, it } from 'vitest'
import { monthsBetween, nextRange, rangeOf } from './calendar'
import { festivalOf } from './festivals'

it.each([
  ['2026-12-25', '2027-01-23', ['2026-12-01', '2027-01-01']],
  ['2026-03-05', '2026-01-09', ['2026-01-01', '2026-02-01', '2026-03-01']],
  ['2026-12-31', undefined, ['2026-12-01', '2027-01-01']],
])('lists the months from %s to %s', (start, end, months) => expect(monthsBetween(start, end).map(({ key }) => key)).toEqual(months))

it('begins a range anew with a day before its start, and after its end', () => {
  const taps = ['2026-05-04', '2026-05-02', '2026-05-02', '2026-05-04', '2026-05-03']
  const ranges: string[][] = []
  for (const day of taps) ranges.push(nextRange(ranges[ranges.length - 1] ?? [], day))
  // A day before the start replaces it, the start itself changes nothing, a later day completes
  // the range, and a tap once both ends are set begins a new one.
  expect(ranges).toEqual([['2026-05-04'], ['2026-05-02'], ['2026-05-02'], ['2026-05-02', '2026-05-04'], ['2026-05-03']])
  expect(rangeOf(ranges[3]).data).toEqual(['2026-05-02', '2026-05-03', '2026-05-04'])
  expect(rangeOf(ranges[0])).toEqual({ before: '2026-05-04', after: '', data: [] })
})

// For 2026 the spring formula gives 11 - 6 = 5, for 2028 it gives 11 - 7 = 4.
it.each([
  ['2027-02-05', '除夕'],
  ['2027-02-06', '春节'],
  ['2028-02-09', '元宵节'],
  ['2026-04-05', '清明节'],
  ['2028-04-04', '清明节'],
  ['2026-06-19', '端午节'],
  ['2026-09-25', '中秋节'],
  ['2026-10-01', '国庆节'],
  ['2026-10-02', ''],
])('knows the festival of %s: %s', (day, name) => expect(festivalOf(day)).toBe(name))
