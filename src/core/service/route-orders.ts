import { showLoading, showModal, showToast } from '@/platform/feedback'
import { openPage, type PageName, pageUrl, type QueryValue } from '@/platform/pages'
import { cancelRouteOrder, getRouteOrderDetail, queryRouteAsynOrder } from '@/core/apis/route/orders'
import type { OrderPayment } from '@/core/composables/use-order-payment'
import { BusinessType } from '@/core/enums/business-type'
import { OrderVersionFlag } from '@/core/enums/route-order'
import { paySuccessUrl } from './links/app-pages'

/** What can be done with a placed order of a route, on its own page and in the lists. */

export const routeOrderUrl = (orderId: string) => pageUrl('/sub/road/pages/order-detail/index', { orderId })

/** For `useOrderPayment`; a form adds the `orderUrl`. */
export function routeOrderPayment(orderId: string): OrderPayment {
  const callbackUrl = paySuccessUrl({ url: routeOrderUrl(orderId), businessType: BusinessType.Route, orderId })
  return {
    orderId,
    ask: async () => {
      const answer = await queryRouteAsynOrder({ orderId, callbackUrl })
      return answer && { ...answer, ...answer.cashStageResultVO }
    },
    times: 61,
    pause: 500,
    loading: '请稍等...',
    timeoutText: '下单失败，请重试',
    failedText: '下单失败',
  }
}

export const confirmsCancel = () => showModal({ title: '您确定要取消当前选中订单吗?', confirmText: '确认' })
export const confirmsRefund = () => showModal({ title: '是否确认退款?', confirmText: '确认' })

/** True once the order is canceled. */
export async function cancelRouteOrderAsync(orderId: string): Promise<boolean> {
  const endLoading = showLoading('正在取消...')
  const isCanceled = await cancelRouteOrder(orderId).finally(endLoading)
  if (isCanceled) showToast({ title: '操作成功', duration: 3000 })
  return isCanceled
}

/** `changed` runs when the opened page has changed the order. */
const open = (page: PageName<'/sub/road/pages/', '/index'>, query: Record<string, QueryValue>, changed = () => {}) =>
  openPage(`/sub/road/pages/${page}/index`, query, { events: { refresh: changed } })

export const openRouteOrderDetail = (orderId: string, changed?: () => void) => open('order-detail', { orderId }, changed)
export const openRouteRefundRecords = (orderId: string) => open('refund-record', { orderId })
export const openRouteEvaluate = (orderId: string, changed?: () => void) => open('order-evaluation', { orderId }, changed)
export const openRouteProduct = (id: string) => open('product-detail', { id })

/** Orders of the first version go back as a whole, the others by traveller. Lists don't tell which it is: then the order is asked. */
export async function openRouteRefundApply({ orderId, oldFlag }: { orderId: string; oldFlag?: number }, changed?: () => void) {
  const version = oldFlag ?? (await getRouteOrderDetail(orderId)).oldFlag
  open(version === OrderVersionFlag.old ? 'refund-apply' : 'refund-apply-new', { orderId }, changed)
}
