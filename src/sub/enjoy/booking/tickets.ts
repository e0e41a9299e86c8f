import type { ShowSession, ShowTicket } from '@/core/apis/enjoy/placing'
import { EnjoyTicketType, RepertoryType, TicketValidityType } from '@/core/enums/enjoy'
import { provinceClock } from '@/core/utils/date'

export interface SessionOption extends ShowSession {
  /** Its id and time: others may come or go before it. */
  value: string
  label: string
  disabled: boolean
}

/** What can be chosen on a day: its sessions, then tickets that are good all day. Those without tickets are left out. */
export function sessionOptions(sessions: ShowSession[], date: string, now = provinceClock()): SessionOption[] {
  const sold = sessions.filter(({ productTickets }) => productTickets?.length)
  const timed = sold
    .filter(({ noSession }) => !noSession)
    .map((session) => {
      const { sessionId = '', beginTime = '', endTime = '' } = session
      return { ...session, value: `${sessionId} ${beginTime}`, label: `${beginTime.slice(0, 5)}~${endTime.slice(0, 5)}`, disabled: now.isAfter(`${date} ${endTime}`) }
    })
  const wholeDay = sold
    .filter(({ noSession }) => noSession)
    .map((session) => ({ ...session, beginTime: '', endTime: '', value: String(session.sessionId ?? ''), label: '全天', disabled: false }))
  return [...timed, ...wholeDay]
}

/** The one that was chosen, or none once it is gone. Before anybody has chosen, the next one to begin. */
export function sessionOf(sessions: SessionOption[], date: string, chosen?: string, now = provinceClock()): SessionOption | undefined {
  const open = sessions.filter(({ disabled }) => !disabled)
  if (chosen) return open.find(({ value }) => value === chosen)
  return open.find(({ beginTime }) => !beginTime || now.isBefore(`${date} ${beginTime}`))
}

/** In the same way the kind of ticket; the first one stands for itself only while it can be bought. */
export function ticketOf(tickets: ShowTicket[], chosen?: string): ShowTicket | undefined {
  const ticket = chosen ? tickets.find(({ id }) => id === chosen) : tickets[0]
  return ticket && canBuy(ticket) ? ticket : undefined
}

/** Sold at this moment: within its season, the hours of the day, and while it is good for anything. */
export function isOnSale(ticket: ShowTicket, now = provinceClock()): boolean {
  const { saltBeginTime, saltEndTime, payBeginTime, payEndTime, validityType, validityEndTime } = ticket
  const today = now.format('YYYY-MM-DD')
  const begins = [saltBeginTime, payBeginTime && `${today} ${payBeginTime}`]
  const ends = [saltEndTime, payEndTime && `${today} ${payEndTime}`, validityType === TicketValidityType.TimeRange && validityEndTime]
  return !begins.some((begin) => begin && now.isBefore(begin)) && !ends.some((end) => end && now.isAfter(end))
}

export const isSoldOut = ({ isResidualInventory }: ShowTicket) => !isResidualInventory

/** What has no price isn't free. */
export const canBuy = (ticket: ShowTicket) => ticket.currentPrice !== undefined && isOnSale(ticket) && !isSoldOut(ticket)

const stockOf = ({ repertoryType, productTotal = Infinity, stockDayNum = Infinity }: ShowTicket): number => {
  if (repertoryType === RepertoryType.Total) return productTotal
  if (repertoryType === RepertoryType.Day) return stockDayNum
  return repertoryType === RepertoryType.Both ? Math.min(productTotal, stockDayNum) : Infinity
}

export function maxTicketQuantity(ticket: ShowTicket): number {
  const { purchaseQuantiyAtMost, limitIdNum, idSaleNumber } = ticket
  const personal = limitIdNum === undefined || idSaleNumber === undefined ? Infinity : Math.max(0, limitIdNum - idSaleNumber)
  return Math.min(purchaseQuantiyAtMost || Infinity, personal, stockOf(ticket))
}

export const minTicketQuantity = ({ purchaseQuantiyAtLeast }: ShowTicket) => purchaseQuantiyAtLeast || 1

/** One ticket lets several people in. */
export const isForSeveral = ({ ticketType }: ShowTicket) => ticketType === EnjoyTicketType.Multiple

export const viewersOf = (ticket: ShowTicket, quantity: number) => quantity * (isForSeveral(ticket) ? (ticket.peopleNum ?? 1) : 1)
