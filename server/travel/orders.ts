/*
 * Lists, shows, cancels and pays a person's car orders in the terms of the travel service. The
 * orders live in the shared store, which gives them as general rows, and `carOrderOf` renames
 * those rows for both the list and the detail. Amounts are fen in the store and leave here as
 * yuan. For paying, the last call only returns the address of the cashier.
 */
import { SwOrderType, TravelOrderSource } from '../../src/core/enums/travel-order'
import { ok, pageOf } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { cashierOf } from '../user-orders/paying'
import { numberAs } from '../user-orders/numbers'
import type { OrderGroup, OrderRow } from '../user-orders/row'
import { happen, orderAsked, rowOf, rowsOfLine } from '../user-orders/store'
import { carAsked } from './asked'
import { car } from './line'

/** Orders as the travel service tells them: listed, shown, paid and canceled. */
export const orderCalls = service()

/** A train ticket of the supplier: it can only be looked at. */
const supplied = () => ({
  id: '8000000001',
  orderNo: '8000000001',
  orderSrc: TravelOrderSource.SW,
  orderType: SwOrderType.TRAIN,
  clientStatus: 8,
  shopName: '黔程票务',
  orderNum: 2,
  orderRealAmount: 196.5,
  travelTimeStart: dateTime(Date.now() + 2 * 86_400_000),
  originDetail: '贵阳北',
  destDetail: '铜仁南',
  groups: [2] as OrderGroup[],
})

/** An order as the travel service tells it. */
export const carOrderOf = (row: OrderRow) => ({
  ...(JSON.parse(String(row.extendInfo)) as object),
  id: row.orderId,
  orderNo: numberAs('orderNo', row.orderId),
  orderType: Number(row.type),
  clientStatus: row.initStatus,
  shopName: row.storeName,
  orderNum: row.num,
  orderRealAmount: Number(row.price) / 100,
  createTime: row.orderTime,
  currentDateTime: row.systemDate,
  travelTimeStart: row.startTime,
  originDetail: row.origin,
  destDetail: row.dest,
  groups: row.groups,
})

orderCalls.post('/list', async (call) => {
  const { pageNo, pageSize, orderStatus } = await bodyOf<{ pageNo: number; pageSize: number; orderStatus: OrderGroup }>(call)
  const own = rowsOfLine(call.var.world, call.var.person, car).map(carOrderOf)
  // The supplier's ticket comes last, and only beside orders of one's own, so a person without any
  // gets an empty list.
  const orders = own.length ? [...own, supplied()] : []
  // Filters before paging, so that `total` counts the chosen group and not all orders. A missing
  // `orderStatus`, or 0, lets everything pass.
  const { records: list, total } = pageOf(
    orders.filter(({ groups }) => !orderStatus || groups.includes(orderStatus)),
    pageNo,
    pageSize,
  )
  return ok(call, { list, total })
})

/** Without its `id`, which only lists tell. */
orderCalls.get('/orderDetail', async (call) => {
  const order = await carAsked(call)
  // Both are taken out because they travel as JSON text below. Without a `transferNo`, `otherInfo`
  // is an empty object in JSON.
  const { product, transferNo, ...ride } = order.ride
  const { id: _id, ...record } = carOrderOf(rowOf(order))
  // `record` is spread after `ride`, so the row's values win where both have a field, such as
  // `orderType` or `travelTimeStart`.
  return ok(call, {
    ...ride,
    ...record,
    totalAmount: order.toPay / 100,
    productInfo: JSON.stringify(product),
    otherInfo: JSON.stringify({ transferNo }),
  })
})

orderCalls.post('/cancelOrder', async (call) => {
  // This call names the order by its `orderId`. `car` has a cancel step only for orders that are
  // still to be paid.
  happen(await orderAsked(call, 'orderId', car), 'cancel')
  return ok(call)
})

orderCalls.post('/cashDeskPreOrderKx', needs('callbackUrl', 'amount'), async (call) => ok(call, { cashStageUrl: await cashierOf(call, await carAsked(call)) }))
