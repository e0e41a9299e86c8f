/*
 * Words the times, states and purchaser of a stub for display. The source channel and the stub's
 * time rule decide which time is shown, and formatTimeRange writes it. The status comes from the
 * counts of rights alone, and isOnItsWay follows it.
 */
import dayjs from 'dayjs'
import type { RightsCounts, StubTimes } from '@/core/apis/ticket-wallet'
import { BenefitStatus, TicketSourceChannel, ticketRootTypeOf } from '@/core/enums/ticket-wallet'
import { maskMiddle, maskPurchaserName } from '@/core/utils/mask'

/** What the wallet says of stubs and activities. */

/** The end says only what differs: "2026-05-01 09:00 - 18:00". */
export function formatTimeRange(start?: string, end?: string, separator = '-'): string {
  if (!start) return ''
  // dayjs(undefined) means now, so `to` may only be used after the check for a missing end.
  const [from, to] = [dayjs(start), dayjs(end)]
  const text = from.format('YYYY-MM-DD HH:mm')
  if (!end) return text
  // From 2025-05-01 09:00 to 2025-05-03 18:00 the day differs but not the year, so the end reads
  // "05-03 18:00".
  const pattern = from.isSame(to, 'day') ? 'HH:mm' : from.isSame(to, 'year') ? 'MM-DD HH:mm' : 'YYYY-MM-DD HH:mm'
  return `${text} ${separator} ${to.format(pattern)}`
}

/**
 * A missing channel or a list such as '1,2' becomes NaN, which equals nothing, so neither counts
 * as uploaded.
 */
export const isUploaded = (channel?: number | string) => Number(channel) === TicketSourceChannel.offline

/** The time that counts for a stub, and what it is called. */
export function ticketTime(stub: StubTimes, channel?: number | string): { label: string; text: string } {
  if (isUploaded(channel)) return { label: '上传时间', text: formatTimeRange(stub.orderCheckTime) }
  if (stub.exchangeTimeRule === 1) return { label: '核销时间', text: formatTimeRange(stub.orderCheckTime) }
  const label = ticketRootTypeOf(stub.ticketRootType)?.timeText ?? '行程时间'
  return { label, text: formatTimeRange(stub.orderTripStartTime, stub.orderTripEndTime) }
}

/** One that is under way comes before one that failed. */
export function ticketRootStatus({ issuedRightsCount = 0, failedRightsCount = 0, pendingRightsCount = 0 }: RightsCounts): BenefitStatus {
  if (pendingRightsCount > 0) return BenefitStatus.loading
  if (failedRightsCount > 0) return BenefitStatus.fail
  // Three zeros mean that nothing has been decided yet, so they read as loading.
  return issuedRightsCount > 0 ? BenefitStatus.success : BenefitStatus.loading
}

export const isOnItsWay = (counts: RightsCounts) => ticketRootStatus(counts) === BenefitStatus.loading

/**
 * Trimming removes the joining blank when one of the two parts is empty.
 */
export const purchaserText = (name?: string, idCard?: string) => `${maskPurchaserName(name)} ${maskMiddle(idCard)}`.trim()
