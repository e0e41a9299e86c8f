import type { Answer } from '../answers'
import { placing } from '../calls'
import { get, send } from './call'

/** Refunds of cars. Money is yuan. */
export interface TravelRefundRecord {
  refundOrderId: string
  orderNo?: string
  /** The side that asked for it; see `refundApplyPlatformOptions`. */
  applyPlatform?: number
  /** See `travelRefundStatusOptions`. */
  refundStatus?: number
  refundAmount?: number
  /** A `RefundReasonCode`. */
  refundReasonType?: number
  refundReason?: string
  refundUrls?: string[]
  refundApplyTime?: string
}

export interface TravelRefundDetail extends TravelRefundRecord {
  /** How many go back. */
  orderNum?: number
  refundRecord?: {
    /** See `travelRefundRecordStatusOptions`. */
    refundRecordStatus?: number
    createTime?: string
  }[]
}

export interface TravelRefundApplication {
  orderNo: string
  refundAmount: number
  refundReason: string
  refundReasonType: number
  refundUrls: string[]
}

export const queryTravelRefundRecords = (orderNo: string): Promise<TravelRefundRecord[]> =>
  get<TravelRefundRecord[]>('returnOrder/listRefundRecord', { orderNo })
    .then((records) => records ?? [])

export const queryTravelRefundDetail = (refundOrderId: string) =>
  get<TravelRefundDetail>('returnOrder/refundRecordDetail', { refundOrderId })

/** The user's own wish. */
export const applyTravelRefund = (application: TravelRefundApplication): Promise<Answer<string>> =>
  send('returnOrder/applyRefund', { ...application, applyPlatform: 5 }, placing)
