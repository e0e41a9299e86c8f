import type { RefundChargeModel, RefundFeeKind, RefundStepType } from '@/core/enums/enjoy-order'
import { asksForPatience } from '@/core/service/server-message'
import { dataOrNone, dataOrReject } from '../answers'
import { encrypted, quiet } from '../calls'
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

/** A refusal says the same: an order without a rule goes back all the same. A busy service says nothing. */
export async function queryRefundModeByOrder(orderId: string): Promise<RefundModeRecord> {
  const answer = await send<RefundModeRecord>('/order/client/order/queryTicketRefundModeEncrypt', { orderId }, { ...encrypted, ...quiet })
  return orNone(asksForPatience(answer.message ?? answer.msg) ? dataOrReject(answer) : dataOrNone(answer))
}
