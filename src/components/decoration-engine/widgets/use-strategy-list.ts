import { usePagedList, type PageRequest } from '@/core/composables/use-paged-list'
import {
  collectStrategy,
  collectTalentRecommend,
  likeStrategy,
  likeTalentRecommend,
  queryDecorationPlayStrategies,
  queryDefaultPlayStrategies,
  queryDefaultProductFalls,
  type PlayStrategy,
} from '@/core/apis/play-strategies'
import { queryRecommendList, type RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { CollectStatus, ContentType } from '@/core/enums/content'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { useLocationStore } from '@/core/stores/location'
import { turnFavourite } from './favourite'
import { narrowedBy, stepLikeCount, StrategyShowType, type StrategyLabel, type StrategyTab } from './strategy'

/** What the user chose to see. */
export interface StrategyChoice {
  isGoods: boolean
  showType: number
  tab?: StrategyTab
  label?: StrategyLabel
}

export type StrategyRecord = { goods: RecommendGoodsItem; story?: never } | { story: PlayStrategy; goods?: never }

const isStrategy = ({ type }: PlayStrategy) => type === ContentType.strategy

/** The cards of a waterfall, page by page, with their marks. */
export function useStrategyList(page: { decorationId: string; contentId: string | number }, choice: () => StrategyChoice) {
  const location = useLocationStore()

  async function ask({ page: pageNo, size: pageSize }: PageRequest): Promise<{ records: StrategyRecord[]; total: number }> {
    const { isGoods, showType, tab, label } = choice()
    const isDefault = !tab && showType !== StrategyShowType.LiveLeft
    const paging = { pageNo, pageSize }
    const query = { ...page, ...paging, ...narrowedBy(tab, label) }
    if (isGoods) {
      const found = isDefault ? await queryDefaultProductFalls(paging) : await queryRecommendList(query)
      const records = 'list' in found ? found.list : found.records
      return { total: found.total, records: records.map((goods) => ({ goods })) }
    }
    const area = { areaCode: location.regionCode }
    const found = isDefault
      ? await queryDefaultPlayStrategies({ ...paging, ...area })
      : await queryDecorationPlayStrategies({ ...query, ...(tab ? {} : area) })
    return { total: found.total, records: found.records.map((story) => ({ story })) }
  }

  const list = usePagedList<StrategyRecord>(ask, { accumulate: true })

  const replace = (change: (record: StrategyRecord) => StrategyRecord) => list.mutate(list.dataSource.value.map(change))

  async function collectGoods(goods: RecommendGoodsItem) {
    if (!(await turnFavourite(goods))) return
    const collected = goods.collected === CollectStatus.Collected ? CollectStatus.NoCollected : CollectStatus.Collected
    replace((record) => (record.goods && record.goods.spuId === goods.spuId ? { goods: { ...record.goods, collected } } : record))
  }

  /** Asks the service to turn a mark over, and turns it here when that worked. */
  async function turnStory(story: PlayStrategy, call: (id: string | number) => Promise<boolean>, turned: Partial<PlayStrategy>) {
    if (!isLoggedIn()) return goSignIn()
    if (!(await call(story.id).catch(() => false))) return
    replace((record) => (record.story?.id === story.id ? { story: { ...record.story, ...turned } } : record))
  }

  return {
    ...list,
    collectGoods,
    collectStory: (story: PlayStrategy) =>
      turnStory(story, isStrategy(story) ? collectStrategy : collectTalentRecommend, {
        userBehavior: { ...story.userBehavior, isCollect: !story.userBehavior?.isCollect },
      }),
    likeStory(story: PlayStrategy) {
      const isLike = !story.userBehavior?.isLike
      return turnStory(story, isStrategy(story) ? likeStrategy : likeTalentRecommend, {
        likeStr: stepLikeCount(story.likeStr, isLike),
        userBehavior: { ...story.userBehavior, isLike },
      })
    },
  }
}
