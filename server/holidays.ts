/*
 * Lists the marked days of a calendar, days off and days worked instead. Festivals with the same
 * date each year come from fixed, the others from the table by year, and marksOf spreads each
 * festival into single days.
 */
import dayjs from 'dayjs'
import { ok } from './lib/answers'
import { dayFromToday } from './lib/dates'
import { service } from './lib/service'

/** Public holidays: the festival itself, days off from its first one on, and days worked for them. */
export const holidays = service()

/**
 * The festival may fall after the first day off, so day and from are kept apart.
 */
interface Festival {
  day: string
  /** First day off, and how many. */
  from: string
  days: number
  worked?: string[]
}

/**
 * A year without an entry here still gets its fixed festivals.
 */
const moving: Record<string, Festival[]> = {
  2026: [
    { day: '2026-02-17', from: '2026-02-15', days: 9, worked: ['2026-02-14', '2026-02-28'] },
    { day: '2026-06-19', from: '2026-06-19', days: 3 },
    { day: '2026-09-25', from: '2026-09-25', days: 3 },
  ],
  2027: [
    { day: '2027-02-06', from: '2027-02-05', days: 8, worked: ['2027-01-30', '2027-02-20'] },
    { day: '2027-06-09', from: '2027-06-09', days: 1 },
    { day: '2027-09-15', from: '2027-09-15', days: 1 },
  ],
  2028: [
    { day: '2028-01-26', from: '2028-01-25', days: 8, worked: ['2028-01-22', '2028-02-05'] },
    { day: '2028-05-28', from: '2028-05-27', days: 3 },
    { day: '2028-10-03', from: '2028-10-01', days: 8 },
  ],
}

const fixed = (year: number): Festival[] => [
  { day: `${year}-01-01`, from: `${year}-01-01`, days: 3 },
  { day: `${year}-04-05`, from: `${year}-04-04`, days: 3 },
  { day: `${year}-05-01`, from: `${year}-05-01`, days: 5 },
  { day: `${year}-10-01`, from: `${year}-10-01`, days: 7 },
]

/**
 * The festival of 2026-02-17 starts on 02-15 with 9 days and so covers 02-15 to 02-23, with
 * festival true on the 17th only. Its two worked days are marked as work and not as rest.
 */
const marksOf = ({ day, from, days, worked = [] }: Festival) => [
  ...Array.from({ length: days }, (_, at) => dayjs(from).add(at, 'day').format('YYYY-MM-DD')).map((date) => ({
    date,
    isRest: true,
    isWork: false,
    festival: date === day,
  })),
  ...worked.map((date) => ({ date, isRest: false, isWork: true, festival: false })),
]

/** This year and the next, since a calendar may reach over New Year. */
holidays.get('/list', (call) => {
  // Only the year of the date counts: "2026-12-30" gives 2026 and 2027. An empty date falls back
  // to today, as a missing one does.
  const year = Number((call.req.query('date') || dayFromToday()).slice(0, 4))
  const festivals = [year, year + 1].flatMap((one) => [...fixed(one), ...(moving[one] ?? [])])
  return ok(call, festivals.flatMap(marksOf))
})
