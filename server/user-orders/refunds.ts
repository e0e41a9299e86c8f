/*
 * Records refunds and tells how far they are. A refund gets its time of answer and its outcome
 * when it is applied for; later its state is only read off the clock, so nothing has to update it.
 */
import { Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { refundPause } from './machine'
import { canHappen, happen } from './status'
import type { Order, Piece, Refund } from './order'

/** Giving orders back, as a whole or piece by piece: the seller thinks for a while, and refuses what has 拒绝 in its reason. */
export function giveBack(order: Order, pieces: readonly Piece[], application: Partial<Refund>, refusal?: string): Refund {
  const { reason = '' } = application
  // Each piece is checked by itself, since all of them count in the money; one that can't go back
  // stops the whole application.
  if (!pieces.length || !pieces.every((piece) => canHappen(order, 'refund', [piece]))) throw new Refusal(refusal ?? '当前订单不支持退款')
  const appliedAt = Date.now()
  const isRefused = reason.includes('拒绝')
  // A refusal at once leaves the pieces where they are; one that comes later lets them move first.
  const isOpen = !isRefused || order.line.refusesLater
  // The application may replace the defaults above it, even `money`, but not what stands below.
  // The second refund of order 8170 is 817082.
  const refund: Refund = {
    reasonType: '',
    imageUrls: [],
    fee: 0,
    feeRate: 0,
    money: pieces.reduce((sum, { paidPrice }) => sum + paidPrice, 0),
    ...application,
    reason,
    refundId: `${order.orderId}8${order.refunds.length + 1}`,
    orderItemIds: pieces.map(({ orderItemId }) => orderItemId),
    appliedAt,
    answeredAt: isOpen ? appliedAt + refundPause : appliedAt,
    refuseReason: isRefused ? '超过可退时间，商家不同意退款' : undefined,
  }
  // Comes before the refund is recorded, so a move that throws leaves no entry behind.
  if (isOpen) happen(order, 'refund', pieces)
  order.refunds.unshift(refund)
  return refund
}

export const refundedPieces = <Kind extends Piece>({ items }: { items: Kind[] }, { orderItemIds }: Refund) =>
  items.filter(({ orderItemId }) => orderItemIds.includes(orderItemId))

/**
 * Applied at 1000, it is open until 10999 and answered from 11000 on.
 */
export function refundState({ answeredAt, refuseReason }: Refund): 'applied' | 'repaid' | 'refused' {
  if (answeredAt > Date.now()) return 'applied'
  return refuseReason ? 'refused' : 'repaid'
}

/** What has become of it, the newest step first. */
export function refundSteps(refund: Refund) {
  const { appliedAt, answeredAt, refuseReason = '' } = refund
  const applied = { state: 'applied', title: '提交申请', content: '退款申请已提交，等待商家审核', time: dateTime(appliedAt) }
  const answers = {
    refused: { title: '商家拒绝退款', content: refuseReason },
    repaid: { title: '退款成功', content: '款项已原路退回，到账时间以银行为准' },
  }
  // Read once, so that the choice of steps and the answer shown can't differ if the time runs out
  // in between.
  const state = refundState(refund)
  return state === 'applied' ? [applied] : [{ state, ...answers[state], time: dateTime(answeredAt) }, applied]
}
