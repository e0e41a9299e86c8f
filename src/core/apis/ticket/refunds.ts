import { refundReasonOptions, scenicRefundTypeOptions } from '@/core/enums/scenic-refund'
import { labelOf } from '@/core/enums/tables'
import { placing, quiet } from '../calls'
import { ask, send, type Id } from './call'
import type { RefundFeeRuleRow } from './product-record'

const path = '/order/client/scenic/order/refund'

export interface RefundCheck {
  hasPartialCheck?: boolean
  hasSuccessFulRefund?: boolean
  sysCurrentTime?: string
}

/** Whether a refund may be applied for now. */
export const checkScenicRefundOrder = (orderId: Id) => send<RefundCheck>(`${path}/order/check`, { orderId }, quiet)

export const queryScenicRefundFeeInfo = (orderId: Id) =>
  ask<RefundFeeRuleRow[]>(`${path}/refundFeeInfo`, { orderId })

export interface RefundApplyBody {
  orderId: Id
  /** Empty for the whole order. */
  orderItemList: string[]
  reasonType?: string | number
  reason: string
  imageUrls: string[]
  /** Fen, like the fee. */
  refundApplyMoney: number
  refundFee: number
  refundFeeRate: number
}

/** The orders that stand in the way of a refund; the data of its refusal. */
export interface RelatedOrders {
  orderCount?: number
  orderCheckDTOS?: { orderId: string; productName?: string; status?: number }[]
}

/** The answer's data is the id of the refund. */
export const applyScenicOrderRefund = (application: RefundApplyBody) =>
  send<string>(`${path}/orderRefundApply`, application, placing)

/** An application for a refund, as its order keeps it. Money is fen. */
export interface RefundApplication {
  orderId?: string
  refundId?: string
  sourceName?: string
  source?: number
  quantity?: number
  customizedRefundFlag?: number
  paidPrice?: number
  refundApplyMoney?: number
  refundFee?: number
  refundMoney?: number
  /** A `RefundFeeType`. */
  refundFeeType?: number
  /** The same in some answers. */
  ERefundFeeType?: number
  /** Per cent; absent where no rule holds. */
  refundFeeRate?: number
  /** A `RefundFeeFlag`. */
  refundFeeFlag?: number
  enableSameDayRules?: number
  /** A `RefundReasonCode`. */
  reasonType?: number
  reason?: string
  imageUrls?: string[]
  refuseReason?: string
  refundReqType?: number
  refundApplyTime?: string
  /** A `RefundRecordStatus`. */
  status?: number
  newStatusName?: string
}

export interface ScenicRefundInfo {
  orderId?: string
  refundId?: string
  /** "YYYY-MM-DD". */
  useStartTime?: string
  productVO?: { name?: string; productCoverUrl?: string; visitorRequiredFlag?: number }
  refundApply?: RefundApplication
  refundFeeRuleDTOS?: RefundFeeRuleRow[]
  orderRefundApplyItemList?: { orderItemId?: string; name?: string; cardType?: number; cardNo?: string }[]
  orderRefundDealHistoryList?: {
    title?: string
    content?: string
    status?: number
    sysContent?: string
    operateTime?: string
  }[]
}

export async function queryScenicRefundInfo(query: { orderId: Id; refundId: Id }) {
  const info = await ask<ScenicRefundInfo>(`${path}/info`, query)
  return { ...info, useStartTime: info.useStartTime?.slice(0, 10), refundStatusText: info.refundApply?.newStatusName }
}

export type ScenicRefundRecord = Awaited<ReturnType<typeof queryScenicRefundRecords>>[number]

/** The refunds of an order, with the texts that their page shows. */
export const queryScenicRefundRecords = async (orderId: Id) =>
  ((await ask<RefundApplication[]>(`${path}/queryRefundApplyByOrderId`, { orderId })) ?? []).map((record) => ({
    ...record,
    statusText: record.newStatusName,
    reason: Number(record.reasonType) ? labelOf(refundReasonOptions, record.reasonType) : record.reason,
    __refundReqType: labelOf(scenicRefundTypeOptions, record.refundReqType),
  }))
