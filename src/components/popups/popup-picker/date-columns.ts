import { provinceClock, provinceDay } from '@/core/utils/date'
import { PickerDateFields } from './picker-type'

/** Year, month and day; a coarser date has fewer. */
type DateParts = readonly number[]

export interface DateLimits {
  start?: string
  end?: string
  fields: PickerDateFields
}

const precision = { [PickerDateFields.Year]: 1, [PickerDateFields.Month]: 2, [PickerDateFields.Day]: 3 }

/** Years to either side of today where no limit is given. */
const span = 150

const read = (date = ''): DateParts => (/^\d{4}(\D\d{1,2}){0,2}/.exec(date)?.[0].split(/\D/) ?? []).map(Number)

const write = (part: number, level: number) => String(part).padStart(level ? 2 : 4, '0')

/** The first and the last entry of the column that follows the chosen parts. */
function rangeAfter(chosen: DateParts, { start, end }: DateLimits): [number, number] {
  const level = chosen.length
  const [year, month] = chosen
  const thisYear = provinceClock().year()
  const lasts = [thisYear + span, 12, new Date(year, month, 0).getDate()]
  const bound = (limit: DateParts, otherwise: number) =>
    chosen.every((part, index) => part === limit[index]) ? (limit[level] ?? otherwise) : otherwise
  return [bound(read(start), level ? 1 : thisYear - span), bound(read(end), lasts[level])]
}

/** The nearest date within the limits and the calendar, part by part: of 31 January, February keeps the 29th. */
export function fitDate(date: DateParts, limits: DateLimits): DateParts {
  const fitted: number[] = []
  while (fitted.length < precision[limits.fields]) {
    const [first, last] = rangeAfter(fitted, limits)
    fitted.push(Math.max(first, Math.min(last, date[fitted.length] ?? first)))
  }
  return fitted
}

/** The columns around a date that fits. */
export const dateColumns = (date: DateParts, limits: DateLimits): string[][] =>
  date.map((_, level) => {
    const [first, last] = rangeAfter(date.slice(0, level), limits)
    return Array.from({ length: last - first + 1 }, (__, offset) => write(first + offset, level))
  })

/** Where the wheels stand at first: at the value, else at the start, else today. */
export function startingDate(value: string, limits: DateLimits): DateParts {
  const [start, end] = [read(limits.start), read(limits.end)]
  const wanted = [read(value), start].find((date) => date.length) ?? read(provinceDay())
  const limit = compare(wanted, start) < 0 ? start : compare(wanted, end) > 0 ? end : wanted
  return fitDate(limit, limits)
}

/** As far as both dates go. */
function compare(date: DateParts, other: DateParts): number {
  const level = date.findIndex((part, index) => part !== (other[index] ?? part))
  return level < 0 ? 0 : date[level] - other[level]
}
