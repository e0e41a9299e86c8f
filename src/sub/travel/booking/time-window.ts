import { provinceClock } from '@/core/utils/date'

/** Between which times a car can be ordered for, both "YYYY-MM-DD HH:mm" by the clocks of the province. */
export type TimeWindow = [first: string, last: string]

const format = 'YYYY-MM-DD HH:mm'

const twoMonthsOn = (first: ReturnType<typeof provinceClock>): TimeWindow => [first.format(format), first.add(2, 'month').endOf('day').format(format)]

/** A driver needs two hours. What is offered is a minute later: a user who takes the first time has yet to order it. */
export const transferTimeWindow = (isChosen = false) => twoMonthsOn(provinceClock().add(isChosen ? 120 : 121, 'minute'))

export const tooSoon = '用车时间距离当前时间需大于2小时'

/** Cars for tomorrow are given out at nine in the evening. */
export function charterDateWindow() {
  const now = provinceClock()
  return twoMonthsOn(now.add(now.hour() < 21 ? 1 : 2, 'day').startOf('day'))
}

export const isWithin = (time: string, [first, last]: TimeWindow) => first <= time && time <= last
