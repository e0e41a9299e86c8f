import dayjs from 'dayjs'
import type { CanUseDate, ScenicProductDetail, StaffCheckResult, TicketSession } from '@/core/apis/ticket/products'
import { TicketPlatform } from '@/core/enums/scenic-order'

/** The first `count` entries; one that was chosen further back follows the first `kept` of them. */
export function chipsOf<T>(entries: T[], chosen: T | undefined, count: number, kept = count): T[] {
  const first = entries.slice(0, count)
  return chosen === undefined || first.includes(chosen) ? first : [...entries.slice(0, kept), chosen]
}

/** By the server's clock; only one ticket system tells for certain that a session is full. */
export function isSessionClosed({ surplusNum, sysDateTime, endTime }: TicketSession, date: string, { channelType }: ScenicProductDetail) {
  if (channelType === TicketPlatform.gyzh && Number(surplusNum) <= 0) return true
  return Boolean(sysDateTime) && !dayjs(sysDateTime).isBefore(`${date} ${endTime}`)
}

/** The day of an employee's order, the only one for his relatives. */
export const joinedDays = (days: CanUseDate[], { useStartTime }: StaffCheckResult) =>
  days.filter(({ canUseDate }) => canUseDate === useStartTime?.slice(0, 10))

export const joinedSessions = (sessions: TicketSession[], { orderProductAttribute: visit }: StaffCheckResult) =>
  sessions.filter(({ beginTime, endTime }) => beginTime === visit?.periodStartTime && endTime === visit.periodEndTime)
