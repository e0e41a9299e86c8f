/*
 * Sorts the rows of a wallet into kinds and derives from the kind and the state of a row which
 * stamp it bears and whether coupons go with it. The kind must be known first, because the states
 * of the kinds come from different enums and a number means something only within its own. Both
 * lookups go through walletKindOf and are plain tables, so a new state needs an entry there.
 */
import type { EnjoyWalletRow } from '@/core/apis/enjoy/wallet'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import { EnjoyOrderStatus as Enjoy } from '@/core/enums/enjoy-order'
import { OrderStatus as Order, ParkEntryStatus as Visit } from '@/core/enums/order-status'

export type WalletKind = 'appointment' | 'ticket' | 'venue' | 'show' | 'film'

type Row = Pick<EnjoyWalletRow, 'businessType' | 'type' | 'isReserve' | 'initStatus'>

const enjoyKinds: Partial<Record<string, WalletKind>> = {
  [EnjoyProductType.Museums]: 'venue',
  [EnjoyProductType.Exhibitions]: 'venue',
  [EnjoyProductType.Activity]: 'show',
  [EnjoyProductType.Movie]: 'film',
}

/** Nothing for rows that the app doesn't know. */
export function walletKindOf(row: Row): WalletKind | undefined {
  // The presence of the field decides, not its value: a row with isReserve set to false is still
  // an appointment.
  if (row.businessType === BusinessType.Scenic) return 'isReserve' in row ? 'appointment' : 'ticket'
  // A row without a type looks up the empty key, finds no entry and gets no kind.
  return row.businessType === BusinessType.Entertainment ? enjoyKinds[row.type ?? ''] : undefined
}

type Seals = Readonly<Record<number, number | undefined>>

/** The picture of the stamp by the state of the order. */
const seals: Readonly<Record<WalletKind, Seals>> = {
  appointment: { [Visit.waitToPark]: 6, [Visit.enteredPark]: 9, [Visit.expired]: 10 },
  ticket: {
    [Order.ToBeRefund]: 4,
    [Order.Refunding]: 5,
    [Order.RefundFail]: 5,
    [Order.ToBeDraft]: 3,
    [Order.ToBeCheck]: 7,
    [Order.Completed]: 12,
    [Order.ToBeUse]: 7,
    [Order.Expired]: 10,
    [Order.ToBeEvaluate]: 8,
  },
  venue: { [Visit.notStarted]: 1, [Visit.waitToPark]: 1, [Visit.enteredPark]: 11, [Visit.ended]: 11, [Visit.expired]: 10 },
  show: {
    [Enjoy.Refunding]: 5,
    [Enjoy.ToBeRefund]: 4,
    [Enjoy.RefundFail]: 5,
    [Enjoy.ToBeUsed]: 1,
    [Enjoy.Ended]: 11,
    [Enjoy.Expired]: 10,
    [Enjoy.ToBeDrawn]: 3,
    [Enjoy.ToBeEvaluate]: 8,
  },
  film: { [Enjoy.ToBeDrawn]: 2, [Enjoy.ToBeUsed]: 1, [Enjoy.Ended]: 12 },
}

/**
 * Gives undefined for an unknown kind, a missing state or a state without an entry. NaN stands in
 * for a missing state since no table has such a key. An ended film gives 12, an ended show 11.
 */
export function walletSealNumber(row: Row): number | undefined {
  const kind = walletKindOf(row)
  return kind && seals[kind][row.initStatus ?? NaN]
}

/** When coupons go with an order; the others have them always. */
const couponStates: Partial<Record<WalletKind, readonly number[]>> = {
  appointment: [Visit.enteredPark, Visit.expired],
  ticket: [Order.ToBeEvaluate, Order.Completed, Order.Expired],
  venue: [Visit.enteredPark, Visit.ended],
  film: [Enjoy.ToBeDrawn, Enjoy.ToBeUsed, Enjoy.Ended],
}

export function canShowExclusiveCoupon(row: Row): boolean {
  const kind = walletKindOf(row)
  // The fallback applies where there is no list: for shows and for unknown kinds. A venue without
  // a state does have one, NaN isn't in it, and the answer is false.
  return (kind && couponStates[kind]?.includes(row.initStatus ?? NaN)) ?? true
}
