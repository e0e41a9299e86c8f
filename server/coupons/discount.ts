import { CouponDiscountType, CouponItemFilterType, CouponItemType, CouponReduceCap, CouponUnmetReason } from '../../src/core/enums/coupon'

/** What a coupon takes off, and from which goods. */
export interface CouponTerms {
  discountType: number
  /** Fen, or the rate: 8.5 leaves 85 %. */
  discountAmount: number
  /** Fen. */
  discountConditions: number
  maxReducedAmount: number
  itemType: number
  itemFilterType: number
  activityItemList: { businessId: string }[]
  /** Ids of the goods, shops or categories that a narrower scope names. */
  itemIds: string[]
  /** "on" and "off" for orders here and at a counter. */
  applyRange: string
}

export interface Line {
  businessId: string
  categoryId: string
  shopId: string
  spuId: string
  skuId?: string
  number: number
  /** Fen. */
  price: number
}

export interface Unmet {
  unMeetCode: string
  unMeetMsg: string
}

const scopeField: Record<number, (line: Line) => string | undefined> = {
  [CouponItemType.platform]: ({ businessId }) => businessId,
  [CouponItemType.merchant]: ({ shopId }) => shopId,
  [CouponItemType.category]: ({ categoryId }) => categoryId,
  [CouponItemType.shop]: ({ spuId }) => spuId,
  [CouponItemType.specifications]: ({ skuId }) => skuId,
}

export function covers({ itemType, itemFilterType, activityItemList, itemIds }: CouponTerms, line: Line): boolean {
  if (itemFilterType === CouponItemFilterType.all) return true
  const named = itemType === CouponItemType.platform ? activityItemList.map(({ businessId }) => businessId) : itemIds
  const isNamed = named.includes(String(scopeField[itemType]?.(line)))
  return isNamed === (itemFilterType === CouponItemFilterType.whiteList)
}

const yuan = (fen: number) => String(fen / 100)

/** What comes off these goods, in fen and maybe parts of one; or why nothing does. */
export function discountOn(terms: CouponTerms, lines: Line[]): { discount: number } | Unmet {
  const amount = lines.filter((line) => covers(terms, line)).reduce((sum, { price, number }) => sum + price * number, 0)
  if (!terms.applyRange.split(',').includes('on')) {
    return { unMeetCode: CouponUnmetReason.onlineUnUse, unMeetMsg: '该优惠券仅限线下订单使用' }
  }
  if (amount === 0) return { unMeetCode: CouponUnmetReason.all, unMeetMsg: '所选商品不在优惠券适用范围内' }
  if (amount < terms.discountConditions) {
    const missing = yuan(terms.discountConditions - amount)
    return { unMeetCode: CouponUnmetReason.amountNotReachedThreshold, unMeetMsg: `未达到使用门槛，还差${missing}元` }
  }
  const discount = takenOff(terms, amount)
  return discount < amount
    ? { discount }
    : { unMeetCode: CouponUnmetReason.discountLess, unMeetMsg: `优惠金额需小于套餐总价（${yuan(amount)}元）` }
}

function takenOff({ discountType, discountAmount, maxReducedAmount }: CouponTerms, amount: number): number {
  if (discountType !== CouponDiscountType.discount) return discountAmount
  // Whole tenths of the rate keep the product exact.
  const discount = (amount * (100 - Math.round(discountAmount * 10))) / 100
  return maxReducedAmount === CouponReduceCap.noUp ? discount : Math.min(discount, maxReducedAmount)
}
