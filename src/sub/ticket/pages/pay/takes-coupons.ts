/*
 * Decides whether a ticket takes coupons, and describes it as goods for them. `couponGoods` asks
 * `takesCoupons` first and gives an empty list on a no.
 */
import type { CouponCommodity } from '@/core/apis/coupons'
import type { ScenicProductDetail } from '@/core/apis/ticket/products'
import { BusinessType } from '@/core/enums/business-type'
import { CommissionRatioFlag, SettlementType, TicketProductType } from '@/core/enums/scenic'

/** What a QR code that led to a spot says of its coupons. */
interface QrEntry {
  scenicId: string
  isShowCoupon: boolean
}

/**
 * The element type admits undefined so that a missing `productType` can be looked up; it excludes
 * nothing.
 */
const withoutCoupons: (number | undefined)[] = [TicketProductType.staff, TicketProductType.staffFamily]

export function takesCoupons(detail: ScenicProductDetail, qrEntry: QrEntry): boolean {
  const { belongScenicId, commissionRatioFlag, settlementType, currentPrice = 0, productType } = detail
  // A missing price counts as 0, so a ticket without one takes no coupons, just like a free one.
  if (!belongScenicId || currentPrice <= 0 || withoutCoupons.includes(productType)) return false
  if (commissionRatioFlag === CommissionRatioFlag.open && settlementType === SettlementType.price) return false
  // A code that hides coupons does so for its own spot: with '1001' it blocks tickets of '1001',
  // not of '1002'. Both ids are compared as text.
  return qrEntry.isShowCoupon || String(qrEntry.scenicId) !== String(belongScenicId)
}

/** For the coupons; nothing where the ticket takes none. */
export function couponGoods(detail: ScenicProductDetail, number: number, qrEntry: QrEntry): CouponCommodity[] {
  if (!takesCoupons(detail, qrEntry)) return []
  const { id = '', categoryId, currentPrice: price = 0, subMchId: shopId } = detail
  return [{ businessId: String(BusinessType.Scenic), categoryId, number, price, shopId, spuId: id, unionId: id, skuId: '' }]
}
