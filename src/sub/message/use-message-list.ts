import { computed, watch } from 'vue'
import { markMessageRead, type MessageTag } from '@/core/apis/messages'
import { useOwnList } from '@/core/composables/use-own-list'
import { isLoggedIn } from '@/core/service/auth/auth'

type Ask<T> = (query: { pageNo: number; pageSize: number }) => Promise<{ list?: T[]; total?: number | string } | undefined>

/** The messages of one kind; opening the list marks them as read. */
export function useMessageList<T>(ask: Ask<T>, reads?: MessageTag) {
  const { dataSource, view, reload } = useOwnList<T>(async ({ page, size }) => {
    const answer = await ask({ pageNo: page, pageSize: size })
    return answer && { records: answer.list, total: Number(answer.total) }
  }, 8)

  watch(
    isLoggedIn,
    // The next visit marks them, should this one fail.
    (isSignedIn) => isSignedIn && reads && markMessageRead({ msgTag: reads }).catch(() => undefined),
    { immediate: true },
  )

  return {
    messages: dataSource,
    reload,
    view: computed(() => ({ ...view.value, emptyImage: '/message/icon_no_message.png' })),
  }
}
