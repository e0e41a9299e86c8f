import type { WeekSignRecord } from '@/core/apis/member'
import { provinceClock } from '@/core/utils/date'

/** One day of the sign-in strip. */
export interface SignDay {
  /** "3.7", or "今天". */
  date: string
  /** Nothing until the platform has answered. */
  state?: 'signed' | 'missed' | 'due' | 'ahead'
  /** What signing in that day brings. */
  points?: number
}

function stateOf({ isSign }: WeekSignRecord, daysAhead: number): SignDay['state'] {
  if (daysAhead > 0) return 'ahead'
  if (isSign > 0) return 'signed'
  return daysAhead < 0 ? 'missed' : 'due'
}

/** The week of today, Monday to Sunday. */
export function weekOf(records: readonly WeekSignRecord[], today = provinceClock()): SignDay[] {
  const weekday = (today.day() + 6) % 7
  return Array.from({ length: 7 }, (_, index) => {
    const daysAhead = index - weekday
    const record = records[index]
    return {
      date: daysAhead ? today.add(daysAhead, 'day').format('M.D') : '今天',
      state: record && stateOf(record, daysAhead),
      points: record?.points,
    }
  })
}
