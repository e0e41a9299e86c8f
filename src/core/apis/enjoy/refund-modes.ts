import type { RefundChargeModel, RefundFeeKind, RefundStepType } from '@/core/enums/enjoy-order'
import { dataOrNone } from '../answers'
import { encrypted } from '../calls'
import { ask, send, type Id } from './call'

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

/** So does a refusal: an order without a rule goes back all the same. */
export const queryRefundModeByOrder = (orderId: string) =>
  send<RefundModeRecord>('/order/client/order/queryTicketRefundModeEncrypt', { orderId }, encrypted).then(dataOrNone).then(orNone)
