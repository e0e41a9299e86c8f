import { makeEnum, type EnumValue } from '@/core/enums/make-enum'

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
  descriptions?: string[] | null
  customizeKeyword?: string[] | null
  minPriceText?: string | number
  selfCollect?: boolean | number | null
}

/** What `WaterfallShowRow` shows of a guide or a recommendation. */
export interface PostCard {
  type?: string
  selfCollect?: boolean | number | null
  collectedIconUrl?: string
  collectIconUrl?: string
  videoUrl?: string
  address?: string
  title?: string
  headimgurl?: string
  nickname?: string
  selfLike?: boolean | number | null
  /** A text once it counts in ten thousands. */
  thumbsUpVolume?: number | string | null
}
