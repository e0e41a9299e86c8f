import { BusinessType } from '@/core/enums/business-type'
import { makeEnum, type EnumValue } from '@/core/enums/make-enum'
import { isEmptyGoodsMinPriceText } from '@/core/utils/goods-price'
import { readRecord } from '@/core/utils/json'

export const GoodsFromSource = makeEnum({ Route: 'Route' })
export type GoodsFromSource = EnumValue<typeof GoodsFromSource>

/** What `GoodsItem` shows of a listing. */
export interface GoodsCard {
  tagName?: string
  bizType?: number | string
  /** A record or its JSON text; the `tag` in it stands before the name of food. */
  extInfo?: unknown
  name?: string
  goodsName?: string
  descriptions?: string[]
  customizeKeyword?: string[]
  minPriceText?: string | number
  selfCollect?: boolean | number
}

/** What stands before the name of food. */
export const foodTagOf = ({ bizType, extInfo }: GoodsCard) =>
  Number(bizType) === BusinessType.Foods ? readRecord<{ tag: string }>(extInfo).tag : undefined

export const hasPrice = ({ minPriceText }: GoodsCard) => Boolean(minPriceText) && !isEmptyGoodsMinPriceText(minPriceText)

/** What `WaterfallShowRow` shows of a guide or a recommendation. */
export interface PostCard {
  type?: string
  selfCollect?: boolean | number
  collectedIconUrl?: string
  collectIconUrl?: string
  videoUrl?: string
  address?: string
  title?: string
  headimgurl?: string
  nickname?: string
  selfLike?: boolean | number
  /** A text once it counts in ten thousands. */
  thumbsUpVolume?: number | string
}
