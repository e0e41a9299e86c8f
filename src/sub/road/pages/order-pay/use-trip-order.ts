import { showModal, showToast } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import { requireUnchangedPrice } from '@/components/orders/order-form/unchanged-price'
import { useEarlierOrders } from '@/core/composables/use-earlier-orders'
import { useOrderPayment } from '@/core/composables/use-order-payment'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { getAlipayUserId } from '@/core/service/auth/auth'
import { payWindows } from '@/core/utils/pay-time'
import { markOrderListsStale } from '@/core/service/order-lists'
import { routeOrderPayment, routeOrderUrl } from '@/core/service/route-orders'
import { createTripPlacer, newestOrderIds } from './place-trip'
import { obstacleTo, tripCosts, tripOrderBody, type TripChoice } from './trip-order'

interface Form {
  choice: () => TripChoice | undefined
  /** Those picked for the choice as it is now. */
  coupons: () => Promise<OrderCoupon[]>
  /** Reads prices, days and rules anew; rejects when they don't come. */
  readAgain: () => Promise<unknown>
  /** What the page shows may be out of date. */
  onRefused: () => void
}

/** From "提交订单" to the cashier. */
export function useTripOrder({ choice, coupons, readAgain, onRefused }: Form) {
  const placer = createTripPlacer(useEarlierOrders(newestOrderIds))
  const pay = useOrderPayment()
  const { busy, submit } = useOrderSubmission({ onRefused })

  /** Nothing while something is missing, which is said. */
  function complete(): TripChoice | undefined {
    const chosen = choice()
    const obstacle = chosen && obstacleTo(chosen)
    if (!obstacle) return chosen
    if ('toast' in obstacle) showToast({ title: obstacle.toast, duration: 3000 })
    else void showModal({ ...obstacle, showCancel: false })
    return undefined
  }

  const onSubmit = () =>
    submit(async (leave) => {
      const shown = complete()
      if (!shown) return
      await readAgain()
      const chosen = complete()
      if (!chosen) return
      await requireUnchangedPrice(tripCosts(shown).total, tripCosts(chosen).total)
      const couponInfos = await coupons()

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
