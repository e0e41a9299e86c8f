import { FoodOrderStatus } from '../../src/core/enums/food-order'
import { ok, Refusal } from '../lib/answers'
import { encryptedRequest } from '../lib/encrypted'
import { bodyOf, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { findOrder, removeOrder } from '../user-orders/store'

/** Group-buying of meals. */
export const food = service()

const over: number[] = [FoodOrderStatus.canceled, FoodOrderStatus.closed]

food.delete('/order/delete', signedIn, encryptedRequest, async (call) => {
  const { ids = [] } = await bodyOf<{ ids: string[] }>(call)
  const { world, person } = call.var
  const orders = ids.map((id) => findOrder(world, person, id))
  if (orders.some(({ state }) => !over.includes(state))) throw new Refusal('进行中的订单不能删除')
  for (const order of orders) removeOrder(world, order)
  return ok(call)
})

food.get('/store/queryInvoiceTele', (call) => ok(call, '0851-85551234'))
