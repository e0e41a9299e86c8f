import { computed, shallowRef, type ShallowRef } from 'vue'
import type { CouponSubjectGroup } from '@/components/coupons/confirm-order-use-coupon/groups'
import { orderAmount } from '@/components/coupons/confirm-order-use-coupon/reconcile'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import type { CouponCommodity } from '@/core/apis/coupons'

/** Whole fen. */
export const discountOf = (coupons: Pick<OrderCoupon, 'discountAmount'>[]) => coupons.reduce((sum, { discountAmount = 0 }) => sum + discountAmount, 0)

export const couponInfosOf = (groups: CouponSubjectGroup[]): OrderCoupon[] =>
  groups
    .filter(({ selectedId }) => selectedId)
    .map(({ activityId, selectedId, discountAmount }) => ({ couponId: activityId, userCouponId: selectedId, discountAmount }))

/** What `confirm-order-use-coupon` gives. */
type Picker = Readonly<ShallowRef<{ settled: () => Promise<void>; refresh: (keepPicks?: boolean) => void } | null>>

export type OrderCoupons = ReturnType<typeof useOrderCoupons>

/** The coupons of an order for these goods, which `<order-coupons>` offers; for none where nothing is to be paid. */
export function useOrderCoupons(goods: () => CouponCommodity[]) {
  const picked = shallowRef<CouponSubjectGroup[]>([])
  let picker: Picker | undefined
  const isOpen = computed(() => orderAmount(goods()) > 0)
  const groups = computed(() => (isOpen.value ? picked.value : []))
  return {
    goods,
    picked,
    attach: (shown: Picker) => void (picker = shown),
    isOpen,
    groups,
    discount: computed(() => discountOf(groups.value)),
    refresh: (keepPicks?: boolean) => picker?.value?.refresh(keepPicks),
    /** As an order names them, once they fit the goods. */
    async settled(): Promise<OrderCoupon[]> {
      await picker?.value?.settled()
      return couponInfosOf(groups.value)
    },
  }
}
