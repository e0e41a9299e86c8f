import type { UsableCouponGroup } from '@/core/apis/coupons'
import { CouponSubject } from '@/core/enums/coupon'

/** The coupons of one issuer, with the one that is picked for the order. */
export interface CouponSubjectGroup extends UsableCouponGroup {
  /** The picked user coupon. */
  selectedId?: string
  /** What it takes off, in whole fen; 0 without one. */
  discountAmount?: number
  /** The campaign of the picked coupon. */
  activityId?: string
}

export const issuerName = ({ subjectId, subjectName }: Pick<UsableCouponGroup, 'subjectId' | 'subjectName'>) =>
  subjectId === CouponSubject.platform ? '平台优惠券' : subjectName
