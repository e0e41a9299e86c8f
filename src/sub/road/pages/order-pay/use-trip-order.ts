/*
 * Fits trips into the shared order form. The checks, the price and the request come from the
 * functions of `trip-order`, and the request goes out through `placeRouteOrder`. The callbacks
 * given to `lostOrder` recognise an order that belongs to a request: product and quantity are
 * compared on the rows of a list, day and people on the order read in full. After that the cashier
 * is given the payment and the pages to go to.
 */
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { quiet } from '@/core/apis/calls'
import { cancelRouteOrder, getRouteOrderDetail, placeRouteOrder, queryRouteOrderList, type RoutePlaceOrderBody } from '@/core/apis/road/orders'
import { RouteOrderStatus } from '@/core/enums/route-order'
import { lostOrder, standingBy } from '@/core/orders/lost-order'
import { routeOrderPayment, routeOrderUrl } from '@/core/orders/route-orders'
import { useCashierNext } from '@/core/orders/use-order-payment'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { formatYmd } from '@/core/utils/date'
import { isForPeople, peopleKey } from '@/core/utils/people'
import { isSameIn } from '@/core/utils/same'
import { obstacleTo, tripCosts, tripOrderBody, type TripChoice } from './trip-order'

/**
 * One page of ten in quiet mode: an order further down is not among the candidates.
 */
const newest = async () => (await queryRouteOrderList({ pageNo: 1, pageSize: 10, statusArray: [] }, quiet)).records

const standing = standingBy([RouteOrderStatus.waitPay, RouteOrderStatus.payFail], [RouteOrderStatus.cancel, RouteOrderStatus.refundSuccess])

/** Orders a trip. */
export function useTripOrder(form: Pick<OrderForm<TripChoice, RoutePlaceOrderBody>, 'choice' | 'readAgain' | 'coupons'>) {
  /** Where the trip is good on any day its order tells that of the tap, which is another one after midnight. */
  const dayOf = ({ useStartTime }: { useStartTime?: string }) => form.choice()?.product.needUseDate && formatYmd(useStartTime)

  return useOrderForm<TripChoice, RoutePlaceOrderBody>({
    ...form,
    obstacleTo,
    price: (choice) => tripCosts(choice).total,
    // Ordering goes on without a user id: a failed look-up becomes undefined, which
    // `tripOrderBody` turns into its empty default.
    requestOf: async (choice, coupons) => tripOrderBody(choice, coupons, await getAlipayUserId().catch(() => undefined)),
    line: 'route',
    send: placeRouteOrder,
    // The day enters the key only if the route chosen in the form has days; otherwise the same
    // request made after midnight would get another key.
    keyOf: (request) => [request.productId, dayOf(request), peopleKey(request.orderPersonList)],
    pointsOf: ({ purchaserName: 预订人, purchaserPhone: 手机号, purchaserCardNo: 证件号 }) => ({ 预订人, 手机号, 证件号 }),
    ...lostOrder({
      newest,
      idOf: ({ orderId }) => orderId,
      mayBe: (row, request) => isSameIn(row, request, 'productId', 'quantity'),
      read: getRouteOrderDetail,
      // For a route without days both sides of the first comparison are the same falsy value, so
      // the people alone decide.
      isIt: (order, request) => dayOf(order) === dayOf(request) && isForPeople(order.orderItemList, request.orderPersonList),
      standing: ({ status }) => standing(status),
    }),
    cancel: cancelRouteOrder,
    pageOf: routeOrderUrl,
    next: useCashierNext((orderId) => ({
      ...routeOrderPayment(orderId),
      // Some wait 3 minutes, others 30: only the order itself knows.
      order: { url: routeOrderUrl(orderId) },
      paidUrl: '/sub/road/pages/order/index',
    })),
  })
}
