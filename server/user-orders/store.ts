import { goodsOf, selection, type Goods } from '../decoration/goods'
import { Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { lines, type Line, type LineName } from './lines'
import type { OrderGroup, OrderRow } from './row'

/** An order of a business whose own service keeps none. */
export interface StoredOrder {
  line: LineName
  orderId: string
  userId: string
  goods: Goods
  quantity: number
  /** A code of the business itself. */
  state: number
  placedAt: number
  isReviewed?: boolean
  /** Fen, where it isn't the price of the goods. */
  toPay?: number
  /** What becomes of it by itself. */
  next?: { at: number; state: number }
  /** What it says otherwise than its line. */
  row?: Partial<OrderRow>
}

export const sumOf = ({ toPay, goods, quantity }: StoredOrder) => toPay ?? (goods.minPrice ?? 0) * quantity

export const member = '2013800000001'
const minute = 60_000
const hour = 60 * minute

const lineOf = ({ line }: { line: LineName }): Line => lines[line]

/** Every state of every business. */
const cases = (Object.keys(lines) as LineName[]).flatMap((line) =>
  Object.values(lineOf({ line }).states)
    .filter((state): state is number => typeof state === 'number')
    .map((state) => ({ line, state })),
)

/** Neighbours in the list are of different businesses. */
const ageOf = (number: number) => (1 + ((number * 37) % cases.length) + cases.length * Math.floor(number / cases.length)) * 3 * hour

/** The member's orders, so many; each case comes in its turn. Those that wait to be paid are new. */
const samples = (first: number, count: number): StoredOrder[] =>
  Array.from({ length: count }, (_, at) => {
    const number = first + at
    const { line, state } = cases[number % cases.length]!
    const { goods, unpaid } = lineOf({ line })
    const offer = selection(goods)
    return {
      line,
      state,
      orderId: `7${String(number).padStart(11, '0')}`,
      userId: member,
      goods: offer[number % offer.length] ?? goodsOf('2001'),
      quantity: 1 + (number % 3),
      placedAt: Date.now() - (state === unpaid?.state ? 3 * minute : ageOf(number)),
    }
  })

const store = perWorld(() => samples(0, cases.length))

/** As they are at this moment. */
function ordersIn(world: World): StoredOrder[] {
  const orders = store(world)
  for (const order of orders) {
    const { unpaid } = lineOf(order)
    if (order.state === unpaid?.state && order.placedAt + unpaid.within * minute < Date.now()) order.state = unpaid.then
    if (order.next && order.next.at <= Date.now()) {
      order.state = order.next.state
      order.next = undefined
    }
  }
  return orders
}

export const addOrder = (world: World, order: StoredOrder) => void store(world).unshift(order)

/** So many orders of the member, for lists that have grown long. */
export function fillUp(world: World, count: number): void {
  const orders = store(world)
  if (orders.length < count) orders.push(...samples(orders.length, count - orders.length))
}

export function findOrder(world: World, { userId }: Pick<Person, 'userId'>, id: unknown): StoredOrder {
  const order = ordersIn(world).find((one) => one.userId === userId && one.orderId === String(id))
  if (!order) throw new Refusal('订单不存在')
  return order
}

/** Refuses when the order isn't in one of these states any more. */
export function moveOrder(order: StoredOrder, from: readonly number[], to: number): void {
  if (!from.includes(order.state)) throw new Refusal('订单状态已变更，请刷新后重试')
  order.state = to
}

export function removeOrder(world: World, order: StoredOrder): void {
  const orders = store(world)
  orders.splice(orders.indexOf(order), 1)
}

const groupsOf = (order: StoredOrder) =>
  Object.entries(lineOf(order).tabs)
    .filter(([, states]) => states.includes(order.state))
    .map(([group]) => Number(group) as OrderGroup)
    .filter((group) => group !== 3 || !order.isReviewed)

function rowOf(order: StoredOrder): OrderRow {
  const { orderId, goods, quantity, state, placedAt } = order
  const { businessType, type, fields } = lineOf(order)
  const day = dateTime(placedAt + 72 * hour).slice(0, 10)
  return {
    id: orderId,
    orderId,
    orderNo: orderId,
    businessType,
    type,
    groups: groupsOf(order),
    productId: goods.id,
    productName: goods.goodsName,
    name: goods.extInfo.shopName ?? goods.goodsName,
    storeName: goods.extInfo.shopName ?? goods.goodsName,
    url: goods.coverUrl,
    price: sumOf(order),
    num: quantity,
    initStatus: state,
    status: state,
    orderTime: dateTime(placedAt),
    systemDate: dateTime(),
    playTime: day,
    checkinTime: day,
    checkinEndTime: dateTime(placedAt + 120 * hour).slice(0, 10),
    ...fields?.(order),
    ...order.row,
  }
}

const ordersOf = (world: World, { userId }: Person) => ordersIn(world).filter((order) => order.userId === userId)

export const storedOrderRows = (world: World, person: Person) => ordersOf(world, person).map(rowOf)

/** What a business lists of its own, newest first. */
export const rowsOfLine = (world: World, person: Person, line: LineName) =>
  ordersOf(world, person)
    .filter((order) => order.line === line)
    .sort((a, b) => b.placedAt - a.placedAt)
    .map(rowOf)
