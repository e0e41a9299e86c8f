/*
 * Sums an order up into at most two lines, adults first, counting its items or, where it has none,
 * its travellers.
 */
import type { RouteOrderDetail } from '@/core/apis/road/orders'
import { RouteTicketType } from '@/core/enums/route'
import { isAdultByIdCard } from '@/core/utils/id-number'

export interface TicketLine {
  kind: string
  /** Fen, of one. */
  price?: number
  count: number
}

/** Tickets of adults and of children, with the price of the last of each. */
export function ticketLines({ orderItemList = [], orderPersonList = [], productVO }: RouteOrderDetail): TicketLine[] {
  const adults: TicketLine = { kind: '成人票', price: productVO?.currentPrice, count: 0 }
  const children: TicketLine = { kind: '儿童票', price: productVO?.currentSecondPrice, count: 0 }
  for (const { orderType, currentPrice } of orderItemList) {
    // Whatever isn't a child's ticket counts as an adult's.
    const line = orderType === RouteTicketType.child ? children : adults
    line.count++
    // Replaces the product's price, which otherwise stays for orders counted by travellers.
    line.price = currentPrice
  }
  if (!orderItemList.length) {
    for (const { cardId, cardType } of orderPersonList) (isAdultByIdCard(cardId, cardType) ? adults : children).count++
  }
  // A group nobody belongs to is dropped, so an order with neither items nor travellers gives an
  // empty list.
  return [adults, children].filter(({ count }) => count > 0)
}
