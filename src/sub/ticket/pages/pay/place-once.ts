import type { ScenicOrderDetail } from '@/core/apis/ticket/order-record'
import {
  placeScenicOrder,
  queryNewestScenicOrders,
  queryScenicOrderDetail,
  type ScenicPlaceOrderBody,
} from '@/core/apis/ticket/orders'
import { OrderStatus } from '@/core/enums/order-status'
import { createOrderPlacer } from '@/core/service/order-placer'
import { setKey } from '@/core/utils/set-key'

const names = (people: { name?: string }[]) => setKey(people.map(({ name }) => name))

/** What a row of the order list tells already. */
const isTicketOf = (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) =>
  order.productId === request.productId &&
  order.quantity === request.quantity &&
  order.useStartTime?.slice(0, 10) === request.useStartTime.slice(0, 10)

/** Whether an order for this ticket and day lets the same people in, at the same session. */
function isVisitOf(order: ScenicOrderDetail, request: ScenicPlaceOrderBody): boolean {
  const visitors = request.orderPersonList as { name?: string }[]
  return (
    (order.orderProductAttribute?.periodStartTime ?? '') === request.periodStartTime &&
    (visitors.length === 0 || names(order.orderItemList ?? []) === names(visitors))
  )
}

/** Reads no order but those for the same ticket and day. */
async function findAmong(
  rows: ScenicOrderDetail[],
  request: ScenicPlaceOrderBody,
  isWanted: (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) => boolean,
): Promise<ScenicOrderDetail | undefined> {
  for (const { orderId } of rows.filter((row) => isTicketOf(row, request))) {
    const order = await queryScenicOrderDetail(orderId)
    if (isWanted(order, request)) return order
  }
  return undefined
}

const isUnpaid = ({ status }: ScenicOrderDetail) => status === OrderStatus.ToBePay

/** The order among these that was left unpaid for the same visit. It may hold coupons, so these don't count. */
export const findLeftUnpaid = (rows: ScenicOrderDetail[], request: ScenicPlaceOrderBody) =>
  findAmong(rows.filter(isUnpaid), request, (order) => isUnpaid(order) && isVisitOf(order, request))

const over: unknown[] = [OrderStatus.Canceled, OrderStatus.Refunded]

/** `earlier` are the orders from before: the user may want the same once more. */
export const createTicketPlacer = (earlier: () => Promise<ScenicOrderDetail[]>) =>
  createOrderPlacer<ScenicPlaceOrderBody>({
    send: placeScenicOrder,
    keyOf: ({ productId, quantity, useStartTime, periodStartTime, orderPersonList }) => [
      productId,
      quantity,
      useStartTime,
      periodStartTime,
      names(orderPersonList as { name?: string }[]),
    ],
    /** Also among those that are paid: free ones are at once. */
    async find(request, settled) {
      const known = new Set((await earlier()).filter((order) => !isUnpaid(order)).map(({ orderId }) => orderId))
      const rows = (await queryNewestScenicOrders()).filter(
        ({ orderId, status }) => !known.has(orderId) && !settled.has(orderId) && !over.includes(status),
      )
      return (await findAmong(rows, request, isVisitOf))?.orderId
    },
  })
