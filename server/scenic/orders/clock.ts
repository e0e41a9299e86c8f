/*
 * Gives each waiting state the happening that ends it and its time, in the form that catchUp
 * reads. A product that is never ready gets an endless wait, so its order stays pending, and an
 * order with nothing to pay is paid at once instead of being canceled after 8 minutes.
 */
import { TicketPlatform } from '../../../src/core/enums/scenic-order'
import { timeOf } from '../../lib/dates'
import { isRefused } from './failures'
import type { Clock } from './machine'
import type { Order } from './store'

/**
 * In milliseconds, like the since of a ticket.
 */
const second = 1000
const minute = 60 * second

/** What time does to the tickets of an order. */
export const clockOf = (order: Order): Clock => ({
  pending: {
    happening: isRefused(order) ? 'refuse' : 'prepare',
    after: order.product.trouble === 'neverReady' ? Infinity : 0.8 * second,
  },
  payable: order.toPay === 0 ? { happening: 'pay', after: 0 } : { happening: 'cancel', after: 8 * minute },
  paid: { happening: order.product.channelType === TicketPlatform.zwy ? 'draw' : 'issue', after: 0 },
  toBeDrawn: { happening: 'issue', after: 30 * second },
  toBeChecked: { happening: 'expire', at: timeOf(`${order.day} 23:59:59`) },
  refunding: { happening: 'repay', after: 10 * second },
})
