/*
 * Describes ticket orders to the shared submission: how to send, key, cancel and open one, and how
 * to recognise one whose answer was lost. Recognising takes two stages: `isTicketOf` compares what
 * a list row holds, and `isVisitOf` compares session and visitors. `lostOrder` receives both along
 * with the requests for list and detail, and its result is spread into `ticketOrdering`.
 */
import type { ScenicOrderDetail } from '@/core/apis/ticket/order-record'
import {
  cancelScenicOrder,
  placeScenicOrder,
  queryNewestScenicOrders,
  queryScenicOrderDetail,
  type ScenicPlaceOrderBody,
} from '@/core/apis/ticket/orders'
import { OrderStatus } from '@/core/enums/order-status'
import { lostOrder, standingBy } from '@/core/orders/lost-order'
import { scenicOrderUrl } from '@/core/orders/scenic-orders'
import type { Submission } from '@/core/orders/use-order-submission'
import { formatYmd } from '@/core/utils/date'
import { isForPeople, peopleKey } from '@/core/utils/people'
import { isSameIn } from '@/core/utils/same'

/** What a row of the order list tells already. */
const isTicketOf = (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) =>
  isSameIn(order, request, 'productId', 'quantity') && formatYmd(order.useStartTime) === formatYmd(request.useStartTime)

/** Whether an order for this ticket and day lets the same people in, at the same session. */
function isVisitOf(order: ScenicOrderDetail, request: ScenicPlaceOrderBody): boolean {
  // A request without visitors matches on the session alone. An order without a session counts as
  // '', the same as a request that names none.
  const visitors = request.orderPersonList
  return (
    (order.orderProductAttribute?.periodStartTime ?? '') === request.periodStartTime &&
    (visitors.length === 0 || isForPeople(order.orderItemList, visitors))
  )
}

const standing = standingBy([OrderStatus.ToBePay, OrderStatus.PayFail], [OrderStatus.Canceled, OrderStatus.Refunded])

/** How tickets are ordered, and found again when no answer came. */
export const ticketOrdering: Omit<Submission<ScenicPlaceOrderBody>, 'next'> = {
  line: 'ticket',
  send: placeScenicOrder,
  // Coupons and contact data are left out, so a request that differs just in these has the same
  // key. Another session, other visitors or another agency change it.
  keyOf: ({ productId, quantity, useStartTime, periodStartTime, orderPersonList, travelAgencyId }) => [
    productId,
    quantity,
    useStartTime,
    periodStartTime,
    peopleKey(orderPersonList),
    travelAgencyId,
  ],
  // The local names double as the keys of the result, so renaming one changes what the caller
  // receives.
  pointsOf: ({ purchaserName: 联系人, purchaserPhone: 手机号, purchaserCardNo: 证件号 }) => ({ 联系人, 手机号, 证件号 }),
  ...lostOrder({
    newest: queryNewestScenicOrders,
    idOf: ({ orderId }) => orderId as string,
    mayBe: isTicketOf,
    read: queryScenicOrderDetail,
    isIt: isVisitOf,
    standing: ({ status }) => standing(status),
  }),
  cancel: cancelScenicOrder,
  pageOf: scenicOrderUrl,
}
