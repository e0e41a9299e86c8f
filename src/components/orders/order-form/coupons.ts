import { computed, shallowRef } from 'vue'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import type { CouponSubjectGroup } from '@/components/coupons/confirm-order-use-coupon/groups'

/** Whole fen. */
export const discountOf = (groups: CouponSubjectGroup[]) => groups.reduce((sum, { discountAmount = 0 }) => sum + discountAmount, 0)

export const couponInfosOf = (groups: CouponSubjectGroup[]): OrderCoupon[] =>
  groups
    .filter(({ selectedId }) => selectedId)
    .map(({ activityId, selectedId, discountAmount }) => ({ couponId: activityId, userCouponId: selectedId, discountAmount }))

/** The coupons that `confirm-order-use-coupon` reports for an order, as long as it takes any. */
export function useOrderCoupons(takesCoupons: () => boolean) {
  const picked = shallowRef<CouponSubjectGroup[]>([])
  const groups = computed(() => (takesCoupons() ? picked.value : []))
  return {
    groups,
    discount: computed(() => discountOf(groups.value)),
    infos: () => couponInfosOf(groups.value),
    onPick: (reported: CouponSubjectGroup[]) => (picked.value = reported),
  }
}
