import { ask, type Id } from './call'

/** A picture or a film that the service keeps. */
export interface EnjoyFile {
  id?: Id
  /** Its whole address. */
  fileKey?: string
}

/** A performance or an activity as the service tells it. Money is fen. */
export interface EnjoyProduct {
  id: string
  mchId?: string
  subMchId?: string
  name?: string
  /** A `ShowCategory` as text. */
  categoryId?: string
  currentPrice?: number
  /** A `GoodsStatus`. */
  status?: number
  /** A `DeletedFlag`. */
  deleted?: number
  labels?: { name?: string }[]
  /** The place first, then the areas that it lies in, joined by "/". */
  areaName?: string
  areaAddress?: string
  longitude?: number
  latitude?: number
  provinceCode?: string
  cityCode?: string
  areaCode?: string
  tbShop?: { serviceMobile?: string }
  showStartTime?: string
  showEndTime?: string
  /** Plain. */
  picturePlainTextInfo?: string
  /** HTML. */
  pictureTextInfo?: string
  pictureFiles?: EnjoyFile[]
  pictureUrl?: unknown
  indexCoverUrlEs?: string
  wonderfulVideoUrl?: EnjoyFile[]
  /** The entry notice opens by itself. */
  isFrame?: boolean
  /** HTML. */
  entranceNotice?: string
}

export const queryEnjoyProductDetail = (product: { id: Id; mchId?: Id; touristId: string }) =>
  ask<EnjoyProduct>('/product/product/ticket/detailProductNew', { ...product, businessTypeId: 1 })

/** `type` is an `EnjoyInventoryType`; `msg` stands on the button to buy. */
export interface EnjoyInventory {
  type?: number
  msg?: string
}

export const queryEnjoyInventory = (id: Id) => ask<EnjoyInventory>('/product/product/ticket/getInventory', { id })
