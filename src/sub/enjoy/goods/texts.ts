import dayjs from 'dayjs'

/** Times as lists of shows write them. */
export function dayText(value?: string, pattern = 'YYYY.MM.DD'): string {
  const day = dayjs(value ?? NaN)
  return day.isValid() ? day.format(pattern) : ''
}

/** "09:00" of whatever has a time in it. */
export const clockText = (value = '') => /\d{2}:\d{2}/.exec(value)?.[0] ?? value

/** From one to the other; a year that both have stands once, and what is the same too. */
export function rangeText(from: string, to: string, joint = ' - '): string {
  if (!from || !to || from === to) return from || to
  const year = /^\d{4}[-/.]/.exec(from)?.[0].slice(0, 4)
  return from + joint + (year && /^\d{4}[-/.]/.test(to) && to.startsWith(year) ? to.slice(5) : to)
}

/** "5月", or "3月至10月". */
export const monthsText = (first: string | number = '', last: string | number = first, joint = '月至') =>
  !first ? '' : String(first) === String(last) ? `${first}月` : `${first}${joint}${last}月`
