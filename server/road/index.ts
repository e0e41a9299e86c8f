/*
 * Mounts the services for tour routes under their paths and turns refusals into ordinary failure
 * answers. Sign-in for everything below /order/ is set once, ahead of the services that need it.
 */
import { failErrorCode, okErrorCode, Refusal } from '../lib/answers'
import { needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { writeOffPicture } from '../ticket/appointments'
import { keepReviewed } from '../uploads'
import { catalogueCalls } from './catalogue'
import { evaluationCalls } from './evaluations'
import { orderCalls } from './orders'
import { placingCalls } from './placing'
import { productCalls } from './products'
import { refundCalls } from './refunds'

/** Tour routes; their service also draws the codes that sellers scan. */
export const road = service()

// Other errors, and refusals with another status, are passed on unchanged.
road.onError((error, call) => {
  if (error instanceof Refusal && error.status === 200) return failErrorCode(call, error.message)
  throw error
})

road.route('/', catalogueCalls)
road.route('/product/client', productCalls)
road.route('/product/client/evaluation', evaluationCalls)

road.get('/fundamental/common/qr/writeOffCode/generate', needs('writeOffCode'), writeOffPicture)
road.post('/fundamental/common/obs/upload', signedIn, async (call) => okErrorCode(call, await keepReviewed(call)))

// Must stand before the three services below to run ahead of their handlers. Their paths outside
// /order/ ask for signedIn themselves.
road.use('/order/*', signedIn)
road.route('/', placingCalls)
road.route('/', orderCalls)
road.route('/', refundCalls)
