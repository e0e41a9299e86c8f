/*
 * Checks where a scanned taxi code leads and how calendar days fall into the review periods. The
 * first table gives pageOfCode a key with the answer about that code and compares whole page
 * paths. The others check period numbers and their first and last moments.
 */
import { expect, test } from 'vitest'
import { parseReviewPeriod, periodOf, periodWindow } from './periods'
import { pageOfCode } from './scanned-code'

const free = { status: 1 }
const taken = { status: 1, sceneParam: 'k' }
const disabled = { status: 2, sceneParam: 'k' }

// The key 'k&1' must come out as 'k%261': unescaped, its ampersand would end the sceneKey value
// and begin another parameter.
test.each([
  ['a driver’s, to a passenger', { qrCodeInfo: taken, allowReview: true }, 'client/index?sceneKey=k%261'],
  ['a driver’s, to a user who may not review him', { qrCodeInfo: taken, allowReview: false, selfCode: true }, 'comment/index'],
  ['a free one, to a driver', { qrCodeInfo: free, alreadySettled: true }, 'interceptor/index'],
  ['a free one, to anybody else', { qrCodeInfo: free, alreadySettled: false }, 'add/index?sceneKey=k%261'],
  ['one that is off, to its driver', { qrCodeInfo: disabled, alreadySettled: true, selfCode: true }, 'comment/index'],
  ['one that is off, to another driver', { qrCodeInfo: disabled, alreadySettled: true }, 'interceptor/index?type=2'],
  ['an unknown one', undefined, 'interceptor/index?type=2'],
])('the code %s', (_, code, page) => {
  expect(pageOfCode('k&1', code)).toBe(`/sub/taxi/pages/${page}`)
})

// Period 0 also stands in for days outside the run: 2025-10-22 is still in period 9, the day after
// gives 0 again.
test.each([
  ['2025-07-14', 0],
  ['2025-07-24', 0],
  ['2025-07-25', 1],
  ['2025-10-22', 9],
  ['2025-10-23', 0],
  ['2026-08-01', 0],
])('on %s the period %i is shown', (day, period) => {
  expect(periodOf(day)).toBe(period)
})

// The text names no year, so an end in January after a start in December has to fall into 2026.
test('a period lasts from the first second of its first day to the last of its last one', () => {
  expect(periodWindow(0)).toEqual({ queryStartDateTime: '2025-07-15 00:00:00', queryEndDateTime: '2025-07-24 23:59:59' })
  expect(parseReviewPeriod('12月28日-1月6日', 2025)).toEqual(['2025-12-28', '2026-01-06'])
})
