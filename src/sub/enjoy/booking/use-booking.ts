import { showLoading } from '@/platform/feedback'
import { openPage, type PageAddress } from '@/platform/pages'
import type { Answer } from '@/core/apis/answers'
import { useOrderPayment, type CashierProgress } from '@/core/composables/use-order-payment'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { markOrderListsStale } from '@/core/service/order-lists'
import { createOrderPlacer } from '@/core/service/order-placer'

interface Road<Body> {
  send: (body: Body) => Promise<Answer<string>>
  /** As `createOrderPlacer` takes it. */
  keyOf: (body: Body) => unknown
  /** The order that a lost answer has led to. */
  find: (body: Body, settled: ReadonlySet<string>) => Promise<string | undefined>
  orderUrl: (orderId: string) => PageAddress
  /** Milliseconds that an order waits to be paid. */
  payWindow: number
  askCashier: (orderId: string, body: Body) => Promise<CashierProgress | undefined>
  tell?: (message: string) => unknown
  onRefused?: () => void
}

/** From "提交订单" of a show or a film to the cashier, or to a reason why not. */
export function useBooking<Body>({ send, keyOf, find, orderUrl, payWindow, askCashier, ...handling }: Road<Body>) {
  const { busy, submit } = useOrderSubmission(handling)
  const placer = createOrderPlacer<Body>({ send, keyOf, find })
  const pay = useOrderPayment()

  /** `prepare` answers nothing when something is missing yet. */
  const book = (prepare: () => Promise<Body | undefined>) =>
    submit(async (leave) => {
      const body = await prepare()
      if (!body) return
      const orderId = await placer.place(body).finally(showLoading('订单创建中', false))
      markOrderListsStale()
      async function ask() {
        const progress = await askCashier(orderId, body!)
        // It will never be paid: the next tap orders anew.
        if (progress?.flag === AsyncOrderFlag.fail) placer.settle()
        return progress
      }
      const start = await pay({ orderId, order: { url: orderUrl(orderId), until: Date.now() + payWindow }, ask, loading: '订单创建中', timeoutText: '下单超时', failedText: '下单失败' })
      if (start === 'open') leave()
      else if (start === 'paid') openPage(orderUrl(orderId), {}, { replace: true })
    })

  return { busy, book }
}
