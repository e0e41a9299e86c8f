import dayjs from 'dayjs'
import type { CalendarDayMark } from '@/core/stores/calendar'

/** A day that can be booked. */
export interface BookableDay {
  /** "YYYY-MM-DD". */
  value: string
  /** 今天, 周六. */
  label?: string
  /** Where each day has its own: "¥128". */
  price?: string
  /** Sold out. */
  off?: boolean
}

/** "2026-05-01" as "05-01". */
export const shortDate = (date: string) => date.slice(5)

/** What the calendar says of the days: those with a price show it, those that are gone can't be chosen. */
export const dayMarks = (dates: BookableDay[]): CalendarDayMark[] => [
  ...closedDays(dates.map(({ value }) => value)).map((date) => ({ date, disable: true })),
  ...dates.flatMap(({ value: date, price, off }) => (price || off ? { date, topInfo: off ? '售罄' : price, disable: off } : [])),
]

/** Days between the first and the last that can't be booked. */
export function closedDays(dates: string[]): string[] {
  const [first, last] = [dates[0], dates[dates.length - 1]]
  const open = new Set(dates)
  return Array.from({ length: dayjs(last).diff(first, 'day') }, (_, at) => dayjs(first).add(at, 'day').format('YYYY-MM-DD')).filter(
    (day) => !open.has(day),
  )
}
