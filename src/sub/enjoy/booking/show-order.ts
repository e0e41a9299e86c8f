/*
 * Turns what was chosen for a show into either the first reason why it can't be ordered or the
 * body of the order. The choice holds the session, ticket, quantity and viewers; limits and the
 * number of people come from the ticket rules. The check and the body are separate steps, and the
 * body repeats only the test for a ticket.
 */
import type { ActivityOrderBody, ShowTicket } from '@/core/apis/enjoy/placing'
import type { OrderCoupon } from '@/core/apis/coupon-record'
import type { GuestOption } from '@/components/forms/guests/guests'
import { SessionConsume } from '@/core/enums/enjoy'
import type { PurchaserInfo } from '../purchaser'
import { isForSeveral, maxTicketQuantity, minTicketQuantity, viewersOf, type SessionOption } from './tickets'

export interface ShowChoice {
  productId: string
  date: string
  session?: SessionOption
  /** Nothing when what was chosen is gone; `missing` says so. */
  ticket?: ShowTicket
  missing?: string
  quantity: number
  viewers: GuestOption[]
}

/** A ticket for several people takes all of them. */
export const groupText = (ticket: ShowTicket, quantity: number) =>
  `已选${quantity}张票，需选择${viewersOf(ticket, quantity)}位实名观演人`

/** What still keeps the order from being placed. */
export function obstacleTo({ date, session, ticket, missing, quantity, viewers }: ShowChoice): string | undefined {
  // Comes first, because the limits below are read from the ticket.
  if (!ticket) return missing ?? '当日没有可购买的票，请选择其他日期'
  const [least, most] = [minTicketQuantity(ticket), maxTicketQuantity(ticket)]
  const needed = viewersOf(ticket, quantity)
  if (!date) return '请选择游玩日期'
  if (ticket.sessionConsume === SessionConsume.Yes && !session) return '请选择游玩时间'
  // Tested before the counts, so that an empty list gets its own message.
  if (!viewers.length) return '请选择观演人信息'
  if (viewers.length < least) return `至少购买${least}张票`
  if (quantity > most) return `最多购买${most}张票`
  // Two tickets for two people each need exactly 4 viewers; 3 or 5 are both refused.
  if (isForSeveral(ticket) && viewers.length !== needed) return groupText(ticket, quantity)
  // A set drops repeated card numbers, so it is smaller than the list as soon as two viewers share
  // one.
  if (new Set(viewers.map(({ cardId }) => cardId)).size < viewers.length) return '观演人证件号相同，请修改'
  return undefined
}

interface Buyer extends PurchaserInfo {
  purchaserOpenId: string
}

export function showOrderBody(choice: ShowChoice, buyer: Buyer, couponInfos: OrderCoupon[]): ActivityOrderBody | undefined {
  const { productId, date, session, ticket, quantity, viewers } = choice
  if (!ticket) return undefined
  const { beginTime = '', endTime = '' } = session ?? {}
  // A whole-day ticket has empty times and sends the bare date; a session from 19:30 sends
  // "2026-05-01 19:30:00".
  const at = (time: string) => (beginTime && endTime ? `${date} ${time}` : date)
  return {
    ...buyer,
    productId,
    productTicketId: ticket.id,
    quantity,
    orderItemDto: viewers.map(({ id, userId, name, cardType, cardId: cardNo, phone }) => ({ id, userId, name, cardType, cardNo, phone })),
    useStartTime: at(beginTime),
    useEndTime: at(endTime),
    ...(session ? { periodId: ticket.sessionId, periodStartTime: beginTime, periodEndTime: endTime } : {}),
    couponInfos,
  }
}
