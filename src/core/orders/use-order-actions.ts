import { inject, provide, ref, shallowRef, type Component, type InjectionKey } from 'vue'
import { showLoading, showModal, showToast, type ModalOptions } from '@/platform/feedback'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { arrived } from './arrived'
import { markOrderListsStale } from './order-lists'
import { useOrderPayment, type OrderPayment } from './use-order-payment'

/** What can be done with an order: a button on its card and on its page. */
export interface OrderAction {
  text: string
  /** Shown unless false. */
  when?: boolean
  isMain?: boolean
  /** The buttons rest until it has settled. */
  run: (context: OrderActionContext) => unknown
}

/** Something that is done to an order. */
export interface OrderChange {
  /** Asked first. */
  ask?: ModalOptions
  waiting?: string
  send: () => Promise<unknown>
  /** Whether the order has changed so, for when no answer comes. */
  isDone: () => Promise<boolean>
  done: string
  /** There is no order any more. */
  ends?: boolean
}

/** What actions work with. It all belongs to the page or the list, so nothing ends when a card is scrolled away. */
export interface OrderActionContext {
  /** Whether it has been done. */
  change: (change: OrderChange) => Promise<boolean>
  pay: (payment: OrderPayment) => Promise<unknown>
  /** Opens a sheet over the page; its model is `show`. Answers how to close it. */
  open: (sheet: Component, props: object) => () => void
  /** For what follows an answer: not before the page is in front again. */
  whenShown: (move: () => unknown) => Promise<void>
  /** The order may be another one now. */
  again: () => unknown
}

/** The page that shows the orders, each by its key: it reads one again in place, or lets it go. */
export interface OrderOwner {
  again: (key: string) => unknown
  gone: (key: string) => unknown
}

export type OrderActions = ReturnType<typeof useOrderActions>

const actionsKey: InjectionKey<OrderActions> = Symbol('order actions')

/**
 * Runs the actions of the orders on a page. After each, also when its outcome is unknown, the order is read again in place.
 */
export function useOrderActions({ again, gone }: OrderOwner) {
  const payOrder = useOrderPayment()
  const whenShown = useLateNavigation()

  const sheet = shallowRef<{ id: number; view: Component; props: object }>()
  const isOpen = ref(false)
  function open(view: Component, props: object) {
    sheet.value = { id: (sheet.value?.id ?? 0) + 1, view, props }
    isOpen.value = true
    return () => void (isOpen.value = false)
  }

  const contextOf = (key: string): OrderActionContext => ({
    open,
    whenShown,
    again: () => again(key),
    async change({ ask, waiting = '处理中', send, isDone, done, ends }) {
      if (ask && !(await showModal({ confirmText: '确认', ...ask }))) return false
      try {
        await arrived(send(), isDone).finally(showLoading(waiting))
      } catch (error) {
        tellMissingAnswer(error)
        await again(key)
        return false
      }
      showToast({ title: done, duration: 2000 })
      await (ends ? gone(key) : again(key))
      return true
    },
    async pay(payment) {
      const start = await payOrder(payment).catch(tellMissingAnswer)
      if (start === 'open' || start === 'paid') markOrderListsStale()
      if (start === 'paid') showToast('订单已支付')
      // Until the cashier covers the page another tap could open a second one. The page reads its order again when it is shown.
      if (start === 'open') await whenShown(() => undefined)
      else await again(key)
    },
  })

  /** The order that the user has opened or acted on last. */
  const touched = ref<string>()

  const busy = ref(false)
  /** One at a time; the next order may follow at once. */
  async function run(action: OrderAction, key: string): Promise<void> {
    if (busy.value) return
    busy.value = true
    try {
      await action.run(contextOf(key))
    } catch (error) {
      tellMissingAnswer(error)
    } finally {
      busy.value = false
    }
  }

  const actions = { busy, run, again, touched, sheet, isOpen }
  provide(actionsKey, actions)
  return actions
}

/** Those of the list or page around; a card that stands alone has its own. */
export const useGivenOrderActions = (): OrderActions =>
  inject(actionsKey, () => useOrderActions({ again: () => undefined, gone: () => undefined }), true)
