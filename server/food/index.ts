import { FoodOrderStatus } from '../../src/core/enums/food-order'
import { BusinessType } from '../../src/core/enums/business-type'
import { claimableFor, isFor } from '../coupons'
import { ok, Refusal } from '../lib/answers'
import { encrypted } from '../lib/encrypted'
import { bodyOf, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { statusOf } from '../user-orders/status'
import { findOrder, removeOrder } from '../user-orders/store'
import { areaCalls } from './areas'
import { circleCalls } from './circles'
import { listingCalls } from './listing'

/** Group-buying of meals. Every answer is encrypted but that about invoices. */
export const food = service()

food.route('/', areaCalls)
food.route('/', circleCalls)
food.route('/', listingCalls)

/** Coupons for meals alone. */
food.post('/kqpHome/queryHomeCoupon', encrypted, (call) => {
  const couponList = claimableFor(call, (activity) => activity.activityItemList.length > 0 && isFor(activity, BusinessType.Foods))
  return ok(call, { title: '美食红包 天天领', couponList })
})

const over: number[] = [FoodOrderStatus.canceled, FoodOrderStatus.closed]

food.delete('/order/delete', signedIn, encrypted, async (call) => {
  const { ids = [] } = await bodyOf<{ ids: string[] }>(call)
  const { world, person } = call.var
  const orders = ids.map((id) => findOrder(world, person, id))
  if (orders.some((order) => !over.includes(statusOf(order)))) throw new Refusal('进行中的订单不能删除')
  for (const order of orders) removeOrder(world, order)
  return ok(call)
})

food.get('/store/queryInvoiceTele', (call) => ok(call, '0851-85551234'))
