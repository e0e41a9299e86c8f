import { likeStrategy, likeStrategyComment, likeTalentRecommend, type Id } from '@/core/apis/strategies'
import { BusinessType } from '@/core/enums/business-type'
import { ContentType } from '@/core/enums/content'
import type { GuideMarks } from '@/core/stores/show'
import { toggleFavourite } from './favourites'
import { turnMark } from './favourites/turn-mark'
import { jumpToProductDetail } from './jump-page/products'

/** A travel guide, or what stands between them in lists. */
export interface Guide {
  id: Id
  /** A `ContentType`; anything but a guide or a video is a recommendation. */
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

const isStrategy = ({ type }: Guide) => type === ContentType.strategy

export const toggleGuideLike = (guide: Guide) =>
  turnMark(`like ${guide.id}`, () => (isStrategy(guide) ? likeStrategy : likeTalentRecommend)(guide.id))
export const toggleGuideCollect = (guide: Guide & Pick<GuideMarks, 'selfCollect'>) =>
  toggleFavourite({ businessType: isStrategy(guide) ? BusinessType.Strategy : BusinessType.Recommend, spuId: guide.id, collected: guide.selfCollect })
export const toggleCommentLike = ({ id }: { id: Id }) => turnMark(`comment ${id}`, () => likeStrategyComment(id))

const businessTypes: Partial<Record<string, number>> = {
  [ContentType.strategy]: BusinessType.Strategy,
  [ContentType.videos]: BusinessType.ExcitingVideo,
}

export const openGuideDetail = ({ id, type = '' }: Guide): Promise<void> =>
  jumpToProductDetail(id, businessTypes[type] ?? BusinessType.Recommend)
