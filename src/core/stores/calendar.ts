import { defineStore } from 'pinia'
import { queryHolidayList, type HolidayRecord } from '@/core/apis/holidays'
import { provinceDay } from '@/core/utils/date'
import { refsOf } from './refs'

/** What a calendar says of a day; fields of the page's own travel with it. */
export interface CalendarDayMark {
  /** "YYYY-MM-DD". */
  date: string
  /** Of all texts of the day. */
  color?: string
  /** A short text above the number, and one below it. */
  info?: string
  infoColor?: string
  topInfo?: string
  topInfoColor?: string
  /** It can't be chosen. */
  disable?: boolean
  [field: string]: unknown
}

const markOf = ({ date, isRest, isWork, festival }: HolidayRecord): CalendarDayMark => ({
  date,
  color: isRest ? '#fe4543' : undefined,
  info: festival ? undefined : isRest ? '休' : isWork ? '班' : undefined,
  infoColor: isWork ? '#55d091' : undefined,
})

/** The public holidays, read once a run. */
export const useCalendarStore = defineStore('calendar', {
  state: (): { holidayList?: HolidayRecord[]; asked: boolean } => ({ holidayList: undefined, asked: false }),
  getters: {
    selected: (state): CalendarDayMark[] => (state.holidayList ?? []).filter(({ date }) => date).map(markOf),
  },
  actions: {
    async fetchHolidayList(date = provinceDay()) {
      this.asked = true
      this.holidayList = await queryHolidayList(date)
    },
  },
})

const calendarRefs = refsOf(useCalendarStore)

/** The holidays as marks, for every date picker. They are shared: copy a mark to change it. */
export function useHolidayMarks() {
  const store = useCalendarStore()
  if (!store.asked) void store.fetchHolidayList()
  return calendarRefs()
}

/** The marks with what a page itself says of some days, which counts more. */
export function withDays(marks: CalendarDayMark[], days: CalendarDayMark[]): CalendarDayMark[] {
  const own = new Map(days.map((day) => [day.date, day]))
  const marked = new Set(marks.map(({ date }) => date))
  return [...marks.map((mark) => ({ ...mark, ...own.get(mark.date) })), ...days.filter(({ date }) => !marked.has(date))]
}
