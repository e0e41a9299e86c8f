import { provinceTime } from '@/core/utils/date'

export interface ArrivalTime {
  /** "HH:mm" */
  value: string
  label: string
  isDisabled: boolean
}

const hour = 3_600_000

/** From two in the afternoon of the first day to six in the morning; what is past can't be chosen. */
export const arrivalTimes = (checkIn: string, now = Date.now()): ArrivalTime[] =>
  Array.from({ length: 17 }, (_, at) => {
    const value = `${String((14 + at) % 24).padStart(2, '0')}:00`
    return { value, label: at < 10 ? value : `次日${value}`, isDisabled: provinceTime(`${checkIn} 14:00`) + at * hour <= now }
  })
