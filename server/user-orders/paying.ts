import { AsyncOrderFlag } from '../../src/core/enums/scenic-order'
import { cashierAddress } from '../cashier/bills'
import { Refusal } from '../lib/answers'
import { bodyOf, type Call } from '../lib/service'
import type { Order } from './order'
import { canHappen, happen } from './status'

const over = '订单已支付或已取消'

/** Where an order is paid; `callbackUrl` comes with the call. `check` can keep the money from being taken. */
export async function cashierOf(call: Call, order: Order, check?: () => void): Promise<string> {
  if (!canHappen(order, 'pay')) throw new Refusal(over)
  const { callbackUrl = '' } = await bodyOf<{ callbackUrl: string }>(call)
  return cashierAddress(call, {
    subject: order.goods.goodsName,
    amount: order.toPay,
    callbackUrl,
    pay() {
      check?.()
      happen(order, 'pay', order.items, over)
    },
  })
}

const questions = new WeakMap<object, number>()

/** How far an order is that is placed in the background: the cashier is ready at the third question. */
export async function asyncOrder(call: Call, order: Order) {
  const asked = (questions.get(order) ?? 0) + 1
  questions.set(order, asked)
  if (!canHappen(order, 'pay')) return { flag: AsyncOrderFlag.fail, message: over }
  if (asked < 3) return { flag: 0 }
  return { flag: AsyncOrderFlag.success, cashier: { cashStageUrl: await cashierOf(call, order) } }
}
