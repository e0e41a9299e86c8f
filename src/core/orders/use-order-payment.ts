import { redirectTo } from '@/platform/pages'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { usePolling } from '@/core/composables/use-polling'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { showServerMessage } from '@/core/service/server-message'
import { payNewOrder, payPlacedOrder } from './cashier'
import type { SentOrder } from './sent-orders'
import type { WaitingOrder } from './waiting-order'
import { useOrderReminder } from './use-order-reminder'
import type { OrderEnd } from './use-order-submission'

/** How far the cashier of an order is that is prepared in the background. */
export interface CashierProgress {
  /** An `AsyncOrderFlag`; any other value: not ready, ask again. */
  flag?: number
  message?: string
  /** Says why not, where the message alone doesn't. */
  explain?: () => unknown
  cashStageUrl?: string
  /** Where it was looked up on the way. */
  orderId?: string
  /** Nothing is left to pay. */
  noPayment?: boolean
}

export interface OrderPayment {
  orderId: string
  /** Asked until it has a cashier or a reason why not. */
  ask: () => Promise<CashierProgress | undefined>
  times?: number
  /** Milliseconds. */
  pause?: number
  loading?: string
  /** Given by a form that has just placed the order, and is left now. */
  order?: WaitingOrder
  timeoutText?: string
  failedText?: string
}

const isSettled = ({ flag, cashStageUrl, noPayment }: CashierProgress) =>
  flag === AsyncOrderFlag.fail || (flag === AsyncOrderFlag.success && Boolean(cashStageUrl || noPayment))

/** Takes an order that waits for its money to the cashier. Where that doesn't open the user has been told why. */
export function useOrderPayment() {
  const poll = usePolling()
  const whenShown = useLateNavigation()
  const reminder = useOrderReminder()

  return async function pay(payment: OrderPayment): Promise<OrderEnd | undefined> {
    const { ask, times, pause, order, loading = '处理中', timeoutText = '查询超时了', failedText = '支付失败了' } = payment
    if (order) reminder.hold(order)
    const settled = async () => {
      const progress = await ask()
      return progress && isSettled(progress) ? progress : undefined
    }
    const progress = await poll(settled, { loading, times, pause })
    reminder.release()
    const isReady = progress?.flag === AsyncOrderFlag.success
    if (isReady && progress.noPayment) return 'paid'
    let isOpen = false
    await whenShown(async () => {
      const cashier = isReady && progress.cashStageUrl
      const orderId = progress?.orderId ?? payment.orderId
      if (cashier) isOpen = await (order ? payNewOrder(cashier, orderId, order) : payPlacedOrder(cashier, orderId))
      else if (progress?.explain) await progress.explain()
      else showServerMessage(progress ? progress.message || failedText : timeoutText)
    })
    if (isOpen) return 'open'
    return progress?.flag === AsyncOrderFlag.fail ? 'failed' : undefined
  }
}

interface NewOrderPayment extends OrderPayment {
  /** Where the user goes when there is nothing to pay; else to the order's page. */
  paidUrl?: string
}

/** The `next` of `useOrderSubmission` for orders that are paid at once. */
export function useCashierNext<Request>(paymentOf: (orderId: string, request: Request, earlier?: SentOrder) => NewOrderPayment) {
  const pay = useOrderPayment()
  const whenShown = useLateNavigation()

  return async (orderId: string, request: Request, earlier?: SentOrder): Promise<OrderEnd | undefined> => {
    const payment = paymentOf(orderId, request, earlier)
    // How long an order waits that isn't new only its page knows.
    const order = payment.order && { ...payment.order, until: earlier ? undefined : payment.order.until }
    const end = await pay({ loading: '订单创建中', timeoutText: '下单超时', failedText: '下单失败', ...payment, order })
    const paidUrl = payment.paidUrl ?? payment.order?.url
    if (end === 'paid' && paidUrl) await whenShown(() => redirectTo(paidUrl))
    return end
  }
}
