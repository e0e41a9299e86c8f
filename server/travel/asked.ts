import type { Call } from '../lib/service'
import { ownNumber } from '../user-orders/numbers'
import { numberAsked, ownOrder } from '../user-orders/store'
import { car } from './line'

/** The order that a call is about. All but the cancellation know it by its `orderNo`. */
export const carAsked = async (call: Call) => ownOrder(call, ownNumber('orderNo', await numberAsked(call, 'orderNo')), car)
