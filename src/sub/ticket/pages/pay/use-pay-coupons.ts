/*
 * Derives from the ticket and the number bought whether coupons apply, what is left to pay, and
 * how the order is described to the coupon service. The values are computed from getters, so they
 * follow a ticket that loads later.
 */
import { computed } from 'vue'
import type { CouponCommodity } from '@/core/apis/coupons'
import type { ScenicProductDetail } from '@/core/apis/ticket/products'
import { useOrderCoupons } from '@/components/orders/order-form/coupons'
import { BusinessType } from '@/core/enums/business-type'
import { useQRcodeStore } from '@/core/stores/qrcode'
import { takesCoupons } from './takes-coupons'

/** What the order costs with the coupons that are picked for it. Money is fen. */
export function usePayCoupons(detail: () => ScenicProductDetail | undefined, buyNumber: () => number) {
  const qrEntry = useQRcodeStore()
  const showCoupon = computed(() => takesCoupons(detail() ?? {}, qrEntry))
  const coupons = useOrderCoupons(() => showCoupon.value)
  // Two tickets at 5000 with a discount of 1000 cost 9000.
  const payAmount = computed(() => (detail()?.currentPrice ?? 0) * buyNumber() - coupons.discount.value)

  // `price` is for one ticket; the quantity goes separately in `number`.
  const commodityInfo = computed((): CouponCommodity[] => {
    const { id = '', categoryId, currentPrice = 0, subMchId } = detail() ?? {}
    const businessId = String(BusinessType.Scenic)
    return [{ businessId, categoryId, number: buyNumber(), price: currentPrice, shopId: subMchId, spuId: id, unionId: id, skuId: '' }]
  })

  return { ...coupons, showCoupon, commodityInfo, payAmount }
}
