/*
 * Describes the body with which a scenic order is placed: product, time, purchaser, visitors and
 * chosen coupons; these are types only, so nothing is checked here.
 */
import type { ChosenCoupon } from '../../coupons/wallet'

export interface Visitor {
  id?: string
  name: string
  phone?: string
  cardId: string
  cardType: string
}

/** What the pay page sends. */
export interface PlaceOrder {
  productId: string
  quantity: number
  useStartTime: string
  periodId: string
  purchaserName: string
  purchaserPhone: string
  purchaserCardNo: string
  purchaserIdentifyType: string
  orderPersonList: Visitor[]
  couponInfos: ChosenCoupon[]
}
