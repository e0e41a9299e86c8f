import { expect, test } from 'vitest'
import { budgetCheck, departureCheck, firstFault, phoneChecks, smallPartyCheck, tripDates } from './checks'

const fine = { startDate: '', people: '', budget: '', phone: '13800000001' }

test.each([
  [{}, undefined],
  [{ people: '20', budget: '99999' }, undefined],
  [{ startDate: '2020-05-01' }, '出发日期已过，请重新选择'],
  [{ people: '21' }, '出行人数需为20以内的正整数'],
  [{ people: '00' }, '出行人数需为20以内的正整数'],
  [{ people: '1.5' }, '出行人数需为20以内的正整数'],
  [{ budget: '100000' }, '人均预算需为5位以内的正整数'],
  [{ budget: '0', phone: '' }, '人均预算需为5位以内的正整数'],
  [{ phone: '' }, '联系方式必填'],
  [{ phone: '12800000001' }, '联系方式不正确'],
])('a wish with %j is sent back for: %s', (change, fault) => {
  expect(firstFault([departureCheck, smallPartyCheck, budgetCheck, ...phoneChecks], { ...fine, ...change })).toBe(fault)
})

test.each([
  ['2026-05-01', '2026-05-03', '2026-05-01 至 05-03'],
  ['2026-12-30', '2027-01-02', '2026-12-30 至 2027-01-02'],
  ['2026-05-01', '', '2026-05-01 至 -'],
  ['', '', ''],
])('a journey from "%s" to "%s" reads "%s"', (start, end, text) => {
  expect(tripDates(start, end)).toBe(text)
})
