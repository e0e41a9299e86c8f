/*
 * Loads goods or stories for a waterfall page by page and keeps the marks on their cards current.
 * For each page `ask` reads the user's choice anew, picks one of four queries and wraps every
 * record as either goods or story. Changes of marks, whether tapped here or reported from
 * elsewhere, go through `replace`, which maps over the loaded records, so the cards change without
 * another request.
 */
import { usePagedList, type PageRequest } from '@/core/composables/use-paged-list'
import { useReturnedMarks } from '@/core/composables/use-returned-marks'
import {
  queryDecorationPlayStrategies,
  queryDefaultPlayStrategies,
  queryDefaultProductFalls,
  type PlayStrategy,
} from '@/core/apis/play-strategies'
import { queryRecommendList, type RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { province } from '@/core/config/province'
import { toggleGuideCollect, toggleGuideLike } from '@/core/service/guides'
import { useLocationStore } from '@/core/stores/location'
import { stepLikeCount } from '@/core/utils/format'
import { turnFavourite, useFavouriteMarks } from './favourite'
import { narrowedBy, StrategyShowType, type StrategyLabel, type StrategyTab } from './strategy'

/** What the user chose to see. */
export interface StrategyChoice {
  isGoods: boolean
  showType: number
  tab?: StrategyTab
  label?: StrategyLabel
}

export type StrategyRecord = { goods: RecommendGoodsItem; story?: never } | { story: PlayStrategy; goods?: never }

/** The cards of a waterfall, page by page, with their marks. */
export function useStrategyList(page: { decorationId: string; contentId: string | number }, choice: () => StrategyChoice) {
  const location = useLocationStore()

  async function ask({ page: pageNo, size: pageSize }: PageRequest): Promise<{ records: StrategyRecord[]; total: number }> {
    const { isGoods, showType, tab, label } = choice()
    // No tab means the default lists, except under LiveLeft, which uses the other queries even
    // then. A default list gets neither the page's ids nor the label.
    const isDefault = !tab && showType !== StrategyShowType.LiveLeft
    const paging = { pageNo, pageSize }
    const query = { ...page, ...paging, ...narrowedBy(tab, label) }
    if (isGoods) {
      const found = isDefault ? await queryDefaultProductFalls(paging) : await queryRecommendList(query)
      const records = 'list' in found ? found.list : found.records
      return { total: found.total, records: records.map((goods) => ({ goods })) }
    }
    // An empty region code falls back to the province's. Once a tab is chosen, the area stays out
    // of the query.
    const area = { areaCode: location.regionCode || province.code }
    const found = isDefault
      ? await queryDefaultPlayStrategies({ ...paging, ...area })
      : await queryDecorationPlayStrategies({ ...query, ...(tab ? {} : area) })
    return { total: found.total, records: found.records.map((story) => ({ story })) }
  }

  const list = usePagedList<StrategyRecord>(ask, { accumulate: true })

  const replace = (change: (record: StrategyRecord) => StrategyRecord) => list.mutate(list.dataSource.value.map(change))

  useFavouriteMarks((mark) => replace((record) => (record.goods ? { goods: mark(record.goods) } : record)))

  /** Asks the service to turn a mark over, and turns it here when that worked. */
  async function turnStory(story: PlayStrategy, toggle: typeof toggleGuideCollect, turned: Partial<PlayStrategy>) {
    // A falsy answer leaves the cards as they were.
    if (!(await toggle({ ...story, selfCollect: story.userBehavior?.isCollect }))) return
    // Builds on the record as it stands after the wait, so changes made meanwhile survive, save in
    // the fields that `turned` sets.
    replace((record) => (record.story?.id === story.id ? { story: { ...record.story, ...turned } } : record))
  }

  // Goods records pass through untouched; a marked story gets its like text and both marks
  // replaced together.
  useReturnedMarks((isMarked, { thumbsUpVolume: likeStr, selfLike: isLike, selfCollect: isCollect }) =>
    replace((record) => (record.story && isMarked(record.story) ? { story: { ...record.story, likeStr, userBehavior: { isLike, isCollect } } } : record)),
  )

  return {
    ...list,
    collectGoods: turnFavourite,
    collectStory: (story: PlayStrategy) =>
      turnStory(story, toggleGuideCollect, {
        userBehavior: { ...story.userBehavior, isCollect: !story.userBehavior?.isCollect },
      }),
    // A story without a like, or without any `userBehavior`, counts as not liked, so the first tap
    // sets `isLike` to true and steps the count accordingly.
    likeStory(story: PlayStrategy) {
      const isLike = !story.userBehavior?.isLike
      return turnStory(story, toggleGuideLike, {
        likeStr: stepLikeCount(story.likeStr, isLike),
        userBehavior: { ...story.userBehavior, isLike },
      })
    },
  }
}
