import { ref, watch, type Ref } from 'vue'
import { showModal, showToast } from '@/platform/feedback'
import { usePageTimeout } from '@/platform/pages'
import { createStrategyComment, deleteStrategyComment, queryStrategyComments, type Id, type StrategyComment } from '@/core/apis/strategies'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { usePagedList } from '@/core/composables/use-paged-list'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { toggleCommentLike } from '@/core/service/guides'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { stepLikeCount } from '@/core/utils/format'

const noticeStays = 3000

/** What people say below a guide. The host keeps the number of comments; it follows what the user does here. */
export function useComments(strategyId: () => Id, count: Ref<number | string | undefined>) {
  const list = usePagedList<StrategyComment>(
    ({ page, size }) => queryStrategyComments({ strategyId: strategyId(), pageCurrent: page, pageSize: size }),
    { accumulate: true },
  )
  const later = usePageTimeout()
  // After signing in, the user sees what he has liked.
  watch(isLoggedIn, list.refresh)

  function recount(isMore: boolean) {
    count.value = stepLikeCount(count.value, isMore)
    void list.refresh()
  }

  async function like(comment: StrategyComment) {
    const worked = await toggleCommentLike(comment)
    // It may have been turned over all the same.
    if (worked === undefined) void list.refresh()
    if (!worked) return
    const turned = (one: StrategyComment) => ({ ...one, selfLike: !one.selfLike, thumbsUpVolume: stepLikeCount(one.thumbsUpVolume, !one.selfLike) })
    list.mutate(list.dataSource.value.map((one) => (one.id === comment.id ? turned(one) : one)))
  }

  const { run: remove } = useGuardedAction(async ({ id }: StrategyComment) => {
    if (!(await showModal({ title: '是否确定删除该评论？', cancelText: '取消', confirmText: '确认' }))) return
    const isAmong = (rows: StrategyComment[]) => rows.some((one) => one.id === id)
    const wasOnFirstPage = isAmong(list.dataSource.value.slice(0, list.size.value))
    const isGone = await deleteStrategyComment(strategyId(), id).catch(async (error: unknown) => {
      await list.refresh()
      // It can only be missed where it was seen.
      if (!wasOnFirstPage || list.failed.value || isAmong(list.dataSource.value)) throw error
      return true
    })
    if (isGone) recount(false)
  })

  const isWriting = ref(false)
  /** Comes back for the next try when a comment couldn't be sent. */
  const text = ref('')

  function write() {
    if (isLoggedIn()) isWriting.value = true
    else goSignIn()
  }

  /** A comment that may have arrived; it is listed too late to be looked for. */
  let doubtful: string | undefined

  /** The platform looks at a comment first, so it isn't listed at once. */
  async function send() {
    if (!isWriting.value) return
    if (!text.value.trim()) return showToast('请输入评论')
    isWriting.value = false
    const comment = text.value
    const question = { content: '这条评论可能已经发布，审核通过后就会展示。要再发一次吗？', cancelText: '不用了', confirmText: '再发一次' }
    if (comment === doubtful && !(await showModal(question))) return
    text.value = ''
    const isSent = await createStrategyComment(strategyId(), comment).catch(tellMissingAnswer)
    doubtful = isSent === undefined ? comment : undefined
    if (!isSent) {
      text.value ||= comment
      return
    }
    showToast({ title: '已发布评论，待平台审核通过后展示', duration: noticeStays })
    later(() => recount(true), noticeStays)
  }

  return { ...list, like, remove, write, send, isWriting, text }
}
