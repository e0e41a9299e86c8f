import dayjs from 'dayjs'

type DateLike = Date | string | number

/** Phones read "2024-03-05 10:00" differently; dayjs always takes it for local time. */
const toDate = (value: DateLike): Date => (value instanceof Date ? value : dayjs(value).toDate())

const weekdays = '日一二三四五六'
const weekdayPrefixes = ['', '周', '星期']

/**
 * Services write the province's time and no zone, down to the day, the minute or the second; the phone may stand in
 * another. Some write milliseconds, also as text.
 */
export function provinceTime(time: string | number): number {
  const [, day, clock = '00:00'] = /^(\d{4}-\d\d-\d\d)(?:[ T](\d\d:\d\d(?::\d\d)?))?$/.exec(String(time)) ?? []
  if (day) return Date.parse(`${day}T${clock}+08:00`)
  return dayjs(/^\d{13}$/.test(String(time)) ? Number(time) : time).valueOf()
}

/** Whether what a service dates is still to come. */
export const isAhead = (text?: string): text is string => Boolean(text) && provinceTime(text!) > Date.now()

/** Reads and reckons as the clocks of the province do, wherever the phone stands: now, or at another time. */
export const provinceClock = (time = Date.now()) => dayjs(new Date(time + 8 * 3_600_000).toISOString().slice(0, -1))

/** "YYYY-MM-DD HH:mm:ss" as the clocks of the province say it, whichever way a service writes the time. */
export function provinceTimeText(time: string | number = ''): string {
  const moment = provinceTime(time)
  return moment ? provinceClock(moment).format('YYYY-MM-DD HH:mm:ss') : ''
}

/** The day that it is there. */
export const provinceDay = () => provinceClock().format('YYYY-MM-DD')

/**
 * Writes a date after a pattern of `y M d h m s q S w` ("yyyy-MM-dd hh:mm", "MM月dd日 ww").
 * Doubled letters are padded to two digits; only the first run of each letter counts.
 */
export function formatDate(date: Date, pattern: string): string {
  const numbers = {
    M: date.getMonth() + 1,
    d: date.getDate(),
    h: date.getHours(),
    m: date.getMinutes(),
    s: date.getSeconds(),
    q: Math.floor(date.getMonth() / 3) + 1,
  }
  const withNames = pattern
    .replace(/y+/, (run) => String(date.getFullYear()).slice(-run.length))
    .replace(/w{1,3}/, (run) => weekdayPrefixes[run.length - 1] + weekdays[date.getDay()])
  return Object.entries(numbers)
    .reduce(
      (text, [letter, number]) =>
        text.replace(new RegExp(`${letter}+`), (run) => String(number).padStart(run.length > 1 ? 2 : 1, '0')),
      withNames,
    )
    .replace('S', String(date.getMilliseconds()))
}

/** The day of a time or a date text; `asNumber` for a time that comes as text. */
export function formatYmd(value?: DateLike | null, asNumber = false): string {
  if (!value) return ''
  const day = dayjs(asNumber ? Number(value) : value)
  return day.isValid() ? day.format('YYYY-MM-DD') : ''
}

export const addOneYear = (time: number) => dayjs(time).add(1, 'year').valueOf()

/** As short as it can be said today: "09:07", "03-05", "2023-03-05". */
export function formatRelativeDate(time: DateLike, pattern?: string): string {
  const date = dayjs(time)
  if (pattern) return date.format(pattern)
  const now = provinceClock()
  if (date.isSame(now, 'day')) return date.format('HH:mm')
  return date.format(date.isSame(now, 'year') ? 'MM-DD' : 'YYYY-MM-DD')
}

/** "2024-03-05" as 2024年03月05日, or 2024年3月5日 without the zeros. */
export function toChineseDate(text?: string | null, dropZeros = false): string {
  if (!text) return ''
  const [year, month = '', day = ''] = text.split('-')
  const short = (part: string) => (dropZeros ? part.replace(/^0/, '') : part)
  return `${year}年${short(month)}月${short(day)}日`
}

const durationUnits = [
  ['天', 86_400],
  ['小时', 3600],
  ['分钟', 60],
  ['秒', 1],
] as const

/** A duration in words, parts of 0 left out. What is not told in days goes into the hours. */
function getTimeStr(milliseconds: number, pad = false, noDays = false, noHours = false): string {
  const leftOut = { 天: noDays, 小时: noHours, 分钟: false, 秒: false }
  let seconds = Math.floor(milliseconds / 1000)
  let text = ''
  for (const [unit, length] of durationUnits) {
    if (leftOut[unit]) continue
    const count = Math.floor(seconds / length)
    seconds -= count * length
    if (count > 0) text += String(count).padStart(pad ? 2 : 1, '0') + unit
  }
  return text
}

const millisecondsPerDay = 86_400_000

export const dateUtils = {
  getTimeStr,
  getWeekStr: (date: DateLike) => formatDate(toDate(date), 'ww'),
  parse: (text: string) => new Date(text.replace(/-/g, '/')),
  format: formatDate,
  /** Whole days between two dates, whichever comes first; 0 when one is missing. */
  dateSpan(a?: DateLike | null, b?: DateLike | null): number {
    if (!a || !b) return 0
    const span = Math.abs(toDate(a).getTime() - toDate(b).getTime())
    return Math.floor(span / millisecondsPerDay) || 0
  },
  addDay(days: number, base: DateLike = new Date(), pattern = 'yyyy-MM-dd') {
    const date = new Date(toDate(base).getTime() + days * millisecondsPerDay)
    return { date, day: formatDate(date, pattern) }
  },
}
