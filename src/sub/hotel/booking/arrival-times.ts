import dayjs from 'dayjs'

export interface ArrivalTime {
  /** "HH:mm" */
  value: string
  label: string
  isDisabled: boolean
}

/** From two in the afternoon of the first day to six in the morning; what is past can't be chosen. */
export const arrivalTimes = (checkIn: string, now = new Date()): ArrivalTime[] =>
  Array.from({ length: 17 }, (_, at) => {
    const time = dayjs(checkIn).hour(14 + at)
    const value = time.format('HH:mm')
    return { value, label: at < 10 ? value : `次日${value}`, isDisabled: !time.isAfter(now) }
  })
