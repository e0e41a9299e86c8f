/*
 * Checks the last booking time and the cancel terms on both sides of their deadlines, for the
 * night of 1 May 2025. Each case that depends on the time hands in its own moment through
 * `provinceTime`, so the results don't hang on the clock of the machine.
 */
import { expect, test } from 'vitest'
import { provinceTime } from '@/core/utils/date'
import { isInTime } from './latest-booking'
import { cancelRuleTexts, ownTerms, supplierTerms } from './cancellation'

// "02:00" begins with 0 and so means 2 May; without a time the default "06:00" does too.
test.each([
  ['23:30', '2025-05-01 23:30', true],
  ['23:30', '2025-05-01 23:31', false],
  ['02:00', '2025-05-02 02:00', true],
  ['02:00', '2025-05-02 02:01', false],
  [undefined, '2025-05-02 06:00', true],
  [undefined, '2025-05-02 20:00', false],
])('the night of 1 May, booked until %s, can be booked at %s: %s', (latest, now, inTime) => {
  // The 40 seconds show that the last minute counts in full: 23:30:40 is before 23:31 and in time,
  // 23:31:40 is not.
  expect(isInTime(latest, '2025-05-01', provinceTime(`${now}:40`))).toBe(inTime)
})

/**
 * Has no `timeAfterCheckIn`, so the text about the end of canceling appears only in the case that
 * adds it.
 */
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

const final = '该订单不可被取消更改，若未入住费用将不予退还'
/**
 * Free until 12:00 on 30 April, then at half of the first night until 18:00 on 1 May, then final.
 */
const own = { isAllowCancel: 1, dayBeforeCheckIn: 1, timeBeforeCheckIn: 12, isAllowCancelAfter: 2, deductionScope: 2, penaltyRatio: 50, timeAfterCheckIn: 18 }

test.each([
  [supplierTerms, { cancelType: 1, aheadCancelDate: '2025-04-30', aheadCancelHours: '18:00' }, '2025-04-30 17:59', '2025-04-30 18:00前可取消'],
  [supplierTerms, { cancelType: 1, aheadCancelDate: '2025-04-30', aheadCancelHours: '18:00' }, '2025-04-30 18:01', final],
  [supplierTerms, undefined, '2025-05-01 17:00', '入住日18:00前可以取消'],
  [supplierTerms, undefined, '2025-05-01 19:00', final],
  [ownTerms, own, '2025-04-30 11:00', '入住日前1天12:00前可免费取消'],
  [ownTerms, own, '2025-05-01 17:00', '已过免费取消时间，取消将扣除首日房费的50%'],
  [ownTerms, own, '2025-05-01 19:00', final],
  [ownTerms, { ...own, isAllowCancelAfter: 1 }, '2025-04-30 13:00', final],
])('%o with %o says on %s for the night of 1 May: %s', (termsOf, rules, now, text) => {
  // A supplier without a rule is tested with an empty one, which leads to the same default of
  // 18:00 on the first day.
  expect(termsOf(rules ?? {}, '2025-05-01', provinceTime(now)).text).toBe(text)
})
