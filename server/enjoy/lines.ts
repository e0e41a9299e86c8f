/*
 * Describes the three lines sold here, shows, visits of museums and films, in the form that the
 * user's orders work with. A line has a machine of states, a `sample` that invents what an order
 * of it would hold, and `fields` that turn an order into extra columns of its row. In a machine's
 * table, words such as pay or cancel are events and their values the next state, while byItself
 * names an event that comes after a delay. Handlers elsewhere only fire events, so what an order
 * may do is decided in these tables.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyProductType } from '../../src/core/enums/enjoy'
import { EnjoyOrderStatus, EnjoyRefundStatus } from '../../src/core/enums/enjoy-order'
import { ParkEntryStatus } from '../../src/core/enums/order-status'
import { idNumber } from '../contacts/records'
import { dateTime, dayFromToday } from '../lib/dates'
import { machine, minutes, refundPause, seconds } from '../user-orders/machine'
import type { Line, Order } from '../user-orders/order'
import { stateOf, statusOf } from '../user-orders/status'
import { films, findPerformance, performances, type Performance, type SeatKind } from './goods.data'
import type { SeatRecord } from './seat-records'

/** What this service sells, and what becomes of its orders. */

const day = 86_400_000

/**
 * A show goes from ToBePay straight to ToBeUsed, or cancels itself after thirty minutes. ToBeDrawn
 * is there for films, which spread this table into their own, so a change here reaches both lines.
 * No event leads to Refunding or RefundFail.
 */
const showStates = {
  ToBePay: { tab: 1, pay: 'ToBeUsed', cancel: 'Canceled', byItself: ['cancel', minutes(30)] },
  ToBeDrawn: { tab: 2, issue: 'ToBeUsed', byItself: ['issue', seconds(5)] },
  ToBeUsed: { tab: 2, refund: 'ToBeRefund' },
  ToBeEvaluate: { tab: 3, review: 'Ended' },
  ToBeRefund: { tab: 4, repay: 'Refunded', byItself: ['repay', refundPause] },
  Refunding: { tab: 4, repay: 'Refunded' },
  Refunded: { tab: 4 },
  RefundFail: { tab: 4, isRefused: true },
} as const

/**
 * Statuses outside a refund are missing on purpose: the lookup then gives undefined, and the row
 * has no refundStatus.
 */
const refundStates: Readonly<Record<number, number | undefined>> = {
  [EnjoyOrderStatus.ToBeRefund]: EnjoyRefundStatus.Apply,
  [EnjoyOrderStatus.Refunding]: EnjoyRefundStatus.Agree,
  [EnjoyOrderStatus.Refunded]: EnjoyRefundStatus.Success,
  [EnjoyOrderStatus.RefundFail]: EnjoyRefundStatus.Reject,
}

export interface Viewer {
  name: string
  phone: string
  cardNo: string
}

interface Evening {
  show: Performance
  seat: SeatKind
  day: string
  /**
   * Missing for tickets that are good for the whole day.
   */
  session?: { beginTime: string; endTime: string }
  buyer: { name: string; phone: string }
}

export type ShowOrder = Order<Evening, Viewer>

const names = ['杨小雨', '龙山', '杨小满']

export const show: Line<Evening, Viewer> = {
  businessType: BusinessType.Entertainment,
  type: EnjoyProductType.Activity,
  goods: 'show',
  machine: machine(EnjoyOrderStatus, showStates),
  // An unknown id falls back to the first performance, and the seat is its first kind. The evening
  // lies three days after the order was placed. There is one viewer for each ticket; names repeat
  // after three, but phone and card number are made from the position.
  sample({ goods, quantity, placedAt }, state) {
    const performance = findPerformance(goods.id) ?? performances[0]!
    return {
      show: performance,
      seat: performance.seats[0]!,
      // A review can be written for a week.
      day: state === 'ToBeEvaluate' ? dayFromToday(-2) : dateTime(placedAt + 3 * day).slice(0, 10),
      session: { beginTime: '20:00:00', endTime: '21:30:00' },
      buyer: { name: names[0]!, phone: '13800000001' },
      people: Array.from({ length: quantity }, (_, at) => ({
        name: names[at % names.length]!,
        phone: `1380000010${at}`,
        cardNo: idNumber('520102', '1990-04-12', at + 1),
      })),
    }
  },
  fields(order) {
    // Without a session the order is complete at the end of its day, 23:59:59. Without a refund
    // there is no refundId, and the time of applying falls back to that of the order. extendInfo
    // is JSON inside a string, so readers have to parse it again.
    const { show: { name }, seat, session, placedAt, refunds } = order
    return {
      checkinTime: order.day,
      startTime: session?.beginTime,
      endTime: session?.endTime,
      completeTime: `${order.day} ${session?.endTime ?? '23:59:59'}`,
      refundId: refunds[0]?.refundId,
      refundStatus: refundStates[statusOf(order)],
      refundApplyTime: dateTime(refunds[0]?.appliedAt ?? placedAt),
      extendInfo: JSON.stringify({ productName4Order: name, returnSet: 2, productTicketId: seat.id }),
    }
  },
}

