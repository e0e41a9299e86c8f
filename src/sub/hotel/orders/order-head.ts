/*
 * Turns the type and status numbers of an order into the head of its page. An unpaid order is the
 * only one with a time to pay, and its hint goes before that of a failed booking.
 */
import type { OrderHead } from '@/components/orders/order-page/order-page'
import { HotelOrderType } from '@/core/enums/hotel'
import { hotelOrderStatusClass, hotelOrderStatusText, isHotelOrderUnpaid, ThirdMallOrderStatus } from '@/core/enums/hotel-order'
import { hotelPayTimeLeft } from '@/core/orders/hotel-pay-time'

interface Order {
  /** A `HotelOrderType`. */
  orderType: number
  orderStatus: number
  refundStatus?: number
  orderTime?: string
}

/** How an order of any hotel system stands. */
export function orderHead(order: Order): OrderHead {
  const { orderType: type, orderStatus: status, refundStatus } = order
  const isUnpaid = isHotelOrderUnpaid(order)
  // HOT orders count their states by another enum, `HotOrderStatus`, so their numbers must not be
  // compared with this one.
  const isUnbooked = type !== HotelOrderType.HOT && status === ThirdMallOrderStatus.bookFail
  return {
    status: hotelOrderStatusText(type, status, refundStatus),
    tone: hotelOrderStatusClass(type, status, refundStatus),
    hint: isUnpaid ? '超时后，订单将自动取消' : isUnbooked ? '房费还没有退回，请申请退款' : undefined,
    payTime: isUnpaid ? hotelPayTimeLeft(order) : undefined,
  }
}
