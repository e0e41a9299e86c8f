import { NeedUseDateFlag, RepertoryType } from '../../src/core/enums/route'
import { dayFromToday, weekdayOf } from '../lib/dates'
import { stored } from '../lib/stored'
import type { TourRoute } from './routes.data'

/** What follows from a route, the same in lists, on its page and in orders. */
export const coverOf = ({ picture }: Pick<TourRoute, 'picture'>) => stored(`/cover/${picture}.jpg`)

export const childPriceOf = (price: number) => Math.round(price * 0.6)

/** Some are good on any day. */
export const needUseDateOf = ({ special }: Pick<TourRoute, 'special'>) => (special === 'withoutDates' ? NeedUseDateFlag.no : NeedUseDateFlag.yes)

export interface DepartureDay {
  canUseDate: string
  week: string
  /** Nothing on a day that is sold out. */
  currentPrice?: number
  currentSecondPrice?: number
}

/** Sixty days from tomorrow, dearer at weekends; none once the calendar has run out. */
export function departuresOf({ price, special }: TourRoute): DepartureDay[] {
  if (special === 'withoutDates' || special === 'expired') return []
  return Array.from({ length: 60 }, (_, at) => {
    const canUseDate = dayFromToday(at + 1)
    const day = { canUseDate, week: weekdayOf(canUseDate) }
    if (special === 'soldOut' || (special === 'firstDaySoldOut' && at === 0)) return day
    const currentPrice = '周六周日'.includes(day.week) ? Math.round(price * 1.2) : price
    return { ...day, currentPrice, currentSecondPrice: childPriceOf(currentPrice) }
  })
}

/** How stock and prices are kept. */
export const calendarOf = ({ special }: TourRoute) =>
  special === 'withoutDates'
    ? { repertoryType: RepertoryType.limit }
    : { repertoryType: RepertoryType.calendarPrice, reportUserDate: `${dayFromToday(special === 'expired' ? -1 : 60)} 00:00:00` }

export const labelsOf = ({ id, keywords }: TourRoute) => keywords.map((name, at) => ({ labelId: `${id}-${at}`, name }))
