/*
 * Keeps what was bought with each order of a route: travellers, prices, coupons and refunds. A
 * booking hangs on its order object; `keepBooking` stores the one of a new order, and `bookingOf`
 * makes up a sample for an order that has none. The state of a refund is not stored but worked out
 * from the order's state and the clock each time somebody asks. All amounts are in fen.
 */
import { CertificateType } from '../../src/core/enums/person'
import { RouteTicketType } from '../../src/core/enums/route'
import { RefundReason, RouteOrderStatus as Status } from '../../src/core/enums/route-order'
import { idNumber } from '../contacts/records'
import { sumOf as discountOf, type Deduction } from '../coupons/wallet'
import { dateTime } from '../lib/dates'
import { shares } from '../scenic/orders/prices'
import type { StoredOrder } from '../user-orders/store'
import { findRoute, tourRoutes, type TourRoute } from './routes.data'

export interface Traveller {
  name: string
  phone: string
  cardNo: string
  cardType: number
  orderType: RouteTicketType
  /** Fen, before coupons. */
  currentPrice: number
}

/**
 * `refuseReason` decides whether a refund counts: once it is set, the refund is ignored when the
 * status of its items is worked out.
 */
export interface Refund {
  refundId: string
  itemIds: string[]
  /** A `RefundReason`, or the buyer's own words. */
  reason: string
  imageUrls: string[]
  money: number
  /**
   * In milliseconds, as it is compared with `Date.now()`.
   */
  appliedAt: number
  refuseReason?: string
}

/** What was bought with an order of a route. */
export interface Booking {
  route: TourRoute
  day: string
  buyer: { name: string; phone: string }
  items: (Traveller & { orderItemId: string; paidPrice: number })[]
  deductions: Deduction[]
  /** The newest first. */
  refunds: Refund[]
}

/**
 * Keyed by the order object, not by its id: a copy of an order would not find its booking. The
 * entry doesn't keep an order alive that nothing else holds.
 */
const bookings = new WeakMap<StoredOrder, Booking>()

/**
 * The whole discount is split into one share per traveller. A price of 30000 with a share of 500
 * leaves a `paidPrice` of 29500. Item ids are the order's id and the place counted from 1, and
 * refunds refer to them, so the order of travellers must not change later.
 */
export function itemsOf(orderId: string, travellers: Traveller[], deductions: Deduction[] = []): Booking['items'] {
  const off = shares(discountOf(deductions), travellers.length)
  return travellers.map((traveller, at) => ({ ...traveller, orderItemId: `${orderId}${at + 1}`, paidPrice: traveller.currentPrice - off[at]! }))
}

const family = [
  ['杨秀英', '1988-12-05'],
  ['龙建国', '1986-03-09'],
  ['杨德昌', '1955-11-02'],
] as const

/**
 * A sample booking in one of these states needs a refund to go with it.
 */
const givenBack: number[] = [Status.refundApplying, Status.refunding, Status.refundFail, Status.refundSuccess]

/** Orders that were there from the start. */
function sample({ orderId, goods, quantity, placedAt, state }: StoredOrder): Booking {
  // An order whose route isn't found is shown with the first route, so a booking always has one.
  const route = findRoute(goods.id) ?? tourRoutes[0]!
  // The family has three members, so a sample holds three travellers at most.
  const travellers = family.slice(0, quantity).map(([name, birthday], at) => ({
    name,
    phone: `1380000010${at}`,
    cardNo: idNumber('522634', birthday, 20 + at),
    cardType: CertificateType.IDCard,
    orderType: RouteTicketType.adult,
    currentPrice: route.price,
  }))
  const items = itemsOf(orderId, travellers)
  // Built for any state, but put into the booking only for those in `givenBack`. It covers all
  // items and was applied for an hour after the order. `sum` is declared further down, which works
  // because nothing here calls `sample` while the module loads.
  const refund = {
    refundId: `${orderId}81`,
    itemIds: items.map(({ orderItemId }) => orderItemId),
    reason: RefundReason.planChange,
    imageUrls: [],
    money: sum(items.map(({ paidPrice }) => paidPrice)),
    appliedAt: placedAt + 3_600_000,
    refuseReason: state === Status.refundFail ? '已过可退时间' : undefined,
  }
  return {
    route,
    day: dateTime(placedAt + 72 * 3_600_000).slice(0, 10),
    buyer: { name: '杨秀英', phone: '13800000001' },
    items,
    deductions: [],
    refunds: givenBack.includes(state) ? [refund] : [],
  }
}

export const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0)

export function bookingOf(order: StoredOrder): Booking {
  const booking = bookings.get(order) ?? sample(order)
  // The sample is stored at once, so the next call gets the same object and changes made to it
  // last.
  bookings.set(order, booking)
  return booking
}

/**
 * Replaces whatever is kept. Until it has run for a new order, `bookingOf` would answer with a
 * sample.
 */
export const keepBooking = (order: StoredOrder, booking: Booking) => void bookings.set(order, booking)

/** So long an agency thinks about it. */
export const refundPause = 10_000

/**
 * Three things must hold: not refused, the order itself no longer waiting for its refund, and ten
 * seconds gone since the application. Nothing is written when the time is up; the same question
 * simply gets another answer.
 */
export const isRepaid = ({ state }: StoredOrder, { appliedAt, refuseReason }: Refund) =>
  !refuseReason && state !== Status.refundApplying && state !== Status.refunding && appliedAt + refundPause <= Date.now()

/** Travellers can stay at home one by one, also while their order lives on. */
export function itemStatus(order: StoredOrder, orderItemId: string): number {
  // Refused refunds are passed over, so their items show the order's state again and can appear in
  // a later refund. As the newest stands first, it is the one found.
  const refund = bookingOf(order).refunds.find(({ itemIds, refuseReason }) => !refuseReason && itemIds.includes(orderItemId))
  if (!refund) return order.state
  return isRepaid(order, refund) ? Status.refundSuccess : Status.refundApplying
}

/** Orders of this route are still kept the former way: they go back as a whole. */
export const isOldOrder = ({ route }: Booking) => route.special === 'withoutDates'
