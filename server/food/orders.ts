/*
 * Lists the user's meal orders and their refunds, and deletes orders that are over. Both lists
 * start from ownOrders, turn what they find into rows, and end in answer, which applies the
 * filters they share and cuts the page. Deleting looks the order up for the signed-in person,
 * checks its status and only then removes it from the world's store.
 */
import { FoodOrderStatus, FoodOrderType, FoodTakeoutType } from '../../src/core/enums/food-order'
import { ok, pageOf, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { encrypted, encryptedAnswer } from '../lib/encrypted'
import { bodyOf, idFrom, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import type { Order, Refund } from '../user-orders/order'
import { refundState } from '../user-orders/refunds'
import { statusOf } from '../user-orders/status'
import { findOrder, ordersOf, removeOrder } from '../user-orders/store'
import { food } from './line'

/** The user's own orders of meals. */
export const orderCalls = service()

/**
 * Shared by both kinds of rows, so that answer can filter either by sellerName and takeoutType.
 */
const headOf = ({ goods, quantity }: Order) => ({
  sellerId: goods.extInfo?.storeId,
  sellerName: goods.extInfo?.shopName,
  takeoutType: FoodTakeoutType.arrive,
  num: quantity,
  items: [{ itemName: goods.goodsName, orderCoverUrl: goods.coverUrl }],
})

/**
 * The status is worked out by statusOf for each answer, and toPay goes from fen to yuan: 4500
 * becomes 45.
 */
const orderRow = (order: Order) => ({
  ...headOf(order),
  id: order.orderId,
  uniqueId: order.orderId,
  orderStatus: statusOf(order),
  orderType: FoodOrderType.commodity,
  paymentPrice: order.toPay / 100,
  orderExpireTime: dayFromToday(60),
  orderTime: dateTime(order.placedAt),
})

/**
 * Keyed by what refundState returns; a new state there needs a code here.
 */
const salesStatus = { applied: 201, repaid: 202, refused: 205 }

/**
 * Carries the id of the refund and not of the order, since one order can have several refunds and
 * each gets a row.
 */
const refundRow = (order: Order, refund: Refund) => ({
  ...headOf(order),
  id: refund.refundId,
  uniqueId: refund.refundId,
  salesStatus: salesStatus[refundState(refund)],
  returnAmount: refund.money / 100,
  createTime: dateTime(refund.appliedAt),
})

type Row = ReturnType<typeof orderRow> | ReturnType<typeof refundRow>

/** Lists come as texts like "1,4,5"; none is no wish. */
const isAmong = (codes = '', code: number) => !codes || codes.split(',').map(Number).includes(code)

/**
 * Expects rows already narrowed to the user. An empty sellerName is part of every name, and an
 * empty takeoutTypeList lets every type through.
 */
function answer(call: Call, rows: Row[]) {
  const { sellerName = '', takeoutTypeList, pageNum, pageSize } = call.req.query()
  const seller = decodeURIComponent(sellerName)
  const found = rows.filter((row) => String(row.sellerName).includes(seller) && isAmong(takeoutTypeList, row.takeoutType))
  const { records: list, total } = pageOf(found, pageNum, pageSize)
  return ok(call, withAddresses(call, { list, total }))
}

/**
 * Every list must start here: the store holds the meal orders of all users in the world.
 */
const ownOrders = ({ var: { world, person } }: Call) => ordersOf(world, food).filter(({ userId }) => userId === person.userId)

orderCalls.get('/order/page', signedIn, encryptedAnswer, (call) => {
  const { orderTypeList, orderStatusList } = call.req.query()
  const rows = ownOrders(call).map(orderRow)
  // Both lists have to agree: with orderStatusList "1,4" a row needs status 1 or 4, and its type
  // must be wanted as well.
  return answer(call, rows.filter(({ orderType, orderStatus }) => isAmong(orderTypeList, orderType) && isAmong(orderStatusList, orderStatus)))
})

// An order without refunds adds no row.
orderCalls.get('/afterSales/page', signedIn, encryptedAnswer, (call) =>
  answer(call, ownOrders(call).flatMap((order) => order.refunds.map((refund) => refundRow(order, refund)))),
)

/**
 * Typed as number[] so that includes accepts any status and not just these two.
 */
const over: number[] = [FoodOrderStatus.canceled, FoodOrderStatus.closed]

orderCalls.delete('/order/delete', signedIn, encrypted, async (call) => {
  const { ids } = await bodyOf<{ ids: string }>(call)
  const { world, person } = call.var
  const order = findOrder(world, person, idFrom(ids))
  // Has to come before removeOrder: the refusal ends the call and leaves the order where it is.
  if (!over.includes(statusOf(order))) throw new Refusal('进行中的订单不能删除')
  removeOrder(world, order)
  return ok(call)
})
