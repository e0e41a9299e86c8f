import { showModal, showToast } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import { useEarlierOrders } from '@/core/composables/use-earlier-orders'
import { useOrderPayment } from '@/core/composables/use-order-payment'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { payWindows } from '@/core/utils/pay-time'
import { markOrderListsStale } from '@/core/service/order-lists'
import { routeOrderPayment, routeOrderUrl } from '@/core/service/route-orders'
import { createTripPlacer, newestOrderIds } from './place-trip'
import { obstacleTo, tripOrderBody, type TripChoice } from './trip-order'

interface Form {
  choice: () => TripChoice | undefined
  /** Those picked for the choice as it is now. */
  coupons: () => Promise<OrderCoupon[]>
  /** Prices, days or coupons may be others now. */
  onRefused: () => void
}

/** From "提交订单" to the cashier. */
export function useTripOrder({ choice, coupons, onRefused }: Form) {
  const placer = createTripPlacer(useEarlierOrders(newestOrderIds))
  const pay = useOrderPayment()
  const { busy, submit } = useOrderSubmission({ onRefused })

  const onSubmit = () =>
    submit(async (leave) => {
      const couponInfos = await coupons()
      const chosen = choice()
      if (!chosen) return
      const obstacle = obstacleTo(chosen)
      if (obstacle) return 'toast' in obstacle ? showToast({ title: obstacle.toast, duration: 3000 }) : showModal({ ...obstacle, showCancel: false })

      const openId = await getAlipayUserId().catch(() => undefined)
      const orderId = await placer.place(tripOrderBody(chosen, couponInfos, openId))
      markOrderListsStale()
      const start = await pay({ ...routeOrderPayment(orderId), order: { url: routeOrderUrl(orderId), until: Date.now() + payWindows.route } })
      if (start === 'open') leave()
      else if (start === 'paid') openPage('/sub/road/pages/order/index', {}, { replace: true })
      else placer.doubt()
    })

  return { busy, onSubmit }
}
