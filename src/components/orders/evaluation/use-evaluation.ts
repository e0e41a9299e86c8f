import { reactive } from 'vue'
import { showToast } from '@/platform/feedback'
import { navigateBack, pageUrl, usePage, usePagePause, type PageQuery } from '@/platform/pages'
import type { UploadedMedia } from '@/core/apis/uploads'
import { useDraft } from '@/core/composables/use-draft'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useOwnRecord } from '@/core/composables/use-own-record'
import { arrived } from '@/core/orders/arrived'
import { markOrderListsStale } from '@/core/orders/order-lists'

/** What a buyer says of his order. */
export interface EvaluationInput<Scores> {
  /** 0 as long as nothing is said. */
  scores: Scores
  content: string
  media: UploadedMedia[]
}

interface Business<Order, Scores> {
  load: (query: PageQuery) => Promise<Order | undefined>
  scores: Scores
  /** Why it can't be sent yet. */
  fault: (scores: Scores) => string | undefined
  send: (order: Order, input: EvaluationInput<Scores>) => Promise<unknown>
  /** Whether the order, read again, has been evaluated; `before` is how it was. */
  isDone: (now: Order, before: Order) => boolean
  /** Where there may be one already: what stands in it, and nothing new is written over one that counts. */
  earlier?: (order: Order) => { input: EvaluationInput<Scores>; isOpen: boolean; version: string }
  /** Said once it has arrived, for so many ms before the page closes. */
  thanks: string
  pause?: number
}

export type Evaluation<Order, Scores> = ReturnType<typeof useEvaluation<Order, Scores>>

/** An evaluation that is being written: it survives a killed app, is sent once, and counts as sent when the order says so though no answer came. */
export function useEvaluation<Order, Scores>({ load, scores, fault, send, isDone, earlier, thanks, pause = 0 }: Business<Order, Scores>) {
  const input = reactive({ scores, content: '', media: [] }) as EvaluationInput<Scores>
  const draft = useDraft(input)
  const { path, query } = usePage()

  const order = useOwnRecord(async () => {
    const record = await load(query)
    const before = record && earlier?.(record)
    Object.assign(input, before?.input)
    if (record && before?.isOpen !== false) await draft.restore(pageUrl(path, query), before?.version)
    return record
  })

  const wait = usePagePause()
  const whenShown = useLateNavigation()

  /** `isReady` tells whether all files have been uploaded. */
  const { busy, run: submit } = useGuardedAction(async (isReady: () => Promise<boolean>) => {
    const record = order.data.value as Order | undefined
    if (!record) return false
    const missing = fault(input.scores)
    if (missing) {
      showToast({ title: missing, duration: 3000 })
      return false
    }
    if (!(await isReady())) return false
    await arrived(send(record, input), async () => {
      const now = await load(query)
      return now !== undefined && isDone(now, record)
    })
    draft.forget()
    markOrderListsStale()
    showToast({ title: thanks, duration: 3000 })
    await wait(pause)
    return whenShown(() => navigateBack())
  })

  return { order, input, busy, submit }
}
