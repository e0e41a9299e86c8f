import { afterEach, expect, test, vi } from 'vitest'
import { dateUtils, formatDate, formatRelativeDate, formatYmd, provinceClock, provinceTime, toChineseDate } from './date'
import { ageFromIdNumber } from './id-number'

const morning = new Date(2024, 2, 5, 9, 7, 2)

afterEach(() => void vi.useRealTimers())

test.each([
  ['yyyy-MM-dd hh:mm:ss', '2024-03-05 09:07:02'],
  ['MM月dd日 ww', '03月05日 周二'],
  ['yy M/d q www', '24 3/5 1 星期二'],
])('a date as %s', (pattern, text) => {
  expect(formatDate(morning, pattern)).toBe(text)
})

const hour = 3_600_000

test.each([
  [dateUtils.getTimeStr(25 * hour + 61_000), '1天1小时1分钟1秒'],
  [dateUtils.getTimeStr(25 * hour, false, true), '25小时'],
  [dateUtils.getTimeStr(hour, true), '01小时'],
  [dateUtils.getTimeStr(hour, true, false, true), '60分钟'],
  [dateUtils.getTimeStr(0), ''],
  [dateUtils.dateSpan('2024-01-01', '2023/12/30'), 2],
  [dateUtils.dateSpan(new Date(2024, 0, 1), '2024-01-03'), 2],
  [dateUtils.dateSpan('2024-01-01', ''), 0],
  [dateUtils.dateSpan('2024-01-01', 'soon'), 0],
  [dateUtils.addDay(27, '2024-02-03').day, '2024-03-01'],
  [toChineseDate('2024-03-05', true), '2024年3月5日'],
  [toChineseDate('2024-03-05'), '2024年03月05日'],
  [formatYmd(String(morning.getTime()), true), '2024-03-05'],
])('says %s', (text, expected) => {
  expect(text).toBe(expected)
})

test('a message of today shows its time, an older one its day', () => {
  vi.setSystemTime(provinceTime('2024-03-05 12:00'))
  expect(formatRelativeDate(morning)).toBe('09:07')
  expect(formatRelativeDate(new Date(2024, 0, 5))).toBe('01-05')
  expect(formatRelativeDate(new Date(2023, 0, 5))).toBe('2023-01-05')
})

test('the clocks of the province go on as ever while those around the phone are changed', () => {
  vi.stubEnv('TZ', 'America/New_York')
  vi.setSystemTime(provinceTime('2026-11-01 12:30'))
  expect(provinceClock().format('YYYY-MM-DD HH:mm')).toBe('2026-11-01 12:30')
  vi.unstubAllEnvs()
})

test('a birthday tomorrow makes one year less', () => {
  vi.setSystemTime(provinceTime('2024-03-05 12:00'))
  expect(ageFromIdNumber('520102199003051234')).toBe(34)
  expect(ageFromIdNumber('520102199003061234')).toBe(33)
  expect(ageFromIdNumber('520102199013061234')).toBe(-1)
  expect(ageFromIdNumber('52010219')).toBe(-1)
})
