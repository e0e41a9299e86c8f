import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { quiet } from '@/core/apis/calls'
import { getRouteOrderDetail, placeRouteOrder, queryRouteOrderList, type RoutePlaceOrderBody } from '@/core/apis/road/orders'
import { useCashierNext } from '@/core/composables/use-order-payment'
import { RouteOrderStatus } from '@/core/enums/route-order'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { lostOrder } from '@/core/service/lost-order'
import { routeOrderPayment, routeOrderUrl } from '@/core/service/route-orders'
import { formatYmd } from '@/core/utils/date'
import { payWindows } from '@/core/utils/pay-time'
import { isSameIn } from '@/core/utils/same'
import { namesKey } from '@/core/utils/set-key'
import { obstacleTo, tripCosts, tripOrderBody, type TripChoice } from './trip-order'

const newest = async () => (await queryRouteOrderList({ pageNo: 1, pageSize: 10, statusArray: [] }, quiet)).records

const over: unknown[] = [RouteOrderStatus.cancel, RouteOrderStatus.refundSuccess]

/** Orders a trip. */
export const useTripOrder = (form: Pick<OrderForm<TripChoice, RoutePlaceOrderBody>, 'choice' | 'readAgain' | 'coupons'>) =>
  useOrderForm<TripChoice, RoutePlaceOrderBody>({
    ...form,
    obstacleTo,
    price: (choice) => tripCosts(choice).total,
    requestOf: async (choice, coupons) => tripOrderBody(choice, coupons, await getAlipayUserId().catch(() => undefined)),
    send: placeRouteOrder,
    keyOf: ({ productId, useStartTime, orderPersonList }) => [productId, useStartTime, namesKey(orderPersonList)],
    ...lostOrder({
      newest,
      idOf: ({ orderId }) => orderId,
      isUnpaid: ({ status }) => status === RouteOrderStatus.waitPay,
      sumOf: ({ currentPrice }) => currentPrice,
      mayBe: (row, request) => isSameIn(row, request, 'productId', 'quantity') && !over.includes(row.status),
      async isIt(orderId, { useStartTime, orderPersonList }) {
        const order = await getRouteOrderDetail(orderId)
        return formatYmd(order.useStartTime) === formatYmd(useStartTime) && namesKey(order.orderItemList) === namesKey(orderPersonList)
      },
    }),
    next: useCashierNext((orderId) => ({
      ...routeOrderPayment(orderId),
      order: { url: routeOrderUrl(orderId), until: Date.now() + payWindows.route },
      paidUrl: '/sub/road/pages/order/index',
    })),
  })
