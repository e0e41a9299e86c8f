import { discountOf } from '@/components/orders/order-form/coupons'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import type { HotelOrderMoney } from '@/core/apis/hotel/orders'

/** What an order says of its money; `price` is fen before coupons. */
export function orderMoney(price: number, coupons: OrderCoupon[]): HotelOrderMoney {
  const couponAmount = discountOf(coupons)
  return {
    itemMoney: String(Math.max(0, price - couponAmount)),
    couponAmount,
    userCouponList: coupons.map(({ userCouponId, couponId, discountAmount }) => ({ userCouponId, couponId, couponAmount: discountAmount })),
  }
}
