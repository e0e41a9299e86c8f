import dayjs from 'dayjs'

/** A day that can be booked. */
export interface BookableDay {
  /** "YYYY-MM-DD". */
  value: string
  /** 今天, 周六. */
  label?: string
}

/** "2026-05-01" as "05-01". */
export const shortDate = (date: string) => date.slice(5)

/** Days between the first and the last that can't be booked. */
export function closedDays(dates: string[]): string[] {
  const [first, last] = [dates[0], dates[dates.length - 1]]
  const open = new Set(dates)
  return Array.from({ length: dayjs(last).diff(first, 'day') }, (_, at) => dayjs(first).add(at, 'day').format('YYYY-MM-DD')).filter(
    (day) => !open.has(day),
  )
}
