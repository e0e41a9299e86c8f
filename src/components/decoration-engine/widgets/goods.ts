import type { RecommendGoodsItem, RecommendQuery } from '@/core/apis/recommend-goods'
import type { Widget } from '../widget'

/** What the goods widgets have in common. */
export interface GoodsProps {
  showTitle: number
  title?: string
  icon?: string
  /** Goods in a row. */
  displayLocation: number
  goodsNameLines: number
  isShowDescription: boolean
  isShowProductTag: boolean
}

export const titleShown = 1

/** Keeps the place of goods that are on their way. */
export const comingGoods: RecommendGoodsItem = { goodsName: '\u3000', customizeDescription: '\u3000', customizeKeyword: ['\u3000'] }

/** Design units between the cards and around them. */
const gap = 24

export const perRow = (displayLocation: number) => Math.max(1, Math.floor(displayLocation) || 3)

/** The width of a card, in design units. */
export const cardWidth = (displayLocation: number, width = 750) => {
  const count = perRow(displayLocation)
  return (width - (count + 1) * gap) / count
}

const withoutFillUp = '-1'

/** The line of business that the service may fill up with. */
export const fillUpWith = (line?: string | number | null): Pick<RecommendQuery, 'fillUpBizType'> =>
  line && String(line) !== withoutFillUp ? { fillUpBizType: line } : {}

export const goodsQuery = ({ projectId, schema }: Pick<Widget, 'projectId' | 'schema'>) => ({ decorationId: projectId, contentId: schema.id, fillUp: true })

export const goodsKey = (item: RecommendGoodsItem, index: number) => `${item.spuId ?? item.id ?? ''}-${index}`
