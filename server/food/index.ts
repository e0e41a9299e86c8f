/*
 * Puts the meal service together by mounting the area, circle, listing and order calls at one
 * root, and adds two small calls of its own, for home page coupons and the invoice phone number.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { claimableFor, isFor } from '../coupons'
import { ok } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { needs, service } from '../lib/service'
import { areaCalls } from './areas'
import { circleCalls } from './circles'
import { listingCalls } from './listing'
import { orderCalls } from './orders'

/** Group-buying of meals. Every answer is encrypted but that about invoices. */
export const food = service()

food.route('/', areaCalls)
food.route('/', circleCalls)
food.route('/', listingCalls)
food.route('/', orderCalls)

/** Coupons for meals alone. */
food.post('/kqpHome/queryHomeCoupon', encrypted, (call) => {
  // Both tests are needed: an activity open to meals but without any items is left out.
  const couponList = claimableFor(call, (activity) => activity.activityItemList.length > 0 && isFor(activity, BusinessType.Foods))
  return ok(call, { title: '美食红包 天天领', couponList })
})

food.get('/store/queryInvoiceTele', needs('id', 'type', 'includeMarket'), (call) => ok(call, '0851-85551234'))
