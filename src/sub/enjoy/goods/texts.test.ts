/*
 * Checks how spans of dates or clock times and the hours of a set menu are worded, by comparing
 * whole texts.
 */
import { expect, test } from 'vitest'
import { rangeText } from './texts'
import { goodsUseTimeText, type UseTime } from './use-time'

// The year is dropped from the end only if both years match, so 2025 and 2026 both stay.
test.each([
  ['2024.05.01', '2024.05.03', '2024.05.01 - 05.03'],
  ['2025.12.30', '2026.01.02', '2025.12.30 - 2026.01.02'],
  ['2024.05.01', '2024.05.01', '2024.05.01'],
  ['09:00', '17:00', '09:00 - 17:00'],
  ['', '17:00', '17:00'],
])('from %o to %o reads %o', (from, to, text) => expect(rangeText(from, to)).toBe(text))

const hours = { use_time_type: 1, use_start_time: '10:00', use_end_time: '22:00' }

// Unsorted days still make one run, two days in a row stay listed one by one, and a missing end
// time turns the hours into all day.
test.each<[UseTime, string]>([
  [{ use_day: '1,2,3,4,5', ...hours, holiday_use_state: 1 }, '周一至周五 10:00 ~ 22:00可用 节假日不可用'],
  [{ use_day: '7,6,5,4,3,2,1' }, '周一至周日全时段可用'],
  [{ use_day: '1,2,4,5' }, '周一、周二、周四、周五全时段可用'],
  [{ use_day: '1,2,3,6,7' }, '周一至周三、周六、周日全时段可用'],
  [hours, '10:00 ~ 22:00可用'],
  [{ ...hours, use_end_time: '' }, '全时段可用'],
])('%o reads %o', (time, text) => expect(goodsUseTimeText(time)).toBe(text))
