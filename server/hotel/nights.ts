import dayjs from 'dayjs'
import { Refusal } from '../lib/answers'
import { dayFromToday } from '../lib/dates'
import type { Hotel, RatePlan } from './hotels.data'

/** What the nights of a stay cost, the same in lists, on pages and in orders. */
export interface Stay {
  /** "YYYY-MM-DD"; tonight without them. */
  beginDate?: string
  endDate?: string
}

export function nightsOf({ beginDate = dayFromToday(), endDate }: Stay): string[] {
  const count = endDate ? dayjs(endDate).diff(beginDate, 'day') : 1
  if (!(count > 0)) throw new Refusal('请选择正确的入离日期')
  return Array.from({ length: count }, (_, at) => dayjs(beginDate).add(at, 'day').format('YYYY-MM-DD'))
}

export const isFull = ({ full }: Hotel, stay: Stay) => nightsOf(stay).some((night) => full.some((day) => dayFromToday(day) === night))

const isWeekend = (night: string) => [5, 6].includes(dayjs(night).day())

/** Fridays and Saturdays cost a fifth more. `rise` is that of the house where the plan is ordered. */
export const nightlyPrices = ({ price }: RatePlan, stay: Stay, rise = 0) =>
  nightsOf(stay).map((date) => ({ date, price: Math.round((price * (isWeekend(date) ? 1.2 : 1)) / 100) * 100 + rise }))

/** A night of the stay on average, in fen. */
export function nightPrice(plan: RatePlan, stay: Stay, rise = 0) {
  const nights = nightlyPrices(plan, stay, rise)
  return Math.round(nights.reduce((sum, { price }) => sum + price, 0) / nights.length)
}

export const lowestPrice = (plans: RatePlan[], stay: Stay) => Math.min(...plans.map((plan) => nightPrice(plan, stay)))
