/*
 * Keeps what was bought with a stored order next to it, in a WeakMap keyed by the order object. An
 * order without an entry gets one made up from its own fields on first reading, and that same
 * object is handed out from then on, so changes to its refunds last. The status of a ticket is
 * then derived from those refunds, the order's state and the clock.
 */
import { EnjoyOrderStatus } from '../../src/core/enums/enjoy-order'
import { idNumber } from '../contacts/records'
import type { Deduction } from '../coupons/wallet'
import { dateTime } from '../lib/dates'
import { shares } from '../scenic/orders/prices'
import { sumOf, type StoredOrder } from '../user-orders/store'
import { findPerformance, performances, type Performance, type SeatKind } from './goods.data'

export interface Viewer {
  name: string
  phone: string
  cardNo: string
}

export interface Refund {
  refundId: string
  itemIds: string[]
  reason: string
  money: number
  fee: number
  rate: number
  appliedAt: number
  refuseReason?: string
}

/** What was bought with an order of a show. */
export interface Purchase {
  show: Performance
  seat: SeatKind
  day: string
  session?: { beginTime: string; endTime: string }
  buyer: { name: string; phone: string }
  items: (Viewer & { orderItemId: string; paidPrice: number })[]
  deductions: Deduction[]
  refunds: Refund[]
}

/**
 * Keys are compared by identity, so a copy of an order would not find its purchase; entries vanish
 * once the order itself is no longer referenced.
 */
const purchases = new WeakMap<StoredOrder, Purchase>()

/**
 * Splits the sum into one share per viewer and numbers the tickets from 1, so the second ticket of
 * an order has its orderId followed by 2.
 */
export const itemsOf = (orderId: string, viewers: Viewer[], sum: number) =>
  shares(sum, viewers.length).map((paidPrice, at) => ({ ...viewers[at]!, orderItemId: `${orderId}${at + 1}`, paidPrice }))

const names = ['杨小雨', '龙山', '杨小满']
const returned: number[] = [EnjoyOrderStatus.Refunding, EnjoyOrderStatus.ToBeRefund, EnjoyOrderStatus.Refunded, EnjoyOrderStatus.RefundFail]

/** Orders that were there from the start. */
function sample(order: StoredOrder): Purchase {
  const { orderId, quantity, placedAt, state, goods } = order
  const show = findPerformance(goods.id) ?? performances[0]!
  const viewers = Array.from({ length: quantity }, (_, at) => ({
    name: names[at % names.length]!,
    phone: `1380000010${at}`,
    cardNo: idNumber('520102', '1990-04-12', at + 1),
  }))
  const money = sumOf(order)
  const items = itemsOf(orderId, viewers, money)
  // Covers all tickets without a fee, applied for one hour after placing. It is built for every
  // sample but used only if the order's state is in returned.
  const refund = { refundId: `${orderId}8`, itemIds: items.map(({ orderItemId }) => orderItemId), reason: '计划有变/拍错，不想去了', money, fee: 0, rate: 0, appliedAt: placedAt + 3_600_000 }
  return {
    show,
    seat: show.seats[0]!,
    day: dateTime(placedAt + 72 * 3_600_000).slice(0, 10),
    session: { beginTime: '20:00:00', endTime: '21:30:00' },
    buyer: { name: '杨小雨', phone: '13800000001' },
    items,
    deductions: [],
    refunds: returned.includes(state) ? [{ ...refund, refuseReason: state === EnjoyOrderStatus.RefundFail ? '已过可退时间' : undefined }] : [],
  }
}

/**
 * Storing the sample matters: without it each call would build a new one and lose refunds added to
 * the last.
 */
export function purchaseOf(order: StoredOrder): Purchase {
  const purchase = purchases.get(order) ?? sample(order)
  purchases.set(order, purchase)
  return purchase
}

export const keepPurchase = (order: StoredOrder, purchase: Purchase) => void purchases.set(order, purchase)

/** So long a merchant thinks about it. */
export const refundPause = 10_000

/**
 * Repaid needs three things: no refusal, an order that is not itself waiting for its refund, and
 * the full pause elapsed. At 9,999 ms after applying it is false, at 10,000 ms true.
 */
export const isRepaid = (order: StoredOrder, { appliedAt, refuseReason }: Refund) =>
  !refuseReason && order.state !== EnjoyOrderStatus.ToBeRefund && order.state !== EnjoyOrderStatus.Refunding && appliedAt + refundPause <= Date.now()

/** Tickets go back one by one, also while their order lives on. */
export function itemStatus(order: StoredOrder, orderItemId: string): number {
  // Refused refunds are passed over, so such a ticket falls back to the order's state unless
  // another refund covers it.
  const refund = purchaseOf(order).refunds.find(({ itemIds, refuseReason }) => !refuseReason && itemIds.includes(orderItemId))
  if (!refund) return order.state
  return isRepaid(order, refund) ? EnjoyOrderStatus.Refunded : EnjoyOrderStatus.ToBeRefund
}
