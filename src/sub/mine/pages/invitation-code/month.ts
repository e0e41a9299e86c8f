import dayjs from 'dayjs'
import { provinceClock } from '@/core/utils/date'

/** Months are "YYYY-MM". */
const monthsBack = 7

export const monthLabel = (month: string) => dayjs(`${month}-01`).format('YYYY年MM月')

/** This month and those that may still be looked at, by their first days. */
export function monthLimits() {
  const thisMonth = provinceClock().startOf('month')
  const day = 'YYYY-MM-DD'
  return { start: thisMonth.subtract(monthsBack, 'month').format(day), end: thisMonth.format(day) }
}

export function monthRange(month: string) {
  const first = dayjs(`${month}-01`)
  const time = 'YYYY-MM-DD HH:mm:ss'
  return { startTime: first.format(time), endTime: first.add(1, 'month').format(time) }
}
