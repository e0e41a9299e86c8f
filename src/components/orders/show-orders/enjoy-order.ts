import dayjs from 'dayjs'
import type { EnjoyOrderRow } from '@/core/apis/enjoy/order-rows'
import { EnjoyOrderStatus, EnjoyOrderType } from '@/core/enums/enjoy-order'
import { EnjoyProductTypeCode } from '@/core/enums/enjoy'
import { ParkEntryStatus } from '@/core/enums/order-status'

/** An order of a show, a visit or a refund, with what only some kinds have. */
export interface EnjoyCardRow extends Partial<EnjoyOrderRow> {
  refundId?: string
  name?: string
  productName?: string
  productTicketName?: string
  productUrl?: string
  coverPathEs?: string
  url?: string
  visitorCount?: number
  /** A free appointment, whose state is a `ParkEntryStatus`. */
  isReserve?: boolean | number
  initStatus?: number
  isEvaluate?: number
  completeTime?: string
  consumerDateTime?: string
  /** A `RefundRule`. */
  returnSet?: number
  productId?: string
  productTicketId?: string
  scenicId?: string
  type?: string
}

const reviewDays = 7

/** Reviews are open for a week after the visit. */
function isRecent(end?: string, now?: string): boolean {
  const since = end ? dayjs(now).diff(end) : 0
  return since > 0 && since < reviewDays * 86_400_000
}

export function canReviewEnjoyOrder(kind: number, order: EnjoyCardRow): boolean {
  const { status, systemDate, completeTime, isAppoEnded, isEvaluate, consumerDateTime } = order
  if (kind === EnjoyOrderType.Activity) return status === EnjoyOrderStatus.ToBeEvaluate && isRecent(completeTime, systemDate)
  return kind === EnjoyOrderType.Venue && Boolean(isAppoEnded) && isEvaluate !== 1 && isRecent(consumerDateTime, systemDate)
}

const unused: (number | undefined)[] = [ParkEntryStatus.notStarted, ParkEntryStatus.waitToPark]

export const canCancelVisit = (kind: number, { isAppoToBeUse, isReserve, initStatus }: EnjoyCardRow) =>
  kind === EnjoyOrderType.Venue && Boolean(isAppoToBeUse || (isReserve && unused.includes(initStatus)))

/** The codes by which reviews tell museums from exhibitions and shows. */
const reviewKinds: Readonly<Record<string, number | undefined>> = {
  [EnjoyProductTypeCode.Museums]: 3,
  [EnjoyProductTypeCode.Exhibitions]: 2,
}

export const reviewKindOf = (kind: number, type = '') => (kind === EnjoyOrderType.Activity ? 1 : reviewKinds[type.padStart(2, '0')])
