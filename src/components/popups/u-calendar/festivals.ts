import dayjs from 'dayjs'

/** Names of the days that everybody knows; the moving ones follow the lunar calendar of the system. */
const fixed: Record<string, string> = {
  '01-01': '元旦',
  '02-14': '情人节',
  '03-08': '妇女节',
  '05-01': '劳动节',
  '06-01': '儿童节',
  '09-10': '教师节',
  '10-01': '国庆节',
}

const lunar: Record<string, string> = { '5/5': '端午节', '7/7': '七夕', '8/15': '中秋节', '9/9': '重阳节' }

/** The system's lunar calendar errs by a day where the new moon is close to midnight: the new year is too dear for that. */
const newYears = [
  '2026-02-17',
  '2027-02-06',
  '2028-01-26',
  '2029-02-13',
  '2030-02-03',
  '2031-01-23',
  '2032-02-11',
  '2033-01-31',
  '2034-02-19',
  '2035-02-08',
]
const sinceNewYear: Record<number, string> = { [-1]: '除夕', 0: '春节', 14: '元宵节' }

const lunarFormat = new Intl.DateTimeFormat('en-u-ca-chinese', { month: 'numeric', day: 'numeric' })

/** "8/15"; a leap month has no festivals, and its "6bis" matches none. */
function lunarDay(day: Date): string {
  const parts = lunarFormat.formatToParts(day)
  const part = (type: string) => parts.find((one) => one.type === type)?.value ?? ''
  return `${part('month')}/${part('day')}`
}

/** The fourth or fifth of April; holds for this century. */
const qingming = (year: number) => `04-0${Math.floor((year % 100) * 0.2422 + 4.81) - Math.floor((year % 100) / 4)}`

/** `fullDate` is "YYYY-MM-DD". */
export function festivalOf(fullDate: string): string {
  const [year, monthDay] = [Number(fullDate.slice(0, 4)), fullDate.slice(5)]
  const newYear = newYears.find((day) => day.startsWith(String(year)))
  const spring = newYear && sinceNewYear[dayjs(fullDate).diff(newYear, 'day')]
  if (spring) return spring
  return monthDay === qingming(year) ? '清明节' : (lunar[lunarDay(dayjs(fullDate).hour(12).toDate())] ?? fixed[monthDay] ?? '')
}
