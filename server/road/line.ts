/*
 * Defines what an order of a route holds, which states it can pass through and how a sample order
 * is made up. The machine names the events allowed in each state: an unpaid order cancels itself
 * after 30 minutes, and a refund applied for is repaid after refundPause. Listing, placing and
 * refunding all pass this one line to the shared order code.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { CertificateType } from '../../src/core/enums/person'
import { RouteTicketType } from '../../src/core/enums/route'
import { RouteOrderStatus } from '../../src/core/enums/route-order'
import { idNumber } from '../contacts/records'
import { dateTime } from '../lib/dates'
import { machine, minutes, refundPause } from '../user-orders/machine'
import type { Line } from '../user-orders/order'
import { stateOf } from '../user-orders/status'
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
 * What the order keeps besides its people; day is "YYYY-MM-DD" without a time.
 */
export interface Trip {
  route: TourRoute
  day: string
  buyer: { name: string; phone: string }
}

/**
 * The birthdays go into the identity numbers and make all three adults, in keeping with the adult
 * type and full price that sample gives them.
 */
const family = [
  ['杨秀英', '1988-12-05'],
  ['龙建国', '1986-03-09'],
  ['杨德昌', '1955-11-02'],
] as const

/** Routes for people who are known; each of them can stay at home. */
export const route: Line<Trip, Traveller> = {
  businessType: BusinessType.Route,
  goods: 'route',
  machine: machine(RouteOrderStatus, {
    waitPay: { tab: 1, pay: 'waitUse', cancel: 'cancel', byItself: ['cancel', minutes(30)] },
    paying: { tab: 1 },
    payFail: { pay: 'waitUse', cancel: 'cancel' },
    paySuccess: { tab: 2 },
    waitConfirm: { tab: 2 },
    waitUse: { tab: 2, refund: 'refundApplying' },
    waitEvaluate: { tab: 3, review: 'used' },
    refundApplying: { tab: 4, repay: 'refundSuccess', byItself: ['repay', refundPause] },
    refunding: { tab: 4, repay: 'refundSuccess' },
    refundFail: { tab: 4, isRefused: true },
    refundSuccess: { tab: 4 },
  }),
  // Goods that fit no route fall back to the first one. The trip starts 72 hours after placing, so
  // an order of the 1st is for the 4th. At most three people come along.
  sample({ goods, quantity, placedAt }) {
    const tour = findRoute(goods.id) ?? tourRoutes[0]!
    return {
      route: tour,
      day: dateTime(placedAt + 72 * 3_600_000).slice(0, 10),
      buyer: { name: '杨秀英', phone: '13800000001' },
      people: family.slice(0, quantity).map(([name, birthday], at) => ({
        name,
        phone: `1380000010${at}`,
        cardNo: idNumber('522634', birthday, 20 + at),
        cardType: CertificateType.IDCard,
        orderType: RouteTicketType.adult,
        currentPrice: tour.price,
      })),
    }
  },
  fields: (order) => ({
    storeName: order.route.agency.name,
    phone: '0851-85556666',
    refundCount: order.refunds.length,
    refundable: stateOf(order) === 'waitUse',
  }),
}
