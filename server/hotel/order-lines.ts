import { goodsOf } from '../decoration/goods'
import type { Goods } from '../decoration/goods'
import type { Deduction } from '../coupons/wallet'

/** What the list of all orders shows of something that only hotels know. */
export const goodsNamed = (id: string, goodsName: string, coverUrl: string): Goods => ({ ...goodsOf('2001'), id, spuId: id, goodsName, coverUrl, extInfo: {} })

export const usedCoupons = (deductions: Deduction[]) =>
  deductions.map(({ coupon: { activity } }) => ({
    subjectId: activity.subjectId,
    subjectName: activity.subjectName,
    couponName: activity.activityName,
  }))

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
