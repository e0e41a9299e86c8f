/** A coupon: a campaign that can be claimed from, or a user's own piece of it. Money is fen. */
export interface CouponRecord {
  /** Of the user's piece, or of the campaign where coupons are claimed. */
  id: string
  activityId?: string
  activityName?: string
  /** A `CouponDiscountType`. */
  discountType?: number
  /** Fen off; of a rate 8.5 for "8.5折". */
  discountAmount?: number
  /** The order must come to this; 0 for none. */
  discountConditions?: number
  /** The most that a rate takes off an order; a `CouponReduceCap` where there is no cap. */
  maxReducedAmount?: number
  /** A `CouponItemType`. */
  itemType?: number
  /** A `CouponItemFilterType`. */
  itemFilterType?: number
  activityItemList?: { businessId: string | number }[]
  /** A `CouponUseStatus`. */
  useStatus?: number
  /** Why its issuer voided it. */
  cancelDesc?: string
  couponStartDate?: string
  couponEndDate?: string
  currentBatchEndTime?: string
  /** Pieces that can still be claimed. */
  currentBatchStock?: number
  /** The JSON text that `jumpToCouponUse` reads. */
  publicCouponUrl?: string
  /** "0": the platform. */
  subjectId?: string
  subjectName?: string
  /** What it takes off the order at hand; may hold parts of a fen. */
  discountPrice?: number
  /** It can be used on the order at hand. */
  meetFlag?: boolean
  unMeetReasonList?: CouponUnmet[]
  /** The terms of a campaign; the first entry counts. */
  discountConfigList?: Pick<CouponRecord, 'discountAmount' | 'discountConditions' | 'maxReducedAmount'>[]
  startTime?: string
  endTime?: string
  description?: string
  /** 1: a full refund gives the coupon back. */
  returnActivityStock?: number
  /** "on" and "off" with a comma between: orders in the app, orders at a counter. */
  applyRange?: string
  /** The last two of a user's own coupon. */
  activityLimitConfigDto?: Pick<CouponRecord, 'returnActivityStock' | 'applyRange'>
  /** 2: claimed in batches. */
  inventoryLimitType?: number
  inventoryList?: { batchName?: string; batchStatus?: number; batchStartTime?: string; batchEndTime?: string }[]
}

export interface CouponUnmet {
  /** A `CouponUnmetReason`. */
  unMeetCode: string
  unMeetMsg: string
}

/** The coupons of one issuer that concern an order. */
export interface UsableCouponGroup {
  subjectId: string
  subjectName?: string
  usableUserCouponDtoList?: CouponRecord[]
  unUsableUserCouponDtoList?: CouponRecord[]
}

/** A line of an order, as coupons look at it. */
export interface CouponCommodity {
  /** A `BusinessType`, as text. */
  businessId: string
  categoryId?: string
  /** The seller. */
  shopId?: string
  spuId: string
  skuId: string
  unionId: string
  number: number
  /** Fen for one piece. */
  price: number | string
}

/** How a claim ended; a refusal is no failure of the call. */
export interface CouponClaimResult {
  /** "member_limit", "real_name_limit", or any other reason. */
  failCode?: string
  failMsg?: string
  successNum?: number
}

/** A picked coupon as the order services take it. */
export interface OrderCoupon {
  couponId?: string
  userCouponId?: string
  /** Fen. */
  discountAmount?: number
}
