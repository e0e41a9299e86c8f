import dayjs from 'dayjs'
import type { TravelOrderRecord } from '@/core/apis/travel/orders'
import { labelOf } from '@/core/enums/tables'
import { FcxClientStatus as Status, fcxClientStatusLabels } from '@/core/enums/travel-order'
import { payTimeLeft, payWindows } from '@/core/orders/pay-time'
import { isCharter } from '@/core/utils/ride'

const hour = 3_600_000

/**
 * Charters can go back until a day before they leave, transfers until an hour before. Where the service doesn't tell
 * its time it decides itself: the phone's clock may be wrong.
 */
export function canReturnTravelOrder(order: TravelOrderRecord): boolean {
  if (!order.currentDateTime || !order.travelTimeStart) return true
  const notice = isCharter(order) ? 24 * hour : hour
  return dayjs(order.travelTimeStart).diff(order.currentDateTime) > notice
}

const over: (number | undefined)[] = [Status.Canceled, Status.Completed, Status.RefundSuccess]

/** How an order stands, on its card and on its page. */
export const standingOf = ({ clientStatus, createTime, currentDateTime }: TravelOrderRecord) => ({
  status: labelOf(fcxClientStatusLabels, clientStatus),
  tone: over.includes(clientStatus) ? ('over' as const) : ('active' as const),
  payTime: clientStatus === Status.ToBePay ? payTimeLeft(createTime, currentDateTime, payWindows.travel) : undefined,
})
