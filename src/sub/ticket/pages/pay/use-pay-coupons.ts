import { computed, shallowRef } from 'vue'
import type { CouponSubjectGroup } from '@/components/confirm-order-use-coupon/groups'
import type { CouponCommodity } from '@/core/apis/coupons'
import type { ScenicProductDetail } from '@/core/apis/scenic/products'
import { BusinessType } from '@/core/enums/business-type'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { couponInfosOf, discountOf, takesCoupons } from './prices'

/** What the order costs with the coupons that are picked for it. Money is fen. */
export function usePayCoupons(detail: () => ScenicProductDetail | undefined, buyNumber: () => number) {
  const qrEntry = useQRcodeStore()
  const picked = shallowRef<CouponSubjectGroup[]>([])

  const showCoupon = computed(() => takesCoupons(detail() ?? {}, qrEntry))
  const couponTypes = computed(() => (showCoupon.value ? picked.value : []))
  const totalDiscountAmount = computed(() => discountOf(couponTypes.value))
  const payAmount = computed(() => (detail()?.currentPrice ?? 0) * buyNumber() - totalDiscountAmount.value)

  const commodityInfo = computed((): CouponCommodity[] => {
    const { id = '', categoryId, currentPrice = 0, subMchId } = detail() ?? {}
    const businessId = String(BusinessType.Scenic)
    return [{ businessId, categoryId, number: buyNumber(), price: currentPrice, shopId: subMchId, spuId: id, unionId: id, skuId: '' }]
  })

  return {
    showCoupon,
    commodityInfo,
    couponTypes,
    totalDiscountAmount,
    payAmount,
    onPick: (groups: CouponSubjectGroup[]) => (picked.value = groups),
    getCouponInfos: () => couponInfosOf(couponTypes.value),
  }
}
