import { onShow } from '@/platform/pages'
import { ContentType } from '@/core/enums/content'
import type { Guide } from '@/core/service/guides'
import { useShowStore, type GuideMarks } from '@/core/stores/show'

/** Tells a list what the user has marked on the page of a guide, once he is back. */
export function useReturnedMarks(take: (isMarked: (guide: Guide) => boolean, marks: GuideMarks) => void) {
  const store = useShowStore()
  onShow(() => {
    const { id, ...marks } = store.details
    if (id === undefined) return
    take((guide) => guide.type === ContentType.strategy && String(guide.id) === String(id), marks)
    // A page may hold several lists.
    queueMicrotask(() => store.clearShowDetails())
  })
}
