/*
 * Decides which buttons an order of a route shows and what a tap on each does. Whether a button
 * shows is reckoned once, from the order handed in, so a changed status needs a new list.
 * Cancelling and paying are handed to the helpers in the caller's context, while the other buttons
 * lead to pages. Only the refund may have to ask the service first, because its form depends on
 * the version of the order.
 */
import { openPage } from '@/platform/pages'
import { cancelRouteOrder, getRouteOrderDetail } from '@/core/apis/road/orders'
import { OrderVersionFlag, RouteOrderStatus as Status } from '@/core/enums/route-order'
import { routeOrderPayment } from '@/core/orders/route-orders'
import type { OrderAction, OrderActionContext } from '@/core/orders/use-order-actions'

/** An order of a route, as its card and its page know it. */
export interface RouteOrder {
  orderId: string
  /** A `RouteOrderStatus`. */
  status?: number
  productId?: string
  /**
   * Comes as a flag or a number; 0 and a missing value both hide the refund button.
   */
  refundable?: boolean | number
  /** An `OrderVersionFlag`; lists don't tell it. */
  oldFlag?: number
}

/**
 * Typed to hold undefined too, so that an order without a status can be looked up; it counts as
 * not unpaid.
 */
const unpaid: (number | undefined)[] = [Status.waitPay, Status.payFail]

export const isUnpaid = ({ status }: { status?: number }) => unpaid.includes(status)

/** Orders of the first version go back as a whole, the others by traveller. */
async function openRefund({ orderId, oldFlag }: RouteOrder, { whenShown }: OrderActionContext) {
  // Only a missing flag costs a request: `??` lets a flag of 0 stand as an answer.
  const version = oldFlag ?? (await getRouteOrderDetail(orderId, { toast: true })).oldFlag
  // Just the old flag leads to the old form; any other value, even a flag still missing after the
  // request, leads to the new one.
  const form = version === OrderVersionFlag.old ? '/sub/road/pages/refund-apply/index' : '/sub/road/pages/refund-apply-new/index'
  // The request above may have taken a while, so `whenShown` settles when the page opens.
  await whenShown(() => openPage(form, { orderId }))
}

/** The buttons, from left to right. */
export function routeOrderActions(order: RouteOrder): OrderAction[] {
  const { orderId, status, productId } = order
  const isUnreviewed = status === Status.waitEvaluate
  return [
    {
      text: '取消',
      when: isUnpaid(order),
      run: ({ change }) =>
        change({
          ask: { title: '您确定要取消当前选中订单吗?' },
          waiting: '正在取消...',
          send: () => cancelRouteOrder(orderId),
          // Reads the order anew, as `status` above is still the one from before the cancelling.
          isDone: async () => (await getRouteOrderDetail(orderId)).status === Status.cancel,
          done: '操作成功',
        }),
    },
    { text: '去支付', when: isUnpaid(order), isMain: true, run: ({ pay }) => pay(routeOrderPayment(orderId)) },
    { text: '申请退款', when: status === Status.waitUse && Boolean(order.refundable), run: (context) => openRefund(order, context) },
    { text: '评价', when: isUnreviewed, run: () => openPage('/sub/road/pages/order-evaluation/index', { orderId }) },
    { text: '再次预订', when: isUnreviewed, isMain: true, run: () => openPage('/sub/road/pages/product-detail/index', { id: productId }) },
  ]
}
