import { BusinessType, businessTypeGroupLabels, businessTypeLabels } from './business-type'
import { makeEnum, type EnumValue } from './make-enum'
import { byCode } from './tables'

/** Amount off above a threshold, amount off, or rate off. */
export const CouponDiscountType = makeEnum({ fullReduction: 1, reduction: 2, discount: 3 })
export type CouponDiscountType = EnumValue<typeof CouponDiscountType>

/** `maxReducedAmount` of a rate: no cap; any other value is the cap in fen. */
export const CouponReduceCap = makeEnum({ noUp: -1, up: 1 })
export type CouponReduceCap = EnumValue<typeof CouponReduceCap>

/** What a coupon applies to. */
export const CouponItemType = makeEnum({ platform: 1, merchant: 2, category: 3, shop: 4, specifications: 5 })
export type CouponItemType = EnumValue<typeof CouponItemType>

/** How `activityItemList` limits it. */
export const CouponItemFilterType = makeEnum({ all: 1, whiteList: 2, blackList: 3 })
export type CouponItemFilterType = EnumValue<typeof CouponItemFilterType>

/** `lapse`: voided by its issuer. */
export const CouponUseStatus = makeEnum({ unused: 0, used: 1, expired: 2, lapse: 3 })
export type CouponUseStatus = EnumValue<typeof CouponUseStatus>

/** `subjectId` of coupons of the platform; any other is a merchant. */
export const CouponSubject = makeEnum({ platform: '0' })
export type CouponSubject = EnumValue<typeof CouponSubject>

/** `batch`: claimed in batches, each with a time of its own. */
export const CouponInventoryLimitType = makeEnum({ all: 1, batch: 2 })
export type CouponInventoryLimitType = EnumValue<typeof CouponInventoryLimitType>

export const CouponBatchStatus = makeEnum({ end: 1, progress: 2, noStart: 3 })
export type CouponBatchStatus = EnumValue<typeof CouponBatchStatus>

/** Whether a full refund gives the coupon back. */
export const ReturnActivityStockFlag = makeEnum({ no: 0, yes: 1 })
export type ReturnActivityStockFlag = EnumValue<typeof ReturnActivityStockFlag>

/** Order of the user's own coupons. */
export const CouponSortType = makeEnum({ new: 1, toExpired: 2, amount: 3, discount: 4 })
export type CouponSortType = EnumValue<typeof CouponSortType>

/** Of coupons to claim: still there, or all gone. */
export const CouponActivityStatus = makeEnum({ running: 1, finish: 2 })
export type CouponActivityStatus = EnumValue<typeof CouponActivityStatus>

/** Why a coupon can't be used on an order. */
export const CouponUnmetReason = makeEnum({
  all: '1001',
  amountNotReachedThreshold: '1002',
  amountNotReachedDiscount: '1003',
  useTime: '1004',
  onlineUnUse: '1005',
  discountLess: '1006',
  discountOvertake: '9999',
})
export type CouponUnmetReason = EnumValue<typeof CouponUnmetReason>

/** The user's own coupons, or those that anyone may claim. */
export const PublicCouponFlag = makeEnum({ private: 0, public: 1 })
export type PublicCouponFlag = EnumValue<typeof PublicCouponFlag>

/** Where "use" leads. The codes arrive as text: compare with `String(...)` of the member. */
export const CouponTargetType = makeEnum({
  Home: 10001,
  CouponRangePage: 10002,
  DecorationPage: 10003,
  BusinessType: 10004,
})
export type CouponTargetType = EnumValue<typeof CouponTargetType>

/** Names of businesses in the text that says where a coupon is good. */
export const couponBusinessLabels = byCode({
  [BusinessType.Scenic]: businessTypeGroupLabels[BusinessType.Scenic],
  [BusinessType.Hotel]: businessTypeLabels[BusinessType.Hotel],
  [BusinessType.Homestay]: businessTypeLabels[BusinessType.Homestay],
  [BusinessType.Route]: businessTypeGroupLabels[BusinessType.Route],
  [BusinessType.Foods]: `${businessTypeLabels[BusinessType.Foods] ?? ''}中心`,
  [BusinessType.Entertainment]: businessTypeLabels[BusinessType.Entertainment],
})

/** Price texts that mean that there is no price. */
export const NoPriceText = makeEnum({ ZeroPrice: '0', UnitZeroPrice: '￥0', NoPrice: '暂无报价' })
export type NoPriceText = EnumValue<typeof NoPriceText>

/** Whether a spending voucher has reached the card wallet; the last two have not, for reasons of their own. */
export const ConsumerCouponDrawFlag = makeEnum({ no: 0, has: 1, abnormal: 2, error: 3 })
export type ConsumerCouponDrawFlag = EnumValue<typeof ConsumerCouponDrawFlag>

export const ConsumerCouponStatus = makeEnum({ get: 1, writeOff: 2, expire: 3 })
export type ConsumerCouponStatus = EnumValue<typeof ConsumerCouponStatus>

/** Kinds of spending vouchers. */
export const consumerCouponPackageTypes = byCode({
  1: '餐饮消费券',
  2: '汽车消费券',
  3: '文旅消费券',
  4: '家电下乡消费券',
  5: '零售文化体育消费券',
  7: '加油消费券',
  8: '餐饮零售消费券',
  9: '家电以旧换新补贴优惠',
})
