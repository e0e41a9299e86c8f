import { ref } from 'vue'
import { showModal } from '@/platform/feedback'
import { onShow } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { OrderDroppedError, OrderUnknownError } from '@/core/service/order-placer'
import { showServerMessage } from '@/core/service/server-message'

const unknownOrder = '网络不给力，没有收到下单结果。请检查网络后再次提交：已生成的订单会直接去支付，不会重复下单。'

interface Handling {
  /** Shows why the service has turned the order down. */
  tell?: (message: string, refusal: ServerError) => unknown
  /** What the page shows may be out of date then. */
  onRefused?: () => void
  /** When nobody can say whether the service has taken it; the next tap doesn't send it twice. */
  unknownText?: string
}

/**
 * What happens between "提交订单" and the cashier, or a reason why not: one at a time, and `busy` from
 * the tap until the page leaves or the user has something to read.
 */
export function useOrderSubmission({ tell = showServerMessage, onRefused, unknownText = unknownOrder }: Handling = {}) {
  const busy = ref(false)
  /** The cashier covers the page; whoever comes back from it may go on. */
  let isAtCashier = false
  onShow(() => {
    if (isAtCashier) busy.value = false
    isAtCashier = false
  })

  /** `order` calls `leave` when it hands over to the cashier. */
  async function submit(order: (leave: () => void) => Promise<unknown>): Promise<void> {
    if (busy.value) return
    if (!isLoggedIn()) return goSignIn()
    busy.value = true
    try {
      await order(() => (isAtCashier = true))
    } catch (error) {
      isAtCashier = false
      if (error instanceof ServerError && error.message) tell(error.message, error)
      else tellFailure(error, unknownText)
      if (error instanceof ServerError) onRefused?.()
    } finally {
      busy.value = isAtCashier
    }
  }

  return { busy, submit }
}

function tellFailure(error: unknown, unknownText: string): void {
  if (error instanceof OrderDroppedError) return
  if (error instanceof OrderUnknownError) void showModal({ content: unknownText, showCancel: false })
  else tellMissingAnswer(error)
}
