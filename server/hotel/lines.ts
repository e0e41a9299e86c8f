/*
 * Describes three lines of orders, two for rooms and one for hotel packages, as tables of states
 * plus the data of a sample order. In a machine each action names the state it leads to, and
 * byItself names the action that happens alone after a delay. The two room lines spread the same
 * rooms object, so a change there affects both. roomLineOf picks the line for a hotel, and
 * orderTypes pairs each line with its type in the common list.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { HotelItemType, HotelOrderType, HotelSource } from '../../src/core/enums/hotel'
import { HotOrderStatus, ThirdMallOrderStatus } from '../../src/core/enums/hotel-order'
import { dateTime } from '../lib/dates'
import { machine, minutes, refundPause, seconds } from '../user-orders/machine'
import { shares } from '../user-orders/new-order'
import type { Line, OrderHead } from '../user-orders/order'
import { stateOf } from '../user-orders/status'
import { findHotel, type Hotel, type RatePlan, type Room } from './hotels.data'
import { findPackage, packages, type HotelPackage, type PackageItem } from './packages.data'

/** What the three hotel systems sell, and what becomes of their orders. */

const day = 86_400_000
const dayOf = (time: number) => dateTime(time).slice(0, 10)

/** What was booked with an order of rooms. */
export interface Stay {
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
}

/** Two nights, three days after they were ordered. */
function sampleStay({ goods, line, quantity, placedAt, toPay }: OrderHead, state: string): Stay {
  // Goods that are no hotel fall back to a house of the same line. supplierHotel is declared
  // further down, so this must not be called while the module is still loading.
  const hotel = findHotel(goods.id) ?? findHotel(line === supplierHotel ? '2001' : '3001')!
  const [room] = hotel.rooms
  // An order that awaits confirmation or failed to book counts from now, so its arrival still lies
  // ahead however old the order is.
  const arrival = (state === 'waitingConfirm' || state === 'bookFail' ? Date.now() : placedAt) + 3 * day
  // The price is for one room: 60,000 fen for two rooms leave 30,000 to share over two nights. At
  // most three guests are named, even for more rooms.
  return {
    hotel,
    room: room!,
    plan: room!.plans[1]!,
    beginDate: dayOf(arrival),
    endDate: dayOf(arrival + 2 * day),
    nights: shares(Math.floor(toPay / quantity), 2).map((price, at) => ({ date: dayOf(arrival + at * day), price })),
    persons: ['杨小雨', '龙建国', '吴桂兰'].slice(0, quantity).map((name) => ({ name })),
    contact: { name: '杨小雨', phone: '13800000001' },
    arriveTime: '18:00',
  }
}

/**
 * A paid order is confirmed after five seconds and then waits for check-in. A refund leads through
 * canceling, where repay ends at calceled and keep returns to waitingCheckIn.
 */
const rooms: Omit<Line<Stay>, 'businessType'> = {
  machine: machine(ThirdMallOrderStatus, {
    waitingPay: { tab: 1, pay: 'waitingConfirm', cancel: 'closed', byItself: ['cancel', minutes(20)] },
    paying: { tab: 1 },
    waitingConfirm: { tab: 2, issue: 'waitingCheckIn', refund: 'canceling', byItself: ['issue', seconds(5)] },
    waitingCheckIn: { tab: 2, refund: 'canceling' },
    bookFail: { refund: 'canceling' },
    hasCheckIn: { tab: 3, review: 'hasCheckIn' },
    canceling: { tab: 4, repay: 'calceled', keep: 'waitingCheckIn', byItself: ['repay', refundPause] },
    waitingRefund: { tab: 4 },
    calceled: { tab: 4 },
  }),
  // A house that refuses a refund does so after a while, and the room stays booked.
  refusesLater: true,
  // Looks at the first refund. With a refusal reason, canceling ends by keep instead of repay
  // after the same pause.
  clock: ({ refunds: [refund] }) => (refund?.refuseReason ? { canceling: ['keep', refundPause] } : {}),
  sample: sampleStay,
  // Sent as a JSON string inside the answer; the flag is true during a refund and once it is paid.
  fields: (order) => ({ extendInfo: JSON.stringify({ showRefundRecords: ['canceling', 'calceled'].includes(stateOf(order)) }) }),
}

export const supplierHotel: Line<Stay> = { businessType: BusinessType.Hotel, type: HotelSource.hotel, goods: 'hotel', ...rooms }
export const pmsHotel: Line<Stay> = { businessType: BusinessType.Homestay, type: HotelSource.pms, goods: 'homestay', ...rooms }

/**
 * Decided by the type, not the kind, so a homestay that sells its own rooms goes to supplierHotel.
 */
export const roomLineOf = ({ type }: Hotel) => (type === HotelItemType.TXFC ? supplierHotel : pmsHotel)

export interface Appointment {
  roomTime: string
  leaveTime: string
  guestName: string
  guestPhone: string
  remark: string
}

/**
 * Appointments are optional because a package can be bought before its dates are chosen; the
 * sample starts without them.
 */
export interface Bundle {
  offer: HotelPackage
  item: PackageItem
  contact: { name: string; phone: string }
  appointments?: Appointment[]
  /** When the house has an answer. */
  answeredAt?: number
}

export const hotelPackage: Line<Bundle> = {
  businessType: BusinessType.Homestay,
  goods: 'stay',
  machine: machine(HotOrderStatus, {
    waitingPay: { tab: 1, pay: 'waitingConfirm', cancel: 'cancel', byItself: ['cancel', minutes(30)] },
    waitingConfirm: { tab: 2, issue: 'waitingUse', byItself: ['issue', seconds(5)] },
    waitingUse: { tab: 2, use: 'waitingEvaluate' },
    waitingHotelConfirm: { tab: 2, use: 'waitingEvaluate' },
    waitingEvaluate: { tab: 3, review: 'waitingEvaluate' },
    refund: { tab: 4, isRefused: true },
  }),
  sample({ goods }) {
    // Unknown goods get the first package, and the sample takes the first item of its offer.
    const offer = findPackage(goods.id) ?? packages[0]!
    return { offer, item: offer.items[0]!, contact: { name: '杨小雨', phone: '13800000001' } }
  },
  // The seller has said no: the platform can be asked.
  fields: (order) => (stateOf(order) === 'refund' ? { refundstatus: 3 } : {}),
}

/** How the common list of hotel orders calls them. */
export const orderTypes = [
  [hotelPackage, HotelOrderType.HOT],
  [supplierHotel, HotelOrderType.TXFC],
  [pmsHotel, HotelOrderType.PMS_DINGDANLL],
] as const
