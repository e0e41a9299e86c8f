/*
 * Keeps what was booked beside each order of rooms, in a map that `keepStay` fills and `stayOf`
 * reads. An order with nothing kept gets a made-up stay on the first read, so `keepStay` must come
 * first for a real booking.
 */
import { ThirdMallOrderStatus as Status } from '../../src/core/enums/hotel-order'
import type { Deduction } from '../coupons/wallet'
import { dateTime } from '../lib/dates'
import { shares } from '../scenic/orders/prices'
import { sumOf, type StoredOrder } from '../user-orders/store'
import { findHotel, type Hotel, type RatePlan, type Room } from './hotels.data'

/** What was booked with an order of rooms. */
export interface BookedStay {
  hotel: Hotel
  room: Room
  plan: RatePlan
  beginDate: string
  endDate: string
  /** Fen for one room. */
  nights: { date: string; price: number }[]
  persons: { name: string }[]
  contact: { name: string; phone: string }
  arriveTime?: string
  deductions: Deduction[]
  refunds: StayRefund[]
}

export interface StayRefund {
  refundId: string
  reason: string
  /** Fen that the house keeps. */
  penalty: number
  appliedAt: number
  isRefused?: boolean
}

/**
 * Keyed by the order object itself: a copy of an order finds nothing here, and an entry can go
 * once its order is gone.
 */
const stays = new WeakMap<StoredOrder, BookedStay>()
const day = 86_400_000
const dayOf = (time: number) => dateTime(time).slice(0, 10)
const returned: number[] = [Status.waitingRefund, Status.canceling, Status.calceled]

/** Orders that were there from the start: two nights, three days after they were placed. */
function sample(order: StoredOrder): BookedStay {
  const { orderId, goods, line, quantity, placedAt, state } = order
  const hotel = findHotel(goods.id) ?? findHotel(line === 'supplierHotel' ? '2001' : '3001')!
  const [room] = hotel.rooms
  // These two states count from now, so that the arrival still lies ahead; the others count from
  // when the order was placed.
  const arrival = state === Status.waitingConfirm || state === Status.bookFail ? Date.now() + 3 * day : placedAt + 3 * day
  // The price of one room, spread over two nights; 50001 fen for 2 rooms gives 25000 each.
  const nights = shares(Math.floor(sumOf(order) / quantity), 2).map((price, at) => ({ date: dayOf(arrival + at * day), price }))
  return {
    hotel,
    room: room!,
    plan: room!.plans[1]!,
    beginDate: dayOf(arrival),
    endDate: dayOf(arrival + 2 * day),
    nights,
    persons: ['杨小雨', '龙建国', '吴桂兰'].slice(0, quantity).map((name) => ({ name })),
    contact: { name: '杨小雨', phone: '13800000001' },
    arriveTime: '18:00',
    deductions: [],
    refunds: returned.includes(state) ? [{ refundId: `${orderId}-0`, reason: '行程有变', penalty: 0, appliedAt: placedAt + day / 2 }] : [],
  }
}

export function stayOf(order: StoredOrder): BookedStay {
  const stay = stays.get(order) ?? sample(order)
  // Kept even when made up, so that its dates stay fixed and changes made to it are still there at
  // the next read.
  stays.set(order, stay)
  return stay
}

export const keepStay = (order: StoredOrder, stay: BookedStay) => void stays.set(order, stay)

/** This homestay keeps half of the first night, however early somebody cancels. */
export const penaltyOf = ({ hotel, nights }: BookedStay) => (hotel.id === '3002' ? Math.round(nights[0]!.price / 2) : 0)
