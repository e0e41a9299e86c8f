import { holdCoupons } from '../coupons/wallet'
import { Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { bodyOf, type Call } from '../lib/service'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { lines } from './lines'
import { isLiving, letTimeWork, statusOf, tabOf } from './status'
import { newOrder } from './new-order'
import type { NumberName } from './numbers'
import type { Added, Line, Order, Placed, Refund } from './order'
import type { OrderRow } from './row'
import { caseCount, firstOrders, samples } from './samples'

// Services find here whatever moves an order; its tables read `status.ts`, since this file reads them.
export { canHappen, happen, isLiving, livingPieces, review } from './status'

const store = perWorld((world) => ({
  orders: [...samples(0, caseCount), ...lines.flatMap((line) => firstOrders(world, line))],
  samples: caseCount,
}))

/** As they are at this moment. */
function ordersIn(world: World, isAsked: (order: Order) => boolean): Order[] {
  const orders = store(world).orders.filter(isAsked)
  orders.forEach(letTimeWork)
  return orders
}

/** So many orders of the member, for lists that have grown long. */
export function fillUp(world: World, count: number): void {
  const known = store(world)
  if (known.samples >= count) return
  known.orders.push(...samples(known.samples, count - known.samples))
  known.samples = count
}

const isOf = <Own extends object, People extends object>(order: Order, line: Line<Own, People>): order is Order<Own, People> => order.line === line

/** All orders of a business, the newest first. */
export const ordersOf = <Own extends object, People extends object>(world: World, line: Line<Own, People>) =>
  (ordersIn(world, (order) => isOf(order, line)) as Order<Own, People>[]).sort((a, b) => b.placedAt - a.placedAt)

/** Of all businesses. */
export const ordersBy = (world: World, { userId }: Pick<Person, 'userId'>) => ordersIn(world, (order) => order.userId === userId)

/** Nobody sees another's. */
export function findOrder(world: World, { userId }: Pick<Person, 'userId'>, id: unknown): Order {
  const [order] = ordersIn(world, (one) => one.userId === userId && one.orderId === String(id))
  if (!order) throw new Refusal('订单不存在')
  return order
}

/** One of the caller's own, of these businesses. */
export function ownOrder<Own extends object, People extends object>(call: Call, id: unknown, ...allowed: Line<Own, People>[]): Order<Own, People> {
  const order = findOrder(call.var.world, call.var.person, id)
  const line = allowed.find((one) => isOf(order, one))
  if (!line || !isOf(order, line)) throw new Refusal('订单不存在')
  return order
}

/** What a JSON body has under this name, or the query of a GET. */
export async function numberAsked(call: Call, name: NumberName) {
  const fields = call.req.method === 'GET' ? call.req.query() : await bodyOf<Record<string, unknown>>(call)
  return fields[name]
}

/** The order that a call is about, by the name that the call has for its number. */
export const orderAsked = async <Own extends object, People extends object>(call: Call, name: NumberName, ...allowed: Line<Own, People>[]) =>
  ownOrder(call, await numberAsked(call, name), ...allowed)

/** Somebody's own refund, with its order. */
export function findRefund<Own extends object, People extends object>(
  { var: { world, person } }: Call,
  id: unknown,
  ...allowed: Line<Own, People>[]
): { order: Order<Own, People>; refund: Refund } {
  for (const order of allowed.flatMap((line) => ordersOf(world, line))) {
    const refund = order.refunds.find(({ refundId }) => refundId === String(id))
    if (refund && order.userId === person.userId) return { order, refund }
  }
  throw new Refusal('退款记录不存在')
}

/** The refund that a call is about. */
export async function refundAsked<Own extends object, People extends object>(call: Call, ...allowed: Line<Own, People>[]) {
  const { refundId } = await bodyOf<{ refundId: string }>(call)
  return findRefund(call, refundId, ...allowed)
}

/** Takes an order of the caller. Coupons are held until it is given up or given back. */
export function placeOrder<Own extends object, People extends object>(
  call: Call,
  line: Line<Own, People>,
  placed: Placed,
  own: Added<Own, People>,
): Order<Own, People> {
  const { world, person } = call.var
  const order = newOrder(line, { ...placed, userId: person.userId }, () => own)
  holdCoupons(order.deductions, () => isLiving(order))
  store(world).orders.unshift(order)
  return order
}

export function removeOrder(world: World, order: Order): void {
  const { orders } = store(world)
  orders.splice(orders.indexOf(order), 1)
}

const day = 86_400_000

/** What the list of all orders shows of it. */
export function rowOf(order: Order): OrderRow {
  const { line, orderId, goods, quantity, toPay, placedAt, isReviewed } = order
  const tab = tabOf(order)
  const status = statusOf(order)
  const used = dateTime(placedAt + 3 * day).slice(0, 10)
  return {
    id: orderId,
    orderId,
    orderNo: orderId,
    businessType: line.businessType,
    type: line.type,
    groups: tab && !(tab === 3 && isReviewed) ? [tab] : [],
    productId: goods.id,
    productName: goods.goodsName,
    name: goods.extInfo?.shopName ?? goods.goodsName,
    storeName: goods.extInfo?.shopName ?? goods.goodsName,
    url: goods.coverUrl,
    price: toPay,
    num: quantity,
    initStatus: status,
    status,
    orderTime: dateTime(placedAt),
    systemDate: dateTime(),
    playTime: used,
    checkinTime: used,
    checkinEndTime: dateTime(placedAt + 5 * day).slice(0, 10),
    ...line.fields?.(order),
    ...order.row,
  }
}

const isOwn = (person: Person) => (order: Order) => order.userId === person.userId

export const orderRows = (world: World, person: Person) => ordersIn(world, isOwn(person)).map(rowOf)

/** What a business lists of its own. */
export const rowsOfLine = (world: World, person: Person, line: Line) => ordersOf(world, line).filter(isOwn(person)).map(rowOf)
