import dayjs, { type Dayjs } from 'dayjs'
import type { CalendarDayMark } from '@/core/stores/calendar'
import { provinceClock } from '@/core/utils/date'
import { festivalOf } from './festivals'

export type CalendarMode = 'single' | 'multiple' | 'range'

/** Of the calendar, also in its sheet. */
export interface CalendarProps {
  /** Marks of days. */
  selected?: CalendarDayMark[]
  /** First and last day that can be chosen; they bound the months, too. */
  startDate?: string
  endDate?: string
  mode?: CalendarMode
  /** What is chosen: a day, the days, or the two ends of the range. */
  date?: string | string[]
  /** Without a `date` today is. */
  useToday?: boolean
  color?: string
  startText?: string
  endText?: string
  /** The number of each month, large and faint behind its days. */
  showMonth?: boolean
  /** The last month first. */
  reverse?: boolean
  safeArea?: boolean
}

/** A cell of a month. */
export interface CalendarDay {
  fullDate: string
  /** Of the month. */
  date: number
  /** Fills the row before the first or after the last day. */
  empty: boolean
  /** Outside the bounds. */
  disable: boolean
  isDay: boolean
  festival: string
  extraInfo?: CalendarDayMark
  mode: CalendarMode
  /** First and last day of the range, and those between. */
  beforeRange: boolean
  afterRange: boolean
  rangeMultiple: boolean
  /** One of several chosen days. */
  multiples: boolean
}

export interface CalendarRange {
  /** Empty until it is chosen, like `after`. */
  before: string
  after: string
  /** All days, once both ends are there. */
  data: string[]
}

/** The tapped day, and what is chosen now. */
export type CalendarChangeEvent = Omit<CalendarDay, 'fullDate'> & { fulldate: string; range: CalendarRange; multiple: string[] }

export interface CalendarMonth {
  /** Its first day. */
  key: string
  /** Two digits. */
  month: string
  title: string
  days: { fullDate: string; date: number; festival: string }[]
  /** Cells before the first day; weeks begin on Sunday. */
  offset: number
}

export const toDay = (date: Dayjs) => date.format('YYYY-MM-DD')

function monthOf(first: Dayjs): CalendarMonth {
  const days = Array.from({ length: first.daysInMonth() }, (_, at) => {
    const fullDate = toDay(first.date(at + 1))
    return { fullDate, date: at + 1, festival: festivalOf(fullDate) }
  })
  return { key: toDay(first), month: first.format('MM'), title: first.format('YYYY年MM月'), days, offset: first.day() }
}

/** Every month between the bounds; without bounds this one and the next. */
export function monthsBetween(startDate?: string, endDate?: string): CalendarMonth[] {
  const start = (startDate ? dayjs(startDate) : provinceClock()).startOf('month')
  const end = endDate ? dayjs(endDate).startOf('month') : start.add(1, 'month')
  const [first, last] = end.isBefore(start) ? [end, start] : [start, end]
  return Array.from({ length: last.diff(first, 'month') + 1 }, (_, at) => monthOf(first.add(at, 'month')))
}

/** A range starts anew once it is complete, or with a day before its start. */
export function nextRange([before, after]: string[], day: string): string[] {
  return before && !after && day > before ? [before, day] : [day]
}

export const toggled = (days: string[], day: string) => (days.includes(day) ? days.filter((one) => one !== day) : [...days, day])

export function rangeOf([before = '', after = '']: string[]): CalendarRange {
  const length = after ? dayjs(after).diff(before, 'day') + 1 : 0
  return { before, after, data: Array.from({ length }, (_, at) => toDay(dayjs(before).add(at, 'day'))) }
}
