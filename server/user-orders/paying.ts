import { AsyncOrderFlag } from '../../src/core/enums/scenic-order'
import { cashierAddress } from '../cashier/bills'
import type { Call } from '../lib/service'
import { moveOrder, sumOf, type StoredOrder } from './store'

interface Payment {
  callbackUrl?: string
  /** The states before and after. */
  open: number
  paid: number
  /** Follows some seconds later. */
  then?: number
}

/** Where an order is paid. */
export const cashierOf = (call: Call, order: StoredOrder, { callbackUrl = '', open, paid, then }: Payment) =>
  cashierAddress(call, {
    subject: order.goods.goodsName,
    amount: sumOf(order),
    callbackUrl,
    pay() {
      moveOrder(order, [open], paid)
      if (then) order.next = { at: Date.now() + 5000, state: then }
    },
  })

const questions = new WeakMap<object, number>()

/** How far an order is that is placed in the background: the cashier is ready at the third question. */
export function asyncOrder(call: Call, order: StoredOrder, payment: Payment) {
  const asked = (questions.get(order) ?? 0) + 1
  questions.set(order, asked)
  if (order.state !== payment.open) return { flag: AsyncOrderFlag.fail, message: '订单已支付或已取消' }
  if (asked < 3) return { flag: 0 }
  return { flag: AsyncOrderFlag.success, cashier: { cashStageUrl: cashierOf(call, order, payment) } }
}
