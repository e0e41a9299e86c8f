import { FoodOrderStatus, foodOrderStatusLabels, foodRefundStatusLabels } from '@/core/enums/food-order'

/** An order of a meal as the lists tell it. */
export interface FoodOrderRow {
  id?: string
  uniqueId?: string
  sellerId?: string
  sellerName?: string
  /** A `FoodTakeoutType`. */
  takeoutType?: number | string
  /** A `FoodOrderStatus`. */
  orderStatus?: number
  /** Of refunds, which have no order status. */
  salesStatus?: number
  /** Milliseconds left to pay. */
  creditTime?: number
  /** How many of it, where the list tells. */
  num?: number
  items?: { itemName?: string; orderCoverUrl?: string }[]
  orderCoverUrl?: string
  salesCoverMainUrl?: string
  orderExpireTime?: string
  expireDate?: string
  /** Yuan. */
  paymentPrice?: number
  returnAmount?: number
  orderTime?: string
  createTime?: string
}

/** The services cancel an unpaid order a moment after its time is up. */
export function foodOrderStatus({ orderStatus, creditTime }: FoodOrderRow): number | undefined {
  const isUp = typeof creditTime === 'number' && creditTime <= 1000
  return isUp && orderStatus === FoodOrderStatus.pending_pay ? FoodOrderStatus.canceled : orderStatus
}

export function foodOrderStatusText(order: FoodOrderRow): string {
  const status = foodOrderStatus(order)
  return (status ? foodOrderStatusLabels[status] : foodRefundStatusLabels[order.salesStatus ?? '']) ?? ''
}

const over: (number | undefined)[] = [
  FoodOrderStatus.canceled,
  FoodOrderStatus.expired,
  FoodOrderStatus.pending_evaluate,
  FoodOrderStatus.pending_reply_evaluate,
  FoodOrderStatus.completed,
  FoodOrderStatus.closed,
]
export const isFoodStatusActive = (status?: number) => !over.includes(status)

export const canDeleteFoodOrder = (status?: number) => status === FoodOrderStatus.canceled || status === FoodOrderStatus.closed

export const hasFoodInvoice = (status?: number) => status === FoodOrderStatus.completed || status === FoodOrderStatus.refund
