/*
 * Gives the order placer what it needs for trips: how to send one, what makes two the same, and
 * how to find one among the user's orders. The search narrows the newest rows first and reads
 * details only for those left.
 */
import { getRouteOrderDetail, placeRouteOrder, queryRouteOrderList, type RoutePlaceOrderBody } from '@/core/apis/road/orders'
import { RouteOrderStatus } from '@/core/enums/route-order'
import { createOrderPlacer } from '@/core/service/order-placer'
import { setKey } from '@/core/utils/set-key'

/**
 * One page of ten; a match further back is not found.
 */
const newestOrders = async () => (await queryRouteOrderList({ pageNo: 1, pageSize: 10, statusArray: [] })).records

const names = (people: { name?: string }[]) => setKey(people.map(({ name }) => name))

/**
 * An order that was cancelled or refunded doesn't count as the trip being placed.
 */
const over: unknown[] = [RouteOrderStatus.cancel, RouteOrderStatus.refundSuccess]

/** `earlier` are the orders from before: the user may want the same trip once more. */
export const createTripPlacer = (earlier: () => Promise<(string | undefined)[]>) =>
  createOrderPlacer<RoutePlaceOrderBody>({
    send: placeRouteOrder,
    keyOf: ({ productId, useStartTime, orderPersonList }) => [productId, useStartTime, names(orderPersonList)],
    async find({ productId, quantity, useStartTime, orderPersonList }, settled) {
      const known = await earlier()
      const rows = (await newestOrders()).filter((row) => row.productId === productId && row.quantity === quantity && !over.includes(row.status))
      for (const { orderId = '' } of rows) {
        // Skipped before the detail is requested, which saves a call for each known order.
        if (known.includes(orderId) || settled.has(orderId)) continue
        const order = await getRouteOrderDetail(orderId)
        // Compares days without the time of day, so '2026-05-01 00:00:00' matches '2026-05-01'.
        const isSameDay = order.useStartTime?.slice(0, 10) === useStartTime.slice(0, 10)
        if (isSameDay && names(order.orderItemList ?? []) === names(orderPersonList)) return orderId
      }
      return undefined
    },
  })

/**
 * The result has the form that `earlier` expects.
 */
export const newestOrderIds = () => newestOrders().then((rows) => rows.map(({ orderId }) => orderId))
