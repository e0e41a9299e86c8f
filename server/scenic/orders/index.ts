/*
 * Gathers the calls about scenic orders behind one sign-in check: buying and refunds come from
 * their own modules, while lists, details and the look at the gate are answered here. Single
 * orders are mostly found through orderAsked, which refuses an order of somebody else just like
 * one that doesn't exist. Answers with pictures pass through withAddresses last.
 */
import { okErrorCode, pageOf } from '../../lib/answers'
import { dayFromToday } from '../../lib/dates'
import { bodyOf, service } from '../../lib/service'
import { signedIn } from '../../lib/session'
import { stored, withAddresses } from '../../lib/stored'
import { appointmentOf } from '../appointments'
import { spotReference } from '../spots'
import { orderAsked } from './asked'
import { buyingCalls } from './buying'
import { orderDetail, orderRow } from './record'
import { refundCalls } from './refunds'
import { orders } from './store'

/** Scenic orders, from placing them to giving them back. */
export const orderCalls = service()

// Has to stand before the routes, since middleware covers only what is registered after it, and
// the handlers below read call.var.person.
orderCalls.use(signedIn)
orderCalls.route('/', buyingCalls)
orderCalls.route('/refund', refundCalls)

orderCalls.post('/queryOrderForClient', async (call) =>
  okErrorCode(call, withAddresses(call, orderDetail(await orderAsked(call)))),
)

interface ListQuery {
  pageNo: number
  pageSize: number
  /** Codes of `OrderStatus`; none for all. */
  statusArray: number[]
}

orderCalls.post('/queryOrderListForClient', async (call) => {
  const { pageNo, pageSize, statusArray = [] } = await bodyOf<ListQuery>(call)
  const { world, person } = call.var
  // Makes numbers of codes sent as text, as includes compares strictly and '1' would never match
  // 1.
  const wanted = statusArray.map(Number)
  // The status exists only on the finished row, so the rows are made before they are filtered.
  // Pending and payable orders share one code, and one filter finds both. Paging comes last, so
  // that the pages count only the wanted rows.
  const rows = orders(world)
    .filter(({ userId }) => userId === person.userId)
    .map(orderRow)
    .filter(({ status }) => wanted.length === 0 || wanted.includes(status))
  // Clients of this call expect the records under the name list.
  const { records: list, ...page } = pageOf(rows, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { ...page, list }))
})

/** The phone watches this while its owner stands at the gate, with a ticket or an appointment. */
orderCalls.post('/getOrderCheckStatusInfo', async (call) => {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  // Appointments come first because orderAsked throws when no order has the id, and an
  // appointment's id would end there.
  const appointment = appointmentOf(call.var.world, call.var.person, String(orderId))
  if (appointment) return okErrorCode(call, { isAllChecked: Boolean(appointment.isUsed), pageUrl: '' })
  const { tickets } = await orderAsked(call)
  // One ticket still to be checked, or being refunded, keeps this false.
  return okErrorCode(call, { isAllChecked: tickets.every(({ state }) => state === 'used'), pageUrl: '' })
})

// What the client needs to know of the spot and the product behind an order; the side label is
// switched on for a single spot.
orderCalls.post('/scenicInfo', async (call) => {
  const { product } = await orderAsked(call)
  return okErrorCode(call, {
    ...spotReference(product.spot),
    productId: product.id,
    isEnableSideLabel: product.spot.scenicId === '1001',
    marketingActivityProductType: product.productActivityType,
    specialDocumentFlag: product.specialDocumentFlag,
    hmtAndOtherFlag: product.hmtAndOtherFlag,
    visitorRequiredFlag: product.visitorRequiredFlag,
  })
})

/** The documents that a discount ticket was bought with. */
orderCalls.post('/listOrderSpecialDocumentsByParam', async (call) => {
  const { orderItemId } = await bodyOf<{ orderItemId: string }>(call)
  const { world, person } = call.var
  // Found by one of its tickets, as the call carries no order number; the owner is compared here
  // because orderAsked isn't used.
  const order = orders(world).find(({ userId, tickets }) => userId === person.userId && tickets.some((one) => one.orderItemId === orderItemId))
  const visitor = order?.tickets.find((ticket) => ticket.orderItemId === orderItemId)?.visitor
  // Only the first type that the product lists is shown, even if it takes several.
  const [type] = Object.keys(order?.product.specialDocumentCodesMap ?? {})
  // An unknown ticket, one without a visitor and a product that asks for no documents all give an
  // empty list, not a refusal.
  if (!visitor || !type) return okErrorCode(call, [])
  const document = {
    orderItemId,
    type,
    name: visitor.name,
    cardNo: visitor.cardId,
    serialNo: '',
    address: '贵州省',
    validFrom: `${dayFromToday(-200)} 00:00:00`,
    validTo: `${dayFromToday(500)} 23:59:59`,
    imageList: [1, 2].map((side) => stored(`/mine/special-certificate/document-${side}.png`)),
  }
  return okErrorCode(call, withAddresses(call, [document]))
})
