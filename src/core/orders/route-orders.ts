import { openPage, pageUrl } from '@/platform/pages'
import { queryRouteAsynOrder } from '@/core/apis/road/orders'
import { BusinessType } from '@/core/enums/business-type'
import { paySuccessUrl } from '@/core/service/links/app-pages'
import type { OrderPayment } from './use-order-payment'

/** What can be done with a placed order of a route, on its own page and in the lists. */

export const routeOrderUrl = (orderId: string) => pageUrl('/sub/road/pages/order-detail/index', { orderId })

/** For `useOrderPayment`; a form adds the `orderUrl`. */
export function routeOrderPayment(orderId: string): OrderPayment {
  const callbackUrl = paySuccessUrl({ url: routeOrderUrl(orderId), businessType: BusinessType.Route, orderId })
  let asked = 0
  return {
    orderId,
    ask: async () => {
      // Why it can't be paid is told once, though it is asked again.
      const answer = await queryRouteAsynOrder({ orderId, callbackUrl }, { toast: !asked++ })
      return answer && { ...answer, ...answer.cashStageResultVO }
    },
    times: 61,
    pause: 500,
    loading: '请稍等...',
    timeoutText: '下单失败，请重试',
    failedText: '下单失败',
  }
}

export const openRouteProduct = (id: string) => openPage('/sub/road/pages/product-detail/index', { id })
