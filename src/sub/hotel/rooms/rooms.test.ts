import { expect, test } from 'vitest'
import { isInTime } from './latest-booking'
import { cancelRuleTexts } from './own-offers'

test.each([
  ['23:30', '2025-05-01 23:30', true],
  ['23:30', '2025-05-01 23:31', false],
  ['02:00', '2025-05-02 02:00', true],
  ['02:00', '2025-05-02 02:01', false],
  [undefined, '2025-05-03 12:00', true],
])('the night of 1 May, booked until %s, can be booked at %s: %s', (latest, now, inTime) => {
  expect(isInTime(latest, '2025-05-01', new Date(`${now.replace(' ', 'T')}:40`))).toBe(inTime)
})

const rules = { isAllowCancel: 1, dayBeforeCheckIn: 1, timeBeforeCheckIn: 12, isAllowCancelAfter: 2, deductionScope: 2, penaltyRatio: 50 }

test.each([
  [{ isAllowCancel: 0 }, ['一经确认，不可取消修改']],
  [{ ...rules, isAllowCancelAfter: 1 }, ['入住日前1天12:00前可免费取消，此后不允许取消']],
  [
    { ...rules, dayBeforeCheckIn: 0, timeAfterCheckIn: 18 },
    ['入住日当天12:00前可免费取消，此后若取消扣除首日房费的50%，作为违约金。', '超过入住当天的18:00将无法取消'],
  ],
])('the rules %o read %o', (given, texts) => {
  expect(cancelRuleTexts(given)).toEqual(texts)
})
