/*
 * Describes how an order of scenic tickets lives: the states it passes through, the event that
 * leads from each state to the next, and the delays after which an event happens by itself. The
 * states table turns each state into the status number used outside. The clock reads the order's
 * own sum, day and product to pick its next step, while the byItself entries use delays that are
 * the same for each order. The fields function adds what order lists need, built on the row from
 * orderRow.
 */
import { BusinessType } from '../../../src/core/enums/business-type'
import { OrderStatus } from '../../../src/core/enums/order-status'
import { TicketPlatform } from '../../../src/core/enums/scenic-order'
import { timeOf } from '../../lib/dates'
import { machine, minutes, refundPause, seconds } from '../../user-orders/machine'
import type { Line, Order } from '../../user-orders/order'
import { tabOf } from '../../user-orders/status'
import type { Session } from '../calendar'
import type { Product } from '../product'
import { isRefused } from './failures'
import { orderRow } from './record'
import type { PlaceOrder, Visitor } from './request'
import { sampleOrders } from './samples'

/** What was bought with an order of tickets. */
export interface Purchase {
  /** As it was when the order was placed. */
  product: Product
  /**
   * Ten characters such as 2026-03-12. The clock puts a time behind it to get the end of the day,
   * so a longer text would break the expiry.
   */
  day: string
  /**
   * Set just for products sold by time session; undefined means the ticket holds for the day.
   */
  session?: Session
  /**
   * Kept whole, because a repeated request is recognised by comparing its JSON text with this one.
   */
  request: PlaceOrder
  /** The price went up while it was placed. */
  isOutdated?: boolean
}

/**
 * The visitor is undefined when the request names fewer people than pieces, so readers need a
 * fallback.
 */
export interface Ticket {
  visitor?: Visitor
}

export type TicketOrder = Order<Purchase, Ticket>

/**
 * Two pairs share a number: pending with payable, and failed with canceled. The number alone does
 * not tell which state an order is in.
 */
const states = {
  pending: OrderStatus.ToBePay,
  payable: OrderStatus.ToBePay,
  paid: OrderStatus.Paid,
  toBeDrawn: OrderStatus.ToBeDraft,
  toBeChecked: OrderStatus.ToBeCheck,
  refunding: OrderStatus.Refunding,
  expired: OrderStatus.Expired,
  used: OrderStatus.ToBeEvaluate,
  completed: OrderStatus.Completed,
  refunded: OrderStatus.Refunded,
  failed: OrderStatus.Canceled,
  canceled: OrderStatus.Canceled,
}

/** Tickets of spots. */
export const ticket: Line<Purchase, Ticket> = {
  businessType: BusinessType.Scenic,
  machine: machine(states, {
    pending: { tab: 1, prepare: 'payable', refuse: 'failed', cancel: 'canceled' },
    payable: { tab: 1, pay: 'paid', cancel: 'canceled' },
    paid: { tab: 2, issue: 'toBeChecked', draw: 'toBeDrawn' },
    toBeDrawn: { tab: 2, issue: 'toBeChecked', refund: 'refunding', byItself: ['issue', seconds(30)] },
    toBeChecked: { tab: 2, use: 'used', expire: 'expired', refund: 'refunding' },
    refunding: { tab: 4, repay: 'refunded', byItself: ['repay', refundPause] },
    expired: { refund: 'refunding' },
    used: { tab: 3, review: 'completed' },
    completed: {},
    refunded: { tab: 4 },
  }),
  first: sampleOrders,
  // With 'neverReady' the wait is Infinity, so the order stays pending. Otherwise it turns payable
  // or fails after 0.8 seconds. A sum of 0 is paid at once, since nobody would go to the cashier
  // for it; any other sum leaves 8 minutes before the order is cancelled.
  clock: (order) => ({
    pending: [isRefused(order) ? 'refuse' : 'prepare', order.product.trouble === 'neverReady' ? Infinity : seconds(0.8)],
    payable: order.toPay === 0 ? ['pay', 0] : ['cancel', minutes(8)],
    paid: [order.product.channelType === TicketPlatform.zwy ? 'draw' : 'issue', 0],
    toBeChecked: ['expire', { at: timeOf(`${order.day} 23:59:59`) }],
  }),
  fields(order) {
    const row = orderRow(order)
    const { resourcesSkuId, ticketPlatform, expireAllowRefund } = row
    // States without a tab, such as expired and completed, add no group of their own.
    const tab = tabOf(order)
    return {
      // One with a refund stands under the last tab as well.
      groups: [...(tab ? [tab] : []), ...(order.refunds.length ? [4] : [])],
      storeName: row.belongSubMerchantName,
      url: row.orderProductAttribute.productCoverUrl,
      playTime: order.day,
      refundable: row.refundable,
      refundCount: order.refunds.length,
      isPartialRefund: row.isPartialRefund,
      orderInfo: JSON.stringify({ resourcesSkuId, ticketPlatform, expireAllowRefund }),
      extendInfo: JSON.stringify({ scenicId: row.belongScenicId }),
    }
  },
}
