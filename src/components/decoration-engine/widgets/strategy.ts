import type { PlayStrategy, StrategyQuery } from '@/core/apis/play-strategies'
import type { RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { CollectStatus } from '@/core/enums/content'
import { readRecord } from '@/core/utils/json'
import { priceText } from '@/core/utils/price-text'
import { buildObsImageUrl } from '@/core/utils/storage-image'
import type { SwiperItem } from './swiper'

export const StrategyShowType = { ActivityLeft: 1, LiveLeft: 2 } as const
/** The layouts spell it so. */
export const StrategyListType = { defalut: 1, goods: 2 } as const

export interface BannerSetting {
  swipUse?: boolean
  /** Px of a 375-wide design. */
  swipHeight?: number
  /** Seconds. */
  interval?: number
  isStatic?: boolean
  swipData?: (SwiperItem | null)[]
}

export interface StrategyTab {
  id?: string | number
  name?: string
  type?: number
  labelUse?: boolean
  swipSetting?: BannerSetting
}

export interface StrategyLabel {
  id?: string | number
  name?: string
}

/** The labels that operators gave to a widget, or to one of its tabs; none where the text can't be read. */
export function findWidgetTags(comId: string | number, subComId: string | number | undefined, text?: string): StrategyLabel[] {
  const entries = Object.values(readRecord<Record<string, { comId?: unknown; subComId?: unknown; tags?: StrategyLabel[] }>>(text))
  const same = (a: unknown, b: unknown) => String(a ?? '') === String(b ?? '')
  const mine = entries.filter((entry) => entry && same(entry.comId, comId) && same(entry.subComId, subComId))
  return (mine[mine.length - 1]?.tags ?? []).filter(({ id, name }) => id && name)
}

const cardPicture = { w: 340 }

/** What a card of the waterfall shows, and the record behind it. */
export function goodsCard(source: RecommendGoodsItem) {
  const extInfo = readRecord<{ videoCover: string; promotionalVideo: string; tag: string }>(source.extInfo)
  return {
    ...source,
    source,
    extInfo,
    id: source.spuId || source.id || '',
    thumb: buildObsImageUrl(extInfo.videoCover || source.coverUrl || source.imageUrl || '', cardPicture),
    promotionalVideo: source.spuId ? extInfo.promotionalVideo : undefined,
    selfCollect: source.collected === CollectStatus.Collected,
    minPriceText: priceText(source, Number(source.price) ? 'price' : 'minPrice'),
  }
}

export const storyCard = (source: PlayStrategy) => ({
  title: source.name,
  headimgurl: source.userInfo?.avatar,
  nickname: source.userInfo?.nickName,
  thumbsUpVolume: source.likeStr || 0,
  selfCollect: source.userBehavior?.isCollect,
  selfLike: source.userBehavior?.isLike,
  ...source,
  source,
  thumb: buildObsImageUrl(source.imageUrl ?? '', cardPicture),
})

/** What a list asks for: its tab and label, as far as there are any. */
export const narrowedBy = (tab?: StrategyTab, label?: StrategyLabel): Pick<StrategyQuery, 'contentTag' | 'tagId'> => ({
  ...(tab?.id ? { contentTag: tab.id } : {}),
  ...(label ? { tagId: label.id } : {}),
})
