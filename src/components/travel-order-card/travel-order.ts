import dayjs from 'dayjs'
import type { TravelOrderRecord } from '@/core/apis/travel/orders'
import { TravelOrderType } from '@/core/enums/travel-order'

const hour = 3_600_000

/** Charters can go back until a day before they leave, transfers until an hour before. */
export function canReturnTravelOrder({ orderType, travelTimeStart, currentDateTime }: TravelOrderRecord): boolean {
  const notice = orderType === TravelOrderType.Charter ? 24 * hour : hour
  return dayjs(travelTimeStart).diff(currentDateTime) > notice
}
