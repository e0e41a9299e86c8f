import dayjs from 'dayjs'
import type { VenueReservation } from '@/core/apis/enjoy/venues'
import type { BookableDay } from '@/components/orders/order-form/dates'

const weekdays = '日一二三四五六'

/** The days of a venue between the first and the last that can be reserved, but for those without sessions. */
export function visitableDays({ dateVoList = [], unableSessionDays = [] }: VenueReservation = {}): BookableDay[] {
  const [first, last] = [dateVoList[0], dateVoList[dateVoList.length - 1]].map((entry) => dayjs(entry?.reservationDate ?? NaN))
  if (!first?.isValid() || !last?.isValid()) return []
  const closed = new Set(unableSessionDays.map((day) => dayjs(day).format('YYYY-MM-DD')))
  return Array.from({ length: last.diff(first, 'day') + 1 }, (_, at) => first.add(at, 'day'))
    .map((day) => ({ value: day.format('YYYY-MM-DD'), label: `周${weekdays[day.day()]}` }))
    .filter(({ value }) => !closed.has(value))
}
