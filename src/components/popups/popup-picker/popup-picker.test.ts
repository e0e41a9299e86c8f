/*
 * Checks the logic behind the picker without rendering it: which columns a date gets within its
 * limits, how a date is fitted into them, and how values, selected indexes and items are turned
 * into one another. The date cases run a value through `startingDate` or `fitDate` and compare the
 * outcome as text. The others use small columns of areas, years and months.
 */
import { expect, it } from 'vitest'
import { dateColumns, fitDate, startingDate } from './date-columns'
import { PickerDateFields, PickerType } from './picker-type'
import { datesOf, itemsAt, labelOf, rangeFault, selectionOf } from './selection'

/**
 * Two digits pad month and day and leave a four-digit year as it is.
 */
const writeDate = (date: readonly number[]) => date.map((part) => String(part).padStart(2, '0')).join('-')

const fields = PickerDateFields.Day
const ends = (column: string[]) => `${column[0]}..${column[column.length - 1]}`

it.each([
  ['a leap year', '2024-02-10', {}, '01..12', '01..29'],
  ['another year', '2025-02-10', {}, '01..12', '01..28'],
  ['the first year', '2025-09-10', { start: '2025-05-20' }, '05..12', '01..30'],
  ['the first month', '2025-05-21', { start: '2025-05-20' }, '05..12', '20..31'],
  ['the last month', '2026-03-02', { start: '2025-05-20', end: '2026-03-04' }, '01..03', '01..04'],
  ['a single month', '2025-05-21', { start: '2025-05-20', end: '2025-05-25' }, '05..05', '20..25'],
])('offers the months and days of %s', (_, value, limits, months, days) => {
  // The year column is left out of the comparison: without limits it depends on today.
  const columns = dateColumns(startingDate(value, { ...limits, fields }), { ...limits, fields })
  expect(columns.slice(1).map(ends)).toEqual([months, days])
})

// Parts are fitted from left to right, each within what the earlier ones allow. With the end
// 2026-03-04, November 2026 becomes March, and only then is day 30 cut to 4.
it.each([
  ['31 January turned to February', [2024, 2, 31], {}, '2024-02-29'],
  ['29 February turned to the next year', [2025, 2, 29], {}, '2025-02-28'],
  ['a month that the last year lacks', [2026, 11, 30], { end: '2026-03-04' }, '2026-03-04'],
  ['a month that the first year lacks', [2025, 1, 1], { start: '2025-05-20' }, '2025-05-20'],
])('keeps what it can of %s', (_, turned, limits, expected) => {
  expect(writeDate(fitDate(turned, { ...limits, fields }))).toBe(expected)
})

// An empty value falls back to the start of the range, not to today.
it.each([
  ['2019-12-31', '2025-05-20'],
  ['2031-01-01', '2026-03-04'],
  ['', '2025-05-20'],
  ['2025-07-01', '2025-07-01'],
])('starts at "%s" moved into the range', (value, expected) => {
  expect(writeDate(startingDate(value, { start: '2025-05-20', end: '2026-03-04', fields }))).toBe(expected)
})

it('offers 150 years to either side', () => {
  const limits = { fields: PickerDateFields.Year }
  // 150 years before, this one and 150 after make 301.
  expect(dateColumns(startingDate('', limits), limits)[0]).toHaveLength(301)
})

/**
 * Codes come as numbers and as texts on purpose: both are compared as text, so 110000 finds its
 * item either way.
 */
const areas = [
  [{ name: '北京市', code: 110000 }, { name: '贵州省', code: '520000' }],
  [{ name: '贵阳市', code: '520100' }, { name: '遵义市', code: '520300' }],
]
const years = ['2024', '2025']
const months = ['01', '02', '03']

// The range splits at "-" and "~" into 2024, 02, 2025 and 03, one text for each column, which
// gives the indexes 0, 1, 1 and 2. Unknown codes end at 0, not at -1.
it.each([
  ['codes', PickerType.Area, ['520000', '520300'], areas, [1, 1]],
  ['names and numbers', PickerType.Multi, [110000, '遵义市'], areas, [0, 1]],
  ['the items themselves', PickerType.Area, [areas[0][1], areas[1][1]], areas, [1, 1]],
  ['unknown codes', PickerType.Area, ['1', '2'], areas, [0, 0]],
  ['one code', PickerType.Single, '520000', [areas[0]], [1]],
  ['a range', PickerType.DateRange, '2024-02~2025-03', [years, months, years, months], [0, 1, 1, 2]],
])('finds %s', (_, type, value, columns, expected) => {
  expect(selectionOf<string | object>(type, value, columns)).toEqual(expected)
})

it('takes the first item where the column has become shorter', () => {
  // Index 5 lies outside the two years, so '2024' is taken; index 1 is still valid for the months.
  expect(itemsAt([5, 1], [years, months])).toEqual(['2024', '02'])
})

it('refuses a range that ends where it starts', () => {
  const range = datesOf(['2025', '03', '01', '2025', '03', '01'], true)
  expect(range).toBe('2025-03-01~2025-03-01')
  // Equal ends count as a fault, too. The column count picks the wording: 4 speaks of months, 6 of
  // dates.
  expect(rangeFault(range, 6)).toBe('开始日期不能大于等于结束日期')
  expect(rangeFault('2025-03~2025-04', 4)).toBeUndefined()
})

it('shows the field that the page names', () => {
  // With a named field there is no fallback to `label` or `name`: an item that lacks it shows an
  // empty text.
  expect([labelOf({ text: '护照', code: 2 }, 'text'), labelOf({ code: 2 }, 'text'), labelOf({ name: '护照' }, '')]).toEqual(['护照', '', '护照'])
})
