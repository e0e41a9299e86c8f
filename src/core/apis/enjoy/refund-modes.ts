import type { RefundChargeModel, RefundFeeKind, RefundStepType } from '@/core/enums/enjoy-order'
import { ask, askEncrypted, type Id } from './call'

export interface RefundStep {
  id?: Id
  /** Before the show begins. */
  startMinutes?: number
  endMinutes?: number
  startTime?: string
  endTime?: string
  feeType?: RefundFeeKind
  /** Per cent. */
  feeValue?: number
}

/** What is kept of a ticket that goes back. */
export interface RefundModeRecord {
  returnRule?: string
  /** Nothing is kept without it. */
  chargeModel?: RefundChargeModel
  /** Per cent. */
  unifyFeeValue?: number
  stepType?: RefundStepType
  stepRules?: RefundStep[]
}

/** An empty answer says that there is no fee. */
const orNone = (mode?: RefundModeRecord): RefundModeRecord => mode ?? {}

export const queryRefundModeByTicket = (productTicketId: Id) =>
  ask<RefundModeRecord | undefined>('/product/product/ticket/queryTicketRefundMode', { productTicketId }).then(orNone)

export const queryRefundModeByOrder = (orderId: string) =>
  askEncrypted<RefundModeRecord | undefined>('/order/client/order/queryTicketRefundModeEncrypt', { orderId }).then(orNone)
