import { computed, nextTick } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { ServerError } from '@/core/apis/answers'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOrderSubmission, type Submission } from '@/core/orders/use-order-submission'
import type { OrderCoupons } from './coupons'

/** What keeps an order from being placed: said in passing, or to be read. Empty where the form has said it itself. */
export type Obstacle = string | { title?: string; content: string; confirmText?: string }

export interface OrderForm<Choice, Request> extends Omit<Submission<Request>, 'onRefused' | 'onCanceled' | 'unknownText' | 'sum'> {
  /** All that the user has chosen; nothing as long as there is nothing to choose from. */
  choice: () => Choice | undefined
  /** The first thing that is missing or wrong. */
  obstacleTo: (choice: Choice) => Obstacle | undefined | Promise<Obstacle | undefined>
  /** Fen, before coupons; nothing while it isn't chosen what is bought. */
  price: (choice: Choice) => number | undefined
  /** Reads prices, days and limits anew; answers false where nothing is on sale any more, and rejects when they don't come. */
  readAgain: () => Promise<unknown>
  coupons?: OrderCoupons
  /** What is sent. */
  requestOf: (choice: Choice, coupons: OrderCoupon[]) => Promise<Request | undefined> | Request | undefined
  /** The last question before it is sent. */
  agree?: (request: Request) => Promise<boolean>
}

/**
 * The form of an order, of any business: from "提交订单" to the cashier, or to a reason why not. The form may
 * have been open for hours: what it shows is read again first, and another price takes another tap.
 */
export function useOrderForm<Choice, Request>(form: OrderForm<Choice, Request>) {
  const { choice, obstacleTo, price, readAgain, coupons, requestOf, agree, ...submission } = form

  /** Fen; nothing while it isn't chosen what is bought. */
  function total(): number | undefined {
    const chosen = choice()
    const before = chosen && price(chosen)
    return before === undefined ? undefined : Math.max(0, before - (coupons?.discount.value ?? 0))
  }

  const whenShown = useLateNavigation()
  const { busy, submit, resume } = useOrderSubmission<Request>({
    ...submission,
    sum: total,
    // Its coupons may be better than those that were left.
    onCanceled: () => coupons?.refresh(false),
    onRefused() {
      readAgain().catch(() => undefined)
      coupons?.refresh()
    },
  })

  /** Nothing while something is missing, which is said. */
  async function complete(): Promise<Choice | undefined> {
    const chosen = choice()
    const obstacle = chosen && (await obstacleTo(chosen))
    if (obstacle === undefined) return chosen
    if (typeof obstacle !== 'string') void showModal({ ...obstacle, showCancel: false })
    else if (obstacle) showToast({ title: obstacle, duration: 3000 })
    return undefined
  }

  async function tellNewSum(): Promise<undefined> {
    await showModal({ content: '价格刚刚有变动，请确认应付金额后再次提交。', showCancel: false })
  }

  /** What is still on sale at the price that was shown. */
  async function current(shown: Choice): Promise<Choice | undefined> {
    const before = price(shown)
    if ((await readAgain()) === false) throw new ServerError('暂时无法预订，请重新选择')
    await whenShown(nextTick)
    const chosen = await complete()
    if (!chosen || price(chosen) === before) return chosen
    return tellNewSum()
  }

  async function prepare(): Promise<Request | undefined> {
    const shown = await complete()
    if (!shown) return undefined
    const amount = total() ?? 0
    // What was ordered already may have been the last of it: it is found again, though nothing is on sale.
    if (await resume(async () => requestOf(shown, (await coupons?.settled()) ?? []))) return undefined
    const chosen = await current(shown)
    const request = chosen && (await requestOf(chosen, (await coupons?.settled()) ?? []))
    if (!request) return undefined
    // A coupon may have gone meanwhile.
    if ((total() ?? 0) > amount) return tellNewSum()
    return !agree || (await agree(request)) ? request : undefined
  }

  /** For `<pay-bar>`. */
  const bar = computed(() => ({ amount: total(), discount: coupons?.discount.value ?? 0, busy: busy.value }))
  return { busy, bar, submit: () => submit(prepare) }
}
