import { computed, watch } from 'vue'
import { showToast } from '@/platform/feedback'
import { getCurrentPages, navigateBack, pageUrl, redirectTo, usePage } from '@/platform/pages'
import { isSuccess, type Answer } from '@/core/apis/answers'
import { useEventBus } from '@/core/composables/use-event-bus'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { useNewest } from '@/core/composables/use-latest'
import { isLoggedIn } from '@/core/service/auth/auth'
import { withdrawServerMessage } from '@/core/service/server-message'
import type { CommonInfoTab } from './common-info'

interface RecordForm {
  init: (query: { id?: string }) => Promise<void>
  /** The service's answer, also that the book is full; nothing when the form isn't right yet. */
  submit: () => Promise<Answer<unknown> | undefined>
  /** Answers what the user is told when the service refuses, and nothing when it has done it. */
  remove: () => Promise<string>
  /** The book as it stands. */
  list: () => Promise<readonly { id: string }[]>
  tab: CommonInfoTab
  /** What the pages below are told to read anew. */
  changed: { refreshContact: true } | { refreshAddress: true }
  fullText: string
}

export type RecordEditorState = ReturnType<typeof useRecordEditor>

/** What the editors of both address books have in common: read a record, save it once, go back. */
export function useRecordEditor({ init, submit, remove, list, tab, changed, fullText }: RecordForm) {
  const { id } = usePage().query
  const { loading, failed, run } = useNewest()
  /** The request road has told a refusal; a missing answer shows on the page. */
  const load = () =>
    run(
      async () => (await init({ id }), true),
      () => undefined,
    ).catch(() => undefined)
  watch(isLoggedIn, (isIn) => isIn && void load(), { immediate: true })

  const whenShown = useLateNavigation()
  /** The lists, when nobody opened the editor. */
  const leave = () =>
    getCurrentPages().length > 1 ? navigateBack() : redirectTo(pageUrl('/sub/mine/pages/common-info/index', { tab }))
  async function finish() {
    useEventBus().emit('refreshPreviousPage', changed)
    await whenShown(leave)
  }

  const { busy: saving, run: save } = useGuardedAction(async () => {
    const answer = await submit()
    if (!answer) return false
    if (!isSuccess(answer) && answer.msg) withdrawServerMessage(answer.msg)
    showToast({ title: isSuccess(answer) ? (id ? '修改成功' : '新增成功') : fullText, duration: 2000 })
    if (isSuccess(answer)) await finish()
    return true
  })

  /** Its answer was lost, or another window was first. */
  const isGone = () => list().then((records) => !records.some((record) => String(record.id) === id), () => false)
  const { busy: removing, run: removeRecord } = useGuardedAction(async () => {
    const removal = remove()
    const isDoubtful = await removal.then(Boolean, () => true)
    if (isDoubtful && !(await isGone())) return showToast(await removal)
    showToast('删除成功')
    await finish()
  })

  return {
    isEdit: Boolean(id),
    loading,
    failed,
    load,
    busy: computed(() => saving.value || removing.value),
    save,
    remove: removeRecord,
  }
}
