import dayjs from 'dayjs'

/** Between which moments a car can be ordered for, in milliseconds. */
export type TimeWindow = [first: number, last: number]

const twoMonthsOn = (first: dayjs.Dayjs): TimeWindow => [first.valueOf(), first.add(2, 'month').endOf('day').valueOf()]

/** A driver needs more than two hours. */
export const transferTimeWindow = () => twoMonthsOn(dayjs().startOf('minute').add(1, 'minute').add(2, 'hour'))

/** Cars for tomorrow are given out at nine in the evening. */
export const charterDateWindow = () => twoMonthsOn(dayjs().add(dayjs().hour() < 21 ? 1 : 2, 'day').startOf('day'))

export const isWithin = (time: string, [first, last]: TimeWindow) => !dayjs(time).isBefore(first) && !dayjs(time).isAfter(last)
