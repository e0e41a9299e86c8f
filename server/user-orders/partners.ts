/*
 * Describes orders that are placed elsewhere and merely shown here, so their tables hold little
 * more than the tab of each state. The one thing that moves is an unpaid shop order, which cancels
 * itself after 30 minutes; Cancelled has no row, so it is final and stands under no tab.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { ShoppingOrderStatus } from '../../src/core/enums/shopping-order'
import { machine, minutes } from './machine'
import type { Line } from './order'
import { statusOf } from './status'

/** What partners sell on their own sites; here it is only listed. */
const shop: Omit<Line, 'businessType'> = {
  goods: 'gift',
  machine: machine(ShoppingOrderStatus, {
    PendingPayment: { tab: 1, cancel: 'Cancelled', byItself: ['cancel', minutes(30)] },
    PendingDepositPayment: { tab: 1 },
    PendingFinalPayment: { tab: 1 },
    PendingShipment: { tab: 2 },
    AwaitingReceipt: { tab: 2 },
    PendingVerification: { tab: 2 },
    AwaitingReview: { tab: 3 },
    Closed: { tab: 4 },
  }),
  /** The shops tell whole yuan. */
  fields(order) {
    const { orderId, goods, quantity, toPay } = order
    // Only a closed order has a refund, numbered with an 8 behind the order's number; it is told
    // both on the product and on the order.
    const refund = statusOf(order) === ShoppingOrderStatus.Closed ? { refundId: `${orderId}8`, refundStatus: 6 } : {}
    const product = { url: goods.coverUrl, productName: goods.goodsName, num: quantity, ...refund }
    return { price: toPay / 100, refundId: refund.refundId, orderProducts: [product] }
  },
}

/**
 * Both shops share one table and one `fields`; a change to `shop` reaches both.
 */
export const shopping: Line = { businessType: BusinessType.Buy, ...shop }
export const siblingShop: Line = { businessType: BusinessType.Bazmoqu, ...shop }

/**
 * States without a row below, such as traveled, keep their code but get no tab. A new order starts
 * in the first row, toPay, not in the first code.
 */
const sameCityStates = { failed: 0, payFailed: 1, toPay: 2, canceled: 3, toConfirm: 4, booked: 5, traveled: 6, refunding: 7, refundFailed: 8, refunded: 9 }

export const sameCity: Line = {
  businessType: BusinessType.SameCityScenic,
  goods: 'scenic',
  machine: machine(sameCityStates, {
    toPay: { tab: 1 },
    toConfirm: { tab: 2 },
    booked: { tab: 2 },
    refunding: { tab: 4 },
    refundFailed: { tab: 4 },
    refunded: { tab: 4 },
  }),
  // One that was refunded can be deleted.
  fields: (order) => (statusOf(order) === sameCityStates.refunded ? { order_type: 9 } : {}),
}
