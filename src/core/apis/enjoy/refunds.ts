import { EnjoyRefundStatus, enjoyRefundStatusOptions, refundInitiatorOptions, type EnjoyRefundReasonType } from '@/core/enums/enjoy-order'
import { maskCardNo, maskOrderPhone } from '@/core/utils/mask'
import { encrypted, placing, quiet } from '../calls'
import { askEncrypted, send } from './call'

/** Tickets of shows that go back. Money is fen. */
export interface EnjoyRefundApplyBody {
  orderId: string
  orderItemIds: string[]
  reason: string
  reasonType: EnjoyRefundReasonType
  /** What comes back, the fee taken off. */
  refundMoney: number
}

/** For an order placer: the application's id, or the reason why not. */
export const applyEnjoyRefund = (data: EnjoyRefundApplyBody) =>
  send<string>('/order/client/refund/applyEncrypt', data, { ...encrypted, ...placing })

interface RefundAnswer {
  refundId: string
  orderId?: string
  refundTicketFlow?: string
  /** A `RefundInitiator`. */
  source?: number
  /** An `EnjoyRefundStatus`. */
  status?: number
  reason?: string
  refuseReason?: string
  refundApplyTime?: string
  /** Asked for, kept of it, and given back. */
  refundOriginalMoney?: number
  refundDiscountMoney?: number
  refundMoney?: number
  /** Per cent. */
  refundFeeRate?: number
  refundQuantity?: number
}

/** The seller or the bank is still at it. */
const openStates: (number | undefined)[] = [EnjoyRefundStatus.Apply, EnjoyRefundStatus.Agree]

function withTexts<T extends RefundAnswer>(refund: T) {
  const { label: statusText, badge } = enjoyRefundStatusOptions.find(({ value }) => value === refund.status) ?? {}
  const sourceName = refundInitiatorOptions.find(({ value }) => value === refund.source)?.label
  return { ...refund, sourceName, statusText, badge, isRejected: refund.status === EnjoyRefundStatus.Reject, isOpen: openStates.includes(refund.status) }
}

export type EnjoyRefundRecord = ReturnType<typeof withTexts<RefundAnswer>>

export const queryEnjoyRefundRecords = (orderId: string) =>
  askEncrypted<RefundAnswer[] | undefined>('/order/client/refund/queryRefundRecordListEncrypt', { orderId }, quiet).then((refunds) =>
    (refunds ?? []).map(withTexts),
  )

interface RefundProgress extends RefundAnswer {
  belongMerchantName?: string
  productUrl?: string
  productName?: string
  productTicketName?: string
  /** Not tied to viewers. */
  isCustomRefund?: boolean
  refundApplyItemList?: { name?: string; phone?: string; cardNo?: string }[]
  refundOperationRecords?: { nodeTitle?: string; nodeDesc?: string; nodeOperateTime?: string }[]
}

export async function queryEnjoyRefundProgress(refundId: string) {
  const refund = await askEncrypted<RefundProgress>('/order/client/refund/getRefundProgressDetailEncrypt', { refundId }, quiet)
  const viewers = (refund.refundApplyItemList ?? []).map((viewer) => ({
    ...viewer,
    __phone: maskOrderPhone(viewer.phone),
    __cardNo: maskCardNo(viewer.cardNo),
  }))
  return { ...withTexts(refund), refundApplyItemList: viewers }
}
