import { showToast } from '@/platform/feedback'
import { saveEnjoyCollect, type EnjoyCollectRequest } from '@/core/apis/enjoy/marks'
import { CollectAction } from '@/core/enums/enjoy'
import { tellMissingAnswer } from '@/core/service/missing-answer'

/** What becomes a favourite; it is described only while it is added. */
export type EnjoyFavourite = Omit<EnjoyCollectRequest, 'cancel'>

const underWay = new Set<string>()

/** Sends one change of a thing at a time and says how it went; false where the mark stays. */
export async function sendFavourite(id: string, isKept: boolean, send: () => Promise<unknown>): Promise<boolean> {
  if (underWay.has(id)) return false
  underWay.add(id)
  try {
    await send()
    showToast({ title: isKept ? '取消收藏' : '已收藏', duration: 3000 })
    return true
  } catch (error) {
    tellMissingAnswer(error)
    return false
  } finally {
    underWay.delete(id)
  }
}

/** Turns the mark of a performance or a venue over. */
export const turnFavourite = (isKept: boolean, { activityId, type, ...description }: EnjoyFavourite): Promise<boolean> =>
  sendFavourite(String(activityId), isKept, () =>
    saveEnjoyCollect(
      isKept
        ? { activityId, type, cancel: CollectAction.UnCollected }
        : { activityId, type, cancel: CollectAction.Collected, ...description },
    ),
  )
