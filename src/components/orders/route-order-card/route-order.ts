import type { RouteOrderRow } from '@/core/apis/road/orders'
import type { UserOrderRecord } from '@/core/apis/user-order-rows'
import { routeOrderOperationLabels, RouteOrderStatus as Status, routeOrderStatusLabels } from '@/core/enums/route-order'
import type { OrderTone } from '../order-card/order-card'

/** An order of a route as the common list or the route service tells it. */
export type AnyRouteOrder = Partial<UserOrderRecord> & RouteOrderRow

const failed: (number | undefined)[] = [Status.payFail, Status.refundFail]
const over: (number | undefined)[] = [
  Status.cancel,
  Status.paySuccess,
  Status.refundSuccess,
  Status.ticketCheck,
  Status.moved,
  Status.delivering,
  Status.received,
  Status.used,
  Status.expired,
]

/** How an order stands: a time that ran out counts more than its status. */
export function routeOrderState({ initStatus, status: given, operation, triggerOperation }: AnyRouteOrder) {
  const status = Number(initStatus || given) || undefined
  const cause = routeOrderOperationLabels[String(operation || triggerOperation)]
  const tone: OrderTone = cause || failed.includes(status) ? 'failed' : over.includes(status) ? 'over' : 'active'
  return { text: cause ?? routeOrderStatusLabels[status ?? ''], tone, status }
}
