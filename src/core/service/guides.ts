import { collectStrategy, collectTalentRecommend, likeStrategy, likeTalentRecommend, type Id } from '@/core/apis/strategies'
import { BusinessType } from '@/core/enums/business-type'
import { ContentType } from '@/core/enums/content'
import { isLoggedIn } from './auth/auth'
import { goSignIn } from './auth/session'
import { jumpToProductDetail } from './jump-page/products'
import { tellMissingAnswer } from './missing-answer'

/** A travel guide, or what stands between them in lists. */
export interface Guide {
  id: Id
  /** A `ContentType`; whatever is no guide and no video is a recommendation. */
  type?: string
}

const isStrategy = ({ type }: Guide) => type === ContentType.strategy

/**
 * Turns a mark over at the service, and answers whether that worked. A guest is sent to sign in.
 * A second tap waits for the first one's answer: both together would take the mark back.
 */
function toggle(strategy: (id: Id) => Promise<boolean>, recommend: typeof strategy) {
  const running = new Set<string>()
  return async (guide: Guide): Promise<boolean> => {
    const key = `${guide.type} ${guide.id}`
    if (!isLoggedIn()) goSignIn()
    if (!isLoggedIn() || running.has(key)) return false
    running.add(key)
    try {
      return await (isStrategy(guide) ? strategy : recommend)(guide.id)
    } catch (error) {
      tellMissingAnswer(error)
      return false
    } finally {
      running.delete(key)
    }
  }
}

export const toggleGuideLike = toggle(likeStrategy, likeTalentRecommend)
export const toggleGuideCollect = toggle(collectStrategy, collectTalentRecommend)

const businessTypes: Partial<Record<string, number>> = {
  [ContentType.strategy]: BusinessType.Strategy,
  [ContentType.videos]: BusinessType.ExcitingVideo,
}

export const openGuideDetail = ({ id, type = '' }: Guide): Promise<void> =>
  jumpToProductDetail(id, businessTypes[type] ?? BusinessType.Recommend)
