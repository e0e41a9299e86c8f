/*
 * Works out the sums and the fee rate of a refund from its record and the rule it falls under.
 * Without a rule that has a `chargeModel` there is no rate, and the fee is 0.
 */
import type { RefundModeRecord } from '@/core/apis/enjoy/refund-modes'
import type { EnjoyRefundRecord } from '@/core/apis/enjoy/refunds'
import { RefundInitiator } from '@/core/enums/enjoy-order'

export const isByUser = ({ source }: EnjoyRefundRecord) => source === RefundInitiator.User

/**
 * Compared with undefined because 0 is a valid `chargeModel` and would fail a test for truth.
 */
const hasFee = (mode?: RefundModeRecord) => mode?.chargeModel !== undefined

/** For `refund-sums`: only what a user asks for himself costs him something. */
export function refundSumsOf(refund: EnjoyRefundRecord, mode?: RefundModeRecord) {
  const { refundOriginalMoney = 0, refundDiscountMoney = 0, refundMoney: returned = 0 } = refund
  // Without `applied` and `fee` the result holds the returned sum alone.
  return isByUser(refund) ? { applied: refundOriginalMoney, fee: hasFee(mode) ? refundDiscountMoney : 0, returned } : { returned }
}

export const refundFeeOf = ({ refundFeeRate }: EnjoyRefundRecord, mode?: RefundModeRecord) =>
  hasFee(mode) ? { rate: refundFeeRate } : undefined
