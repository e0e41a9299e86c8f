import type { RefundApplication } from '@/core/apis/scenic/refunds'
import { RefundFeeFlag, RefundFeeType } from '@/core/enums/scenic-refund'

/** What the records and the detail of a refund say of its money. */
export const refundSumsOf = ({ paidPrice = 0, refundApplyMoney = 0, refundFee = 0, refundMoney = 0 }: RefundApplication) => ({
  paid: paidPrice,
  applied: refundApplyMoney,
  fee: refundFee,
  returned: refundMoney,
})

/** Nothing where no rule held. */
export function refundFeeOf({ refundFeeType, ERefundFeeType, refundFeeRate: rate, refundFeeFlag }: RefundApplication) {
  if ((refundFeeType ?? ERefundFeeType) === RefundFeeType.noFee || rate === undefined) return undefined
  return { rate, isFree: refundFeeFlag === RefundFeeFlag.yesButZero }
}
