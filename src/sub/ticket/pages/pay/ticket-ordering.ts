import type { ScenicOrderDetail } from '@/core/apis/ticket/order-record'
import {
  placeScenicOrder,
  queryNewestScenicOrders,
  queryScenicOrderDetail,
  type ScenicPlaceOrderBody,
} from '@/core/apis/ticket/orders'
import { OrderStatus } from '@/core/enums/order-status'
import { lostOrder } from '@/core/orders/lost-order'
import type { OrderService } from '@/core/orders/order-placer'
import { formatYmd } from '@/core/utils/date'
import { isForPeople, peopleKey } from '@/core/utils/people'
import { isSameIn } from '@/core/utils/same'

/** What a row of the order list tells already. */
const isTicketOf = (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) =>
  isSameIn(order, request, 'productId', 'quantity') && formatYmd(order.useStartTime) === formatYmd(request.useStartTime)

/** Whether an order for this ticket and day lets the same people in, at the same session. */
function isVisitOf(order: ScenicOrderDetail, request: ScenicPlaceOrderBody): boolean {
  const visitors = request.orderPersonList
  return (
    (order.orderProductAttribute?.periodStartTime ?? '') === request.periodStartTime &&
    (visitors.length === 0 || isForPeople(order.orderItemList, visitors))
  )
}

const over: unknown[] = [OrderStatus.Canceled, OrderStatus.Refunded]

/** How tickets are ordered, and found again when no answer came. */
export const ticketOrdering: OrderService<ScenicPlaceOrderBody> = {
  send: placeScenicOrder,
  keyOf: ({ productId, quantity, useStartTime, periodStartTime, orderPersonList, travelAgencyId }) => [
    productId,
    quantity,
    useStartTime,
    periodStartTime,
    peopleKey(orderPersonList),
    travelAgencyId,
  ],
  ...lostOrder({
    newest: queryNewestScenicOrders,
    idOf: ({ orderId }) => orderId as string,
    isUnpaid: ({ status }) => status === OrderStatus.ToBePay,
    sumOf: ({ paidPrice }) => paidPrice,
    mayBe: (row, request) => !over.includes(row.status) && isTicketOf(row, request),
    isIt: async (orderId, request) => isVisitOf(await queryScenicOrderDetail(orderId), request),
  }),
}
