import { expect, test } from 'vitest'
import { budgetCheck, departureCheck, firstFault, phoneChecks, smallPartyCheck } from './checks'
import { demandRows } from './demand-rows'

/**
 * Passes every check, so a fault comes from the change in the row alone.
 */
const fine = { startDate: '', travelNums: '', budgetPer: '', mobile: '13800000001' }

test.each([
  [{}, undefined],
  [{ travelNums: '20', budgetPer: '99999' }, undefined],
  [{ startDate: '2020-05-01' }, '出发日期已过，请重新选择'],
  [{ travelNums: '21' }, '出行人数需为20以内的正整数'],
  [{ travelNums: '00' }, '出行人数需为20以内的正整数'],
  [{ travelNums: '1.5' }, '出行人数需为20以内的正整数'],
  [{ budgetPer: '100000' }, '人均预算需为5位以内的正整数'],
  [{ budgetPer: '0', mobile: '' }, '人均预算需为5位以内的正整数'],
  [{ mobile: '' }, '联系方式必填'],
  [{ mobile: '12800000001' }, '联系方式不正确'],
])('a wish with %j is sent back for: %s', (change, fault) => {
  // The order of the checks matters: with budget '0' and no mobile, the budget is named. '00'
  // consists of digits but counts as 0, below the least of 1.
  expect(firstFault([departureCheck, smallPartyCheck, budgetCheck, ...phoneChecks], { ...fine, ...change })).toBe(fault)
})

test.each([
  ['2026-05-01', '2026-05-03', '2026-05-01 至 05-03'],
  ['2026-12-30', '2027-01-02', '2026-12-30 至 2027-01-02'],
  ['2026-05-01', '', '2026-05-01 至 -'],
  ['', '', ''],
])('a journey from "%s" to "%s" reads "%s"', (start, end, text) => {
  expect(demandRows({ travelType: 2, destination: '荔波', startDate: start, endDate: end })).toEqual([
    ['目的地', '荔波'],
    ['出发/返程日期', text],
  ])
})
