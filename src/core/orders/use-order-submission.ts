import { ref } from 'vue'
import { showActionSheet, showLoading, showModal } from '@/platform/feedback'
import { onShow } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { showServerMessage } from '@/core/service/server-message'
import { formatSum } from '@/core/utils/format'
import { markOrderListsStale } from './order-lists'
import { createOrderPlacer, OrderDroppedError, OrderUnknownError, type OrderService, type UnpaidOrder } from './order-placer'

const unknownOrder = '网络不给力，没有收到下单结果。请检查网络后再次提交：已生成的订单会直接去支付，不会重复下单。'
const unknownEarlier = {
  content: '网络不给力，暂时查不到您是否有相同的订单待付款。如果刚刚下过单，请稍后再试，以免重复下单。',
  cancelText: '稍后再试',
  confirmText: '继续下单',
}
export const unknownAppointment = '网络不给力，没有收到预约结果。请检查网络后再次提交：已成功的预约不会重复。'

/**
 * `open`: the cashier covers the page. `paid`: there was nothing to pay. `failed`: nobody can pay the order any
 * more, the next tap makes another.
 */
export type OrderEnd = 'open' | 'paid' | 'failed'

export interface Submission<Request> extends OrderService<Request> {
  /** What follows once it is there, just now or for longer: the cashier, or a word and the way back. */
  next: (id: string, request: Request, isNew: boolean) => Promise<OrderEnd | undefined | void>
  /** Said while it is sent. */
  waiting?: string
  /** What was typed is done with then. */
  draft?: { forget: () => void }
  /** Shows why the service has turned it down. */
  tell?: (message: string, refusal: ServerError) => unknown
  /** What the page shows may be out of date then. */
  onRefused?: () => void
  /** When nobody can say whether the service has taken it; the next tap doesn't send it twice. */
  unknownText?: string
}

/**
 * From the tap that asks for something that must exist once (an order, a refund, an appointment) to what
 * follows, or to a reason why not: one at a time, and `busy` until the page leaves or the user has something to read.
 */
export function useOrderSubmission<Request>(submission: Submission<Request>) {
  const { next, waiting = '正在提交...', draft, tell = showServerMessage, onRefused, unknownText = unknownOrder, ...road } = submission
  const placer = createOrderPlacer<Request>(road)
  const whenShown = useLateNavigation()
  const busy = ref(false)
  /** Whoever comes back from the cashier may go on. */
  let isAtCashier = false
  onShow(() => {
    if (isAtCashier) busy.value = false
    isAtCashier = false
  })

  /** Who left a cashier finds the order again that waits there, in place of a second one. Whoever closes the question wants neither. */
  async function isDecided(request: Request, unpaid: UnpaidOrder | 'unknown'): Promise<boolean> {
    if (unpaid === 'unknown') return showModal(unknownEarlier)
    const { id, sum, kind = '相同的' } = unpaid
    const title = `您有一笔${kind}订单待付款（${formatSum(sum)}），直接去支付即可，无需重复下单。`
    const answer = await showActionSheet({ title, items: ['去支付', '重新下单'] })
    if (answer === 0) placer.take(request, id)
    return answer >= 0
  }

  async function place(request: Request, unpaid?: UnpaidOrder | 'unknown'): Promise<void> {
    if (unpaid && !(await isDecided(request, unpaid))) return
    const isNew = !placer.mayHavePlaced(request)
    const id = await placer.place(request).finally(showLoading(waiting, false))
    draft?.forget()
    markOrderListsStale()
    const end = await next(id, request, isNew).catch((error: unknown) => {
      // The service says no more of it: the next tap looks whether it still waits.
      if (error instanceof ServerError) placer.doubt(request)
      throw error
    })
    if (end === 'failed') placer.settle(request)
    isAtCashier = end === 'open'
  }

  /** `prepare` answers nothing when something is missing yet. */
  async function submit(prepare: () => Promise<Request | undefined | void>): Promise<void> {
    if (busy.value) return
    if (!isLoggedIn()) return goSignIn()
    busy.value = true
    placer.lookAnew()
    let request: Request | undefined | void
    try {
      request = await prepare()
      const unpaid = request ? await placer.leftUnpaid(request) : undefined
      // Who has left meanwhile wants nothing that wasn't sent yet.
      await whenShown(() => request && place(request, unpaid))
    } catch (error) {
      if (error instanceof ServerError && error.message) tell(error.message, error)
      else tellFailure(error, unknownText)
      if (error instanceof ServerError && !(request && placer.mayHavePlaced(request))) onRefused?.()
    } finally {
      busy.value = isAtCashier
    }
  }

  return { busy, submit, placed: placer.placed }
}

function tellFailure(error: unknown, unknownText: string): void {
  if (error instanceof OrderDroppedError) return
  if (error instanceof OrderUnknownError) void showModal({ content: unknownText, showCancel: false })
  else tellMissingAnswer(error)
}
