import type { HotelOrderMoney } from '@/core/apis/hotel/orders'
import { couponInfosOf, discountOf } from '@/components/orders/order-form/coupons'
import type { CouponSubjectGroup } from '@/components/coupons/confirm-order-use-coupon/groups'

/** What an order says of its money; `price` is fen before coupons. */
export const orderMoney = (price: number, groups: CouponSubjectGroup[]): HotelOrderMoney => ({
  itemMoney: String(Math.max(0, price - discountOf(groups))),
  couponAmount: discountOf(groups),
  userCouponList: couponInfosOf(groups).map(({ userCouponId, couponId, discountAmount }) => ({ userCouponId, couponId, couponAmount: discountAmount })),
})
