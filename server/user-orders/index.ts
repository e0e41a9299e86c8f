/*
 * Builds the common order list afresh for each call: the rows of both sources are joined,
 * filtered, sorted, renumbered and only then cut into a page, so totals count what the filters
 * left. Two smaller routes hang on the same service, the former orders under `/old` and the
 * recommendations, which need no sign-in here.
 */
import { switches } from '../control'
import { ok, pageOf, Refusal } from '../lib/answers'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import type { World } from '../lib/world'
import type { Person } from '../people'
import { appointmentRows } from '../ticket/appointments'
import { oldOrders } from './old-orders'
import { numbersIn } from './numbers'
import { recommendations } from './recommendations'
import type { OrderGroup, OrderRow } from './row'
import { fillUp, orderRows } from './store'

/** Free visits of spots are no orders, but stand among them. */
const sources: ((world: World, person: Person) => OrderRow[])[] = [orderRows, appointmentRows]

export const orderRowsOf = (world: World, person: Person) => sources.flatMap((rowsOf) => rowsOf(world, person))

/** The orders of every business in one list. */
export const userOrders = service()

userOrders.route('/old', oldOrders)

interface PageQuery {
  page: number
  pageSize: number
  userId: string
  orderStatus: OrderGroup
  initStatusList: number[]
  businessTypes: number[]
}

userOrders.post('/getPage', signedIn, needs('userId'), async (call) => {
  const { page, pageSize, userId, orderStatus, initStatusList = [], businessTypes = [] } = await bodyOf<PageQuery>(call)
  const { world, person } = call.var
  // The rows come from the signed-in person anyway; a foreign `userId` is refused instead of being
  // answered with one's own orders.
  if (userId !== person.userId) throw new Refusal('只能查看自己的订单')
  fillUp(world, switches(world).orders)
  // An empty list lets every value through. Numbers may arrive as text, so ['3'] still finds 3.
  const isWanted = (wanted: number[], value: number) => wanted.length === 0 || wanted.map(Number).includes(value)
  // `groups` serves the tab filter and is dropped at the end, and `businessType` turns into text
  // only after it was compared as a number. `numbersIn` is spread after the row to replace its
  // `orderId`: food order 8170 leaves with orderNo 8170, orderId 58170 and id 48170.
  const rows = orderRowsOf(world, person)
    .filter(({ groups }) => !orderStatus || groups.some((group) => group === Number(orderStatus)))
    .filter(({ initStatus, businessType }) => isWanted(initStatusList, initStatus) && isWanted(businessTypes, businessType))
    .sort((a, b) => b.orderTime.localeCompare(a.orderTime))
    .map(({ groups: _groups, ...row }) => ({ ...row, ...numbersIn(row), businessType: String(row.businessType) }))
  const { records: data, total, current, pages } = pageOf(rows, page, pageSize)
  return ok(call, withAddresses(call, { data, total, page: current, pages, hasNextPage: current < pages }))
})

/** What goes well with a paid order, by line of business. */
userOrders.get('/queryAllBizRecommendProduct', needs('orderId', 'linkBusinessLine'), (call) => ok(call, withAddresses(call, recommendations())))
