/*
 * Takes a ride form from the tap on pay to a placed order and its payment, with the form supplying
 * its own create call, faults and body. A tap passes the submission guard, then the checks, then
 * the placer, then the cashier, and the page is left only when the payment comes back as 'open'.
 * The placer deals in order numbers alone, so sending and finding share a map that keeps the id
 * for the cashier.
 */
import { computed, ref } from 'vue'
import { showLoading, showToast } from '@/platform/feedback'
import type { Faults } from '@/components/forms/record-form/faults'
import {
  queryTravelOrder,
  queryTravelOrderList,
  travelCashDeskPreOrder,
  travelOrderUrl,
  type createCharterOrder,
} from '@/core/apis/travel/orders'
import { useEarlierOrders } from '@/core/composables/use-earlier-orders'
import { useOrderPayment } from '@/core/composables/use-order-payment'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { TravelOrderType } from '@/core/enums/travel-order'
import { markOrderListsStale } from '@/core/service/order-lists'
import { createOrderPlacer } from '@/core/service/order-placer'
import { payWindows } from '@/core/utils/pay-time'
import { rideOf, rideOfOrder, type RideBody } from './ride'

/** The tab "待付款". */
const unpaidOrders = async () => (await queryTravelOrderList({ pageNo: 1, pageSize: 10, orderStatus: 1 })).records

interface RideForm<Own> {
  create: (body: Own) => ReturnType<typeof createCharterOrder>
  /** What is missing yet, in the order of the form. */
  findFaults: () => Faults<string>
  /** Of a form without faults. */
  body: () => Own | undefined
  /**
   * Called as soon as the order is placed, before the payment starts, so it has run even if the
   * payment then fails.
   */
  onOrdered?: () => void
  /** Cars or prices may be others now. */
  onRefused?: () => void
}

/** From "支付" to the cashier: one order for one wish, also over a broken line. */
export function useTravelBooking<Own extends RideBody>({ create, findFaults, body: bodyOf, onOrdered, onRefused }: RideForm<Own>) {
  const isAgreed = ref(false)
  const isChecked = ref(false)
  const { busy, submit } = useOrderSubmission({ onRefused })
  const pay = useOrderPayment()
  const earlier = useEarlierOrders(async () => (await unpaidOrders()).map(({ orderNo }) => orderNo))

  /** The cashier wants both numbers of an order. */
  const ids = new Map<string, string>()
  const placer = createOrderPlacer<Own>({
    async send(body) {
      const { data, ...answer } = await create(body)
      // Must happen before the answer is narrowed to the number, which is all that order() has for
      // looking up the id.
      if (data) ids.set(data.orderNo, data.orderId)
      return { ...answer, data: data?.orderNo }
    },
    keyOf: rideOf,
    // Looks for an order that already stands for this wish: unpaid, neither known from earlier nor
    // settled, and with the same ride key as the body. The detail of an order is queried last, so
    // numbers ruled out by the first two tests cost no request.
    async find(body, settled) {
      const known = await earlier()
      for (const { orderNo = '', id = '' } of await unpaidOrders()) {
        if (known.includes(orderNo) || settled.has(orderNo) || rideOfOrder(await queryTravelOrder(orderNo)) !== rideOf(body)) continue
        ids.set(orderNo, id)
        return orderNo
      }
      return undefined
    },
    // Takes both a code and a message; an answer with only one of them doesn't count as a refusal.
    isRefusal: ({ code, msg }) => Boolean(code && msg),
  })

  async function order(body: Own, leave: () => void) {
    // showLoading runs at once and hands back the function that ends it, so the mask goes away
    // whether placing succeeds or throws.
    const orderNo = await placer.place(body).finally(showLoading('订单创建中'))
    markOrderListsStale()
    onOrdered?.()
    const orderId = ids.get(orderNo) ?? ''
    const url = travelOrderUrl({ orderNo, orderType: 'orderType' in body ? body.orderType : TravelOrderType.Charter })
    const ask = async () => ({ ...(await travelCashDeskPreOrder({ orderId, orderNo, amount: body.totalAmount, url })), flag: AsyncOrderFlag.success })
    // Stays undefined when pay throws, so the check in finally treats a thrown error like a
    // payment that didn't open.
    let start
    try {
      start = await pay({ orderId, ask, times: 1, order: { url, until: Date.now() + payWindows.travel }, loading: '订单创建中', timeoutText: '下单出错了' })
    } finally {
      // The next tap looks whether the order still waits.
      if (start !== 'open') placer.doubt()
    }
    if (start === 'open') leave()
  }

  // Returns before isChecked is set while the agreement is missing, so the fields show no faults
  // until the user has agreed. After that the first fault in form order is the one told.
  function missing(): string | undefined {
    if (!isAgreed.value) return '请先阅读并同意相关信息！'
    isChecked.value = true
    return Object.values(findFaults())[0]
  }

  const book = () =>
    submit(async (leave) => {
      const fault = missing()
      if (fault) return showToast({ title: fault, duration: 2000 })
      const body = bodyOf()
      if (body) await order(body, leave)
    })

  /** Faults stand at their fields once somebody has tried to pay. */
  return { busy, book, isAgreed, faults: computed(() => (isChecked.value ? findFaults() : {})) }
}
