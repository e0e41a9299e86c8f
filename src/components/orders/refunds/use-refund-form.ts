import { computed, reactive, shallowRef } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { navigateBack, quietly, useOpenerChannel, usePagePause } from '@/platform/pages'
import { ServerError } from '@/core/apis/answers'
import type { UploadedMedia } from '@/core/apis/uploads'
import { useDraft } from '@/core/composables/use-draft'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOwnRecord, type OwnRecord } from '@/core/composables/use-own-record'
import { forgetSentOrder } from '@/core/orders/sent-orders'
import { useOrderSubmission } from '@/core/orders/use-order-submission'
import { setKey } from '@/core/utils/set-key'
import { forgetCodes } from '../order-page/kept-codes'
import type { RefundCase, RefundDesk, RefundWish } from './refund-desk'

/** Asks for the money of an order back, once: what the user has filled in, what it comes to, and the way to the service. */
export function useRefundForm(desk: RefundDesk) {
  const form = reactive({
    items: [] as string[],
    reason: undefined as string | number | undefined,
    words: '',
    vouchers: [] as UploadedMedia[],
    /** Something that was chosen can't go back any more: it may have been given back, though no answer came. */
    hasGone: false,
  })
  const draft = useDraft(form)

  const source: OwnRecord<RefundCase> = useOwnRecord(async (query) => {
    const order = await desk.open(query)
    if (!order) return undefined
    // Another window may have chosen others since: what stands in this one counts.
    if (!source.data.value) await draft.restore(`refund-${order.orderId}`, order.people ? 'part' : 'whole')
    const open = order.people?.list.map(({ id }) => id) ?? []
    form.hasGone ||= form.items.some((item) => !open.includes(item))
    form.items = form.items.filter((item) => open.includes(item))
    return order
  })
  const order = source.data
  const money = computed(() => order.value?.reckon(form.items))

  /** What is missing yet. */
  function obstacle({ people, reasons }: RefundCase): string | undefined {
    const isTyped = !reasons.groups.length || (reasons.typed !== undefined && form.reason === reasons.typed)
    if (people && !form.items.length) return people.missing
    if (reasons.groups.length && form.reason === undefined) return reasons.missing
    return isTyped && !form.words.trim() ? (reasons.missingWords ?? reasons.missing) : undefined
  }

  /** Why the service has refused, where its message alone doesn't say it. */
  const refusal = shallowRef<{ message: string } & NonNullable<ReturnType<NonNullable<RefundCase['explain']>>>>()
  function tell(message: string, error: ServerError) {
    const explained = order.value?.explain?.(error)
    if (explained) refusal.value = { message, ...explained }
    else void showModal({ content: message, showCancel: false })
  }

  const opener = useOpenerChannel()
  const pause = usePagePause()
  const whenShown = useLateNavigation()
  const { busy, submit } = useOrderSubmission<RefundWish>({
    send: (wish) => order.value!.send(wish),
    keyOf: ({ orderId, items }) => [orderId, setKey(items)],
    find: (wish) => order.value!.find(wish),
    isRefusal: (answer) => order.value?.isRefusal?.(answer) ?? answer.errorCode !== undefined,
    draft,
    async next(refundId, { orderId, items }) {
      const { done, people } = order.value!
      // Who goes all the same still needs his code.
      if (items.length === (people?.list.length ?? 0)) {
        forgetCodes(orderId)
        void forgetSentOrder(orderId)
      }
      opener.emit('refresh')
      if (!done.isRead) showToast({ title: done.text, duration: 3000 })
      await (done.isRead ? showModal({ content: done.text, showCancel: false }) : pause(2000))
      await whenShown(() => (done.next ? done.next({ orderId, refundId }) : quietly(navigateBack())))
    },
    tell,
    // What can go back, and for how much, may be something else by now.
    onRefused: () => void source.reload(),
    unknownText: '网络不给力，没有收到申请结果。请检查网络后再次提交：已收到的申请不会重复。',
  })

  const apply = () =>
    submit(async () => {
      if (!order.value) return undefined
      const { orderId, people } = order.value
      const pictures = form.vouchers.map(({ url }) => url)
      return { orderId, items: people ? [...form.items] : [], reason: form.reason, words: form.words.trim(), pictures }
    })

  /** Whether everything is there to be confirmed; says what isn't. */
  function isReady(): boolean {
    if (busy.value || !order.value) return false
    const missing = obstacle(order.value)
    if (missing) showToast({ title: missing, duration: 3000 })
    return !missing
  }

  return { source, form, money, busy, refusal, isReady, apply }
}
