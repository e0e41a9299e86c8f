/*
 * Codes and captions for what follows a hotel stay or order: reviews, refund records and the side
 * that started a refund. The tables are plain lookups from a numeric code to its text.
 */
import { makeEnum } from './make-enum'
import { byCode } from './tables'

/** How a guest's review stands. */
export const HotelCommentStatus = makeEnum({ pendingReview: 1, approved: 2, locked: 3, illegalContent: 4, shielded: 5, reviewFailed: 6 })

export const hotelCommentStatusText = byCode({
  [HotelCommentStatus.pendingReview]: '待审核',
  [HotelCommentStatus.approved]: '审核通过',
  [HotelCommentStatus.locked]: '锁定',
  [HotelCommentStatus.illegalContent]: '已拒绝',
  [HotelCommentStatus.shielded]: '屏蔽',
  [HotelCommentStatus.reviewFailed]: '审核未通过',
})

/**
 * Two groups with a gap: 0 to 2 concern the application, 10 to 12 the refund itself. The first
 * code is 0, so a truthiness test would miss a fresh application.
 */
export const HotelRefundRecordStatus = makeEnum({
  REFUND_APPLY: 0,
  REFUND_REJECT: 1,
  CANCEL_REFUND_APPLY: 2,
  REFUNDING: 10,
  REFUND_FAIL: 11,
  REFUND_SUCCESS: 12,
})

export const hotelRefundStatusLabels = byCode({
  [HotelRefundRecordStatus.REFUND_APPLY]: '退款',
  [HotelRefundRecordStatus.REFUND_REJECT]: '退款驳回',
  [HotelRefundRecordStatus.CANCEL_REFUND_APPLY]: '取消退款申请',
  [HotelRefundRecordStatus.REFUNDING]: '退款中',
  [HotelRefundRecordStatus.REFUND_FAIL]: '退款失败',
  [HotelRefundRecordStatus.REFUND_SUCCESS]: '退款成功',
})

/** The side that began a refund. */
export const HotelRefundInitiator = makeEnum({ USER: 1, OPERATOR: 2, MERCHANT: 3 })
export const hotelRefundInitiatorLabels = byCode({ 1: '用户', 2: '系统', 3: '商家' })
/**
 * Shares its keys with the table above, written as bare numbers: code 3 gives 商家 there and 发起
 * here. A new initiator needs an entry in both.
 */
export const hotelRefundInitiatorVerbs = byCode({ 1: '申请', 2: '自动', 3: '发起' })
