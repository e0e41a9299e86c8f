/*
 * Fits the ordering of show tickets into the common order form. The form gets the price, the
 * obstacle and the request from the choice, then the calls that send, cancel and follow the order.
 * For an order whose answer was lost, rows from the order lists are first compared with the
 * request, and the details then settle whether the people are the same. The buyer's details are
 * shared between rereading the prices and building the request.
 */
import { pageUrl } from '@/platform/pages'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { quiet } from '@/core/apis/calls'
import { queryEnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { cancelEnjoyOrder, queryEnjoyAsyncOrder, queryEnjoyOrderList } from '@/core/apis/enjoy/orders'
import { placeActivityOrder, type ActivityOrderBody } from '@/core/apis/enjoy/placing'
import { EnjoyOrderStatus, EnjoyOrderType } from '@/core/enums/enjoy-order'
import { lostOrder, standingBy } from '@/core/orders/lost-order'
import { payWindows } from '@/core/orders/pay-time'
import { useCashierNext } from '@/core/orders/use-order-payment'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { formatYmd } from '@/core/utils/date'
import { isForPeople, peopleKey } from '@/core/utils/people'
import { isSameIn } from '@/core/utils/same'
import { clockText } from '../goods/texts'
import { getPurchaserInfo } from '../purchaser'
import { obstacleTo, showOrderBody, type ShowChoice } from './show-order'

/** Those that wait for their money, and all: it may have been paid from the list of orders. */
const newest = async () => {
  const ask = (comboStatus: number[]) => queryEnjoyOrderList({ pageNo: 1, pageSize: 10, orderType: EnjoyOrderType.Activity, comboStatus }, quiet)
  // Both lists are asked at once and joined; an order that still waits for its money can therefore
  // appear twice. If either question fails, the whole search fails.
  return (await Promise.all([ask([EnjoyOrderStatus.ToBePay]), ask([])])).flatMap(({ list }) => list)
}

const standing = standingBy([EnjoyOrderStatus.ToBePay], [EnjoyOrderStatus.Canceled, EnjoyOrderStatus.Refunded])
const orderUrl = (id: string) => pageUrl('/sub/enjoy/pages/order/g-activity/detail', { id })

/** In whatever sequence the viewers were chosen. */
const phonesOf = (viewers: ActivityOrderBody['orderItemDto']) => viewers.map(({ name = '', phone = '' }) => `${name} ${phone}`).sort().join('、')

/** Orders tickets of a show. */
export function useShowOrder(form: Pick<OrderForm<ShowChoice, ActivityOrderBody>, 'choice' | 'readAgain' | 'coupons'>) {
  /** Asked for while prices are read again. */
  let buyer: ReturnType<typeof getPurchaserInfo> | undefined

  // The type is written out because `next` below refers to `order` inside its own initializer,
  // where TypeScript can't infer it. That callback must run only after the form has been created.
  const order: ReturnType<typeof useOrderForm> = useOrderForm<ShowChoice, ActivityOrderBody>({
    ...form,
    readAgain() {
      // Started without waiting, so the prices aren't held up. Each reread replaces the earlier
      // promise, and `requestOf` awaits the latest or asks for itself if there is none.
      buyer = getPurchaserInfo()
      return form.readAgain()
    },
    obstacleTo,
    // Three tickets at 100 make 300. Without a ticket or a quantity there is no price at all,
    // rather than 0.
    price: ({ ticket, quantity }) => (ticket && quantity ? (ticket.currentPrice ?? 0) * quantity : undefined),
    async requestOf(choice, coupons) {
      const [purchaser, purchaserOpenId = ''] = await Promise.all([buyer ?? getPurchaserInfo(), getAlipayUserId()])
      return showOrderBody(choice, { ...purchaser, purchaserOpenId }, coupons)
    },
    waiting: '订单创建中',
    line: 'show',
    send: placeActivityOrder,
    // The start time holds the day and, for a session, the hour, so another session of the same
    // ticket gives another key.
    keyOf: ({ productTicketId, useStartTime, orderItemDto }) => [productTicketId, useStartTime, peopleKey(orderItemDto)],
    pointsOf: ({ purchaserName: 预订人, purchaserPhone: 手机号, orderItemDto }) => ({ 预订人, 手机号, 观演人手机号: phonesOf(orderItemDto) }),
    ...lostOrder({
      newest,
      idOf: ({ orderId }) => orderId,
      // A row that lacks its ticket id borrows the one from the request, so the gap alone can't
      // rule it out. Days are compared without their time; the hour is compared apart, and only
      // when the request names a session.
      mayBe: ({ orderProductAttribute: day = {}, productTicketId, ...row }, request) =>
        isSameIn({ productTicketId: productTicketId ?? request.productTicketId, ...row }, request, 'productId', 'productTicketId', 'quantity') &&
        formatYmd(day.validityStartTime) === formatYmd(request.useStartTime) &&
        (!request.periodStartTime || clockText(day.periodStartTime) === clockText(request.periodStartTime)),
      read: queryEnjoyOrderDetail,
      // Product, day and quantity may match an order for other viewers, so the people in the
      // details decide.
      isIt: ({ orderItemList }, { orderItemDto }) => isForPeople(orderItemList, orderItemDto),
      standing: ({ orderBasicInfo: { status } }) => standing(status),
    }),
    cancel: cancelEnjoyOrder,
    pageOf: orderUrl,
    next: useCashierNext((orderId, { productId, productTicketId }, earlier) => {
      // An earlier order keeps the sum it was placed with, since the bar shows the price of the
      // present choice.
      const sum = earlier ? earlier.sum : order.bar.value.amount
      return {
        orderId,
        // The sum was fixed above, so asking again later sends the same one even if the form has
        // changed.
        ask: () => queryEnjoyAsyncOrder({ orderId, subjectId: String(productId), goodsId: String(productTicketId), sum }),
        order: { url: orderUrl(orderId), until: Date.now() + payWindows.activity },
      }
    }),
  })
  return order
}
