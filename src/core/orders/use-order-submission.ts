import { ref } from 'vue'
import { showLoading, showModal } from '@/platform/feedback'
import { onShow, openAddress } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { showServerMessage, withdrawServerMessage } from '@/core/service/server-message'
import { arrived } from './arrived'
import { markOrderListsStale } from './order-lists'
import { createOrderPlacer, OrderDroppedError, OrderUnknownError, type OrderService } from './order-placer'
import { decideOnSent, type SentDecision } from './sent-before'
import type { SentOrder } from './sent-orders'

const unknownOrder = '网络不给力，没有收到下单结果。请检查网络后再次提交：已生成的订单会直接去支付，不会重复下单。'
export const unknownAppointment = '网络不给力，没有收到预约结果。请检查网络后再次提交：已成功的预约不会重复。'

/**
 * `open`: the cashier covers the page. `paid`: there was nothing to pay. `failed`: nobody can pay the order any
 * more, the next tap makes another.
 */
export type OrderEnd = 'open' | 'paid' | 'failed'

export interface Submission<Request> extends OrderService<Request> {
  /** What follows once the order is there: the cashier, or a word and the way back. `earlier` is the order if it was sent before. */
  next: (id: string, request: Request, earlier?: SentOrder) => Promise<OrderEnd | undefined | void>
  /** What the form comes to, in fen. */
  sum?: () => number | undefined
  /** Ends an order that waits for its money; what it held is free again then. */
  cancel?: (id: string) => Promise<unknown>
  onCanceled?: () => void
  /** The address of an order's page. */
  pageOf?: (id: string, request: Request) => string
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

/** A busy service takes its time; the user knows by then that it hasn't forgotten him. */
const longWait = 8000

/**
 * From the tap that asks for something that must exist once (an order, a refund, an appointment) to what
 * follows, or to a reason why not: one at a time, and `busy` until the page leaves or the user has something to read.
 */
export function useOrderSubmission<Request>(submission: Submission<Request>) {
  const { next, sum, cancel, onCanceled, pageOf, waiting = '正在提交...', draft, tell = showServerMessage, onRefused, unknownText = unknownOrder, ...service } = submission
  const placer = createOrderPlacer<Request>(service)
  const whenShown = useLateNavigation()
  const busy = ref(false)
  /** The form stays busy while the cashier is open; back from there, the user may go on. */
  let isAtCashier = false
  onShow(() => {
    if (isAtCashier) busy.value = false
    isAtCashier = false
  })

  /** It is being sent: only a refusal then says that what the form shows is out of date. */
  let isOnItsWay = false
  async function goOn(id: string, request: Request, earlier?: SentOrder): Promise<void> {
    isOnItsWay = false
    draft?.forget()
    markOrderListsStale()
    const end = await next(id, request, earlier)
    if (end === 'failed') await placer.forget(request)
    isAtCashier = end === 'open'
  }

  async function cancelEarlier(id: string): Promise<void> {
    const isDone = async () => (await service.standingOf?.(id)) === 'over'
    try {
      await arrived(cancel!(id), isDone).finally(showLoading('正在取消原订单...'))
    } catch (error) {
      // The reason of a refusal was shown on its way.
      throw error instanceof ServerError ? new OrderDroppedError() : error
    }
    markOrderListsStale()
    onCanceled?.()
  }

  /**
   * Whether the same was sent before and is dealt with so; else it may be sent. A form whose goods may have sold out
   * to that very order asks before it reads them again.
   */
  async function resume(wish: () => Promise<Request | undefined> | Request | undefined): Promise<boolean> {
    void placer.look()
    const request = (await placer.hasSent()) ? await wish() : undefined
    const earlier = request && (await placer.sent(request))
    if (!earlier) return false
    const form = { sum: sum?.(), points: service.pointsOf?.(request) }
    let decision: SentDecision
    await whenShown(async () => void (decision = await decideOnSent(earlier, form)))
    const id = earlier.id ?? ''
    if (decision === 'instead') await cancelEarlier(id)
    if (decision === 'instead' || decision === 'anew') {
      await placer.forget(request)
      return false
    }
    if (decision === 'again') await whenShown(() => goOn(id, request, earlier))
    else if (decision === 'look' && pageOf) openAddress(pageOf(id, request), { replace: true })
    return true
  }

  async function place(request: Request): Promise<void> {
    isOnItsWay = true
    let endLoading = showLoading(waiting, false)
    const late = setTimeout(() => (endLoading = showLoading('提交人数较多，还在处理，请稍候...', false)), longWait)
    const id = await placer.place(request, sum?.()).finally(() => {
      clearTimeout(late)
      endLoading()
    })
    await goOn(id, request)
  }

  /** `prepare` answers nothing when something is missing yet, or what was sent before is enough. */
  async function submit(prepare: () => Promise<Request | undefined | void>): Promise<void> {
    if (busy.value) return
    if (!isLoggedIn()) return goSignIn()
    busy.value = true
    isOnItsWay = false
    placer.begin()
    try {
      const request = await prepare()
      if (!request || (await resume(() => request))) return
      await placer.look()
      // If the user has left meanwhile, he doesn't want an order that wasn't sent yet.
      await whenShown(() => place(request))
    } catch (error) {
      // When his session has ended the sign-in page has opened, and nothing shall stand before it.
      const say = isLoggedIn() ? tell : showServerMessage
      if (error instanceof ServerError && error.message) {
        // It may have been said on its way.
        withdrawServerMessage(error.message)
        say(error.message, error)
      } else tellFailure(error, unknownText)
      if (error instanceof ServerError && isOnItsWay && isLoggedIn()) onRefused?.()
    } finally {
      busy.value = isAtCashier
    }
  }

  return { busy, submit, resume }
}

function tellFailure(error: unknown, unknownText: string): void {
  if (error instanceof OrderDroppedError) return
  if (error instanceof OrderUnknownError) void showModal({ content: unknownText, showCancel: false })
  else tellMissingAnswer(error)
}
