/** What a buyer sends of his coupons. */
export interface SentCoupon {
  userCouponId: string
  couponId: string
  couponAmount: number
}

export const chosenOf = (sent: SentCoupon[] = []) =>
  sent.map(({ userCouponId, couponId, couponAmount: discountAmount }) => ({ userCouponId, couponId, discountAmount }))

/** An order can't be read before it is this old. */
export const makingTime = 1000