/** The visitors that a visit of a museum was booked for. */
export interface VisitForm {
  name: string
  phone: string
  certificateCode: string
  /**
   * One entry for each visitor; its length is the quantity of the order and what a session's
   * places are counted by.
   */
  carryLst: { carryName: string; carryCertificateCode: string; phone?: string }[]
  scenicId: string
  /**
   * Compared for equality when a session's visits are counted, so it has to be written like the
   * days on offer.
   */
  reservationDate: string
  reservationSessionId: number
}

/**
 * A review leads back to the same state, so the status does not tell whether one was written;
 * `isReviewed` does. `ended` repeats this with its own name, or a review would send it back to
 * enteredPark.
 */
const visited = { tab: 3, review: 'enteredPark' } as const

/**
 * A visit has no event for paying. Only from waitToPark can the gate let it in; notStarted can
 * merely be cancelled.
 */
export const museum: Line<{ form: VisitForm }> = {
  businessType: BusinessType.Entertainment,
  type: EnjoyProductType.Museums,
  goods: 'museum',
  machine: machine(ParkEntryStatus, {
    waitToPark: { tab: 2, use: 'enteredPark', cancel: 'canceled' },
    notStarted: { tab: 2, cancel: 'canceled' },
    enteredPark: visited,
    ended: { ...visited, review: 'ended' },
  }),
  sample({ goods, quantity }) {
    // The same guest stands for every visitor and for the person who booked.
    const guest = { carryName: '陈小满', phone: '13800000001', carryCertificateCode: '520102198805124227' }
    const { carryName: name, phone, carryCertificateCode: certificateCode } = guest
    const carryLst = Array.from({ length: quantity }, () => guest)
    return { form: { name, phone, certificateCode, carryLst, scenicId: goods.id, reservationDate: '', reservationSessionId: 0 } }
  },
  // Rows know just two statuses: 3 once the visitors are in, otherwise 1. The review flag goes out
  // as 0 or 1. The times are those of a sample; a booking passes its session's own times in its
  // row.
  fields: (order) => ({
    isReserve: true,
    isEvaluate: Number(order.isReviewed ?? false),
    status: ['enteredPark', 'ended'].includes(stateOf(order)) ? 3 : 1,
    startTime: '09:00:00',
    endTime: '11:00:00',
    price: 0,
  }),
}

interface Seats {
  seats: Pick<SeatRecord, 'film' | 'theatreName' | 'hallName' | 'showType' | 'session' | 'seats'>
  phone: string
  adjusts: boolean
}

/**
 * Later keys win over the spread ones: paying leads to ToBeDrawn, from where tickets are issued by
 * themselves after five seconds, and an unpaid order is cancelled after ten minutes instead of
 * thirty. The emptied ToBeEvaluate drops the review event.
 */
export const film: Line<Seats> = {
  businessType: BusinessType.Entertainment,
  type: EnjoyProductType.Movie,
  goods: 'film-now',
  // The cinema takes a moment to issue tickets.
  machine: machine(EnjoyOrderStatus, {
    ...showStates,
    ToBePay: { ...showStates.ToBePay, pay: 'ToBeDrawn', byItself: ['cancel', minutes(10)] },
    // Nobody reviews films here.
    ToBeEvaluate: {},
  }),
  // An unknown id falls back to the first film. It plays the day after the order was placed, and
  // the seats lie side by side: two tickets give 6排7座 and 6排8座.
  sample: ({ goods, quantity, placedAt }) => ({
    seats: {
      film: films.find(({ id }) => id === goods.id) ?? films[0]!,
      theatreName: '贵阳星力影城（花果园店）',
      hallName: '3号激光厅',
      showType: 'IMAX',
      session: `${dateTime(placedAt + day).slice(0, 10)} 19:40:00`,
      seats: Array.from({ length: quantity }, (_, at) => `6排${7 + at}座`),
    },
    phone: '13800000001',
    adjusts: false,
  }),
  // The product of the row is the cinema, so its name stands there, while film 8201 gives the
  // productId 78201. Session, seats and hall travel as JSON in a string, the seats joined by
  // commas.
  fields: ({ seats: { film, theatreName, session, seats, hallName } }) => ({
    // The cinema's own number, not that of the film on sale.
    productId: `7${film.id}`,
    productName: theatreName,
    orderInfo: JSON.stringify({ movieSession: session, seats: seats.join(), hallName }),
  }),
}
