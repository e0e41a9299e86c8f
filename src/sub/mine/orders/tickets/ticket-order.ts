import type { TicketOrder } from '@/components/orders/ticket-orders/ticket-order-actions'
import { readRecord } from '@/core/utils/json'

/** A ticket order as the lists tell it. Money is fen. */
export interface TicketOrderRow {
  id?: string
  orderId?: string
  storeName?: string
  productId?: string
  productName?: string
  url?: string
  playTime?: string
  num?: number
  price?: number
  /** An `OrderStatus`. */
  initStatus?: number
  orderTime?: string
  /** The service's clock. */
  systemDate?: string
  refundable?: boolean | number
  refundCount?: number
  isPartialRefund?: boolean | number
  /** A `TicketFlag`; counts only where `orderInfo` is missing. */
  expireAllowRefund?: number
  resourcesSkuId?: string
  ticketPlatform?: number
  /** JSON texts. */
  orderInfo?: unknown
  extendInfo?: unknown
}

/** The same as its actions know it. */
export function ticketOrderOf(row: TicketOrderRow): TicketOrder {
  const info = readRecord<{ expireAllowRefund: number }>(row.orderInfo)
  const isTold = Object.keys(info).length > 0
  return {
    ...row,
    orderId: row.id ?? row.orderId ?? '',
    refundOrderId: row.orderId,
    status: row.initStatus,
    expireAllowRefund: isTold ? info.expireAllowRefund : row.expireAllowRefund,
    count: row.num ?? 0,
    shopName: row.storeName,
    pictureUrl: row.url,
    playDate: row.playTime,
    scenicId: readRecord<{ scenicId: string }>(row.extendInfo).scenicId ?? '',
  }
}
