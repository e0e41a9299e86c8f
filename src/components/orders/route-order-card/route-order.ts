import type { RouteOrderRow } from '@/core/apis/road/orders'
import type { UserOrderRecord } from '@/core/apis/user-order-rows'
import {
  routeOrderOperationColors,
  routeOrderOperationLabels,
  routeOrderStatusColors,
  routeOrderStatusLabels,
} from '@/core/enums/route-order'
import type { OrderTone } from '../order-card/order-card'

/** An order of a route as the common list or the route service tells it. */
export type AnyRouteOrder = Partial<UserOrderRecord> & RouteOrderRow

const tones: Readonly<Record<string, OrderTone | undefined>> = { '#55D091': 'active', '#FA4F52': 'failed' }

/** How an order stands: a time that ran out counts more than its status. */
export function routeOrderState({ initStatus, status, operation, triggerOperation }: AnyRouteOrder) {
  const code = initStatus || status || ''
  const cause = String(operation || triggerOperation || '')
  const color = routeOrderOperationColors[cause] ?? routeOrderStatusColors[code] ?? ''
  return {
    text: routeOrderOperationLabels[cause] ?? routeOrderStatusLabels[code],
    tone: tones[color],
    status: Number(code) || undefined,
  }
}
