import dayjs from 'dayjs'
import { provinceClock } from '@/core/utils/date'

/** The day of arrival and the day of departure, "YYYY-MM-DD". */
export type Stay = readonly [checkIn: string, checkOut: string]

/** Counted from today, as the hotels do, unless `from` says otherwise. */
export const dayAfter = (days: number, from?: string) => (from ? dayjs(from) : provinceClock()).add(days, 'day').format('YYYY-MM-DD')

export const oneNight = (from = dayAfter(0)): Stay => [from, dayAfter(1, from)]

/** A stay as pages hand it on: the JSON text of both days. */
export const stayText = (stay: Stay) => JSON.stringify(stay)

export function readStay(text = ''): Stay | undefined {
  try {
    const days: unknown = JSON.parse(text)
    if (!Array.isArray(days)) return undefined
    const [checkIn, checkOut] = days.map((day) => dayjs(String(day)))
    return checkIn?.isValid() && checkOut?.isAfter(checkIn) ? [dayAfter(0, days[0]), dayAfter(0, days[1])] : undefined
  } catch {
    return undefined
  }
}

export const nightsIn = ([checkIn, checkOut]: Stay) => dayjs(checkOut).diff(checkIn, 'day')

export const dayText = (day: string, pattern = 'MM月DD日') => dayjs(day).format(pattern)
