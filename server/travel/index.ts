/*
 * Gathers the travel calls under `/wxmall`. The order matters: the catalogue is mounted ahead of
 * `signedIn`, so its own calls under `/order` are answered before that check, while orders,
 * placing and refunds come after it.
 */
import { service } from '../lib/service'
import { signedIn } from '../lib/session'
import { catalogueCalls } from './catalogue'
import { orderCalls } from './orders'
import { placingCalls } from './placing'
import { refundCalls } from './refunds'

/** Coaches, chartered cars and transfers. */
export const travel = service()

travel.route('/wxmall', catalogueCalls)

travel.use('/wxmall/order/*', signedIn)
travel.use('/wxmall/returnOrder/*', signedIn)
travel.route('/wxmall/order', orderCalls)
travel.route('/wxmall/order', placingCalls)
travel.route('/wxmall/returnOrder', refundCalls)
