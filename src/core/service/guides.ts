import { collectStrategy, collectTalentRecommend, likeStrategy, likeStrategyComment, likeTalentRecommend, type Id } from '@/core/apis/strategies'
import { BusinessType } from '@/core/enums/business-type'
import { ContentType } from '@/core/enums/content'
import type { GuideMarks } from '@/core/stores/show'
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

/** One in a list: what its card shows, and how the user has marked it. */
export interface GuideCard extends Guide, Omit<GuideMarks, 'id'> {
  thumb?: string
  title?: string
  address?: string
  videoUrl?: string
  headimgurl?: string
  nickname?: string
}

/**
 * Turns a mark over at the service, and answers whether that worked; nothing when that isn't known. A guest is sent to sign in.
 * A second tap waits for the first one's answer: both together would take the mark back.
 */
function toggle<T extends { id: Id }>(call: (thing: T) => Promise<boolean>) {
  const running = new Set<Id>()
  return async (thing: T): Promise<boolean | undefined> => {
    if (!isLoggedIn()) goSignIn()
    if (!isLoggedIn() || running.has(thing.id)) return false
    running.add(thing.id)
    try {
      return await call(thing)
    } catch (error) {
      tellMissingAnswer(error)
      return undefined
    } finally {
      running.delete(thing.id)
    }
  }
}

const isStrategy = ({ type }: Guide) => type === ContentType.strategy

export const toggleGuideLike = toggle((guide: Guide) => (isStrategy(guide) ? likeStrategy : likeTalentRecommend)(guide.id))
export const toggleGuideCollect = toggle((guide: Guide) => (isStrategy(guide) ? collectStrategy : collectTalentRecommend)(guide.id))
export const toggleCommentLike = toggle(({ id }: { id: Id }) => likeStrategyComment(id))

const businessTypes: Partial<Record<string, number>> = {
  [ContentType.strategy]: BusinessType.Strategy,
  [ContentType.videos]: BusinessType.ExcitingVideo,
}

export const openGuideDetail = ({ id, type = '' }: Guide): Promise<void> =>
  jumpToProductDetail(id, businessTypes[type] ?? BusinessType.Recommend)
