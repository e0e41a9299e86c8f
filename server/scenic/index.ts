/*
 * Joins the calls about spots, products, reviews and orders into one service and gives their
 * refusals a common shape.
 */
import { failErrorCode, Refusal } from '../lib/answers'
import { service } from '../lib/service'
import { evaluationCalls } from './evaluations'
import { orderCalls } from './orders'
import { productCalls } from './products'
import { spotCalls } from './spots'

/** Spots, their tickets and the orders of them. */
export const scenic = service()

// A refusal with another status, like any other error, is thrown on for the caller's handler.
scenic.onError((error, call) => {
  if (error instanceof Refusal && error.status === 200) return failErrorCode(call, error.message)
  throw error
})

scenic.route('/', spotCalls)
scenic.route('/', productCalls)
scenic.route('/', evaluationCalls)
scenic.route('/order/client/scenic/order', orderCalls)
