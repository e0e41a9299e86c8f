/*
 * Describes the shops and goods for which a coupon can be used, words a price and opens the page
 * of the goods tapped. Scenic goods go to the ticket page here; the rest are handed to
 * `jumpToGoods`.
 */
import { openPage } from '@/platform/pages'
import { BusinessType } from '@/core/enums/business-type'
import { jumpToGoods } from '@/core/service/jump-page/decoration-targets'
import { formatPrice } from '@/core/utils/format'
import { readRecord } from '@/core/utils/json'
import { getText } from '@/core/utils/texts'

export interface RangeGoods {
  id: string
  businessType: number
  /** JSON text. */
  extInfo?: string
  imageUrl?: string
  /** The picture where the goods are a shop's. */
  url?: string
  name?: string
  /** Fen. */
  price?: number | string
}

export interface RangeShop {
  businessType: number
  imgUrl?: string
  name?: string
  products?: RangeGoods[]
}

/**
 * A price of 0 counts as no price, like an absent one.
 */
export const priceOf = ({ price }: RangeGoods) => (price ? formatPrice(price) : getText('noPrice'))

export function openRangeGoods(goods: RangeGoods): void {
  const { id, businessType, extInfo } = goods
  if (Number(businessType) !== BusinessType.Scenic) return void jumpToGoods(goods)
  // The ticket page is also given the merchant, which is found inside the JSON text.
  const { mchId } = readRecord<{ mchId: string }>(extInfo)
  openPage('/sub/ticket/pages/product/index', { id, mchId })
}
