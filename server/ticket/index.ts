/*
 * Joins the calls about spots, tickets and orders into one service and turns refusals into answers
 * that the app can show.
 */
import { failErrorCode, okErrorCode, Refusal } from '../lib/answers'
import { needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { keepReviewed } from '../uploads'
import { appointmentCalls, writeOffPicture } from './appointments'
import { evaluationCalls } from './evaluations'
import { guideCalls } from './guide'
import { orderCalls } from './orders'
import { gateCalls } from './orders/gate'
import { productCalls } from './products'
import { searchCalls } from './search'
import { spotCalls } from './spots'

/** Spots, their tickets and the orders of them. */
export const scenic = service()

scenic.onError((error, call) => {
  // Only a refusal with status 200 becomes a failure answer with its message; others, and real
  // errors, are thrown on.
  if (error instanceof Refusal && error.status === 200) return failErrorCode(call, error.message)
  throw error
})

// These declare their full paths and so hang at the root. The services below declare short ones,
// such as /check, and get their prefix here.
for (const calls of [spotCalls, searchCalls, guideCalls, productCalls, evaluationCalls]) scenic.route('/', calls)
scenic.route('/scenic-travel-api/reservation', appointmentCalls)
scenic.route('/order/client/scenic/order', orderCalls)
scenic.route('/gate', gateCalls)

scenic.get('/fundamental/common/qr/writeOffCode/generate', needs('writeOffCode'), writeOffPicture)
scenic.post('/fundamental/common/obs/upload', signedIn, async (call) => okErrorCode(call, await keepReviewed(call)))
