import { saveEnjoyCollect, type EnjoyCollectRequest } from '@/core/apis/enjoy/marks'
import { CollectAction } from '@/core/enums/enjoy'
import { sendFavourite } from '@/core/service/favourites/send-favourite'

/** What becomes a favourite; it is described only while it is added. */
export type EnjoyFavourite = Omit<EnjoyCollectRequest, 'cancel'>

/** Turns the mark of a performance or a venue over. */
export const turnFavourite = (isKept: boolean, { activityId, type, ...description }: EnjoyFavourite): Promise<boolean> =>
  sendFavourite(String(activityId), isKept, () =>
    saveEnjoyCollect(
      isKept
        ? { activityId, type, cancel: CollectAction.UnCollected }
        : { activityId, type, cancel: CollectAction.Collected, ...description },
    ),
  )
