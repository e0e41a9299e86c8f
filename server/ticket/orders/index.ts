/*
 * Gathers the calls about a signed-in user's ticket orders: buying and refunds are hung in from
 * their own services, while lists, details, the state at the gate and certificates are answered
 * here. Most calls find their order through ticketAsked, which accepts either of its numbers.
 * Answers that contain stored pictures pass through withAddresses last.
 */
import { bookAsked } from '../../certificates/records'
import { okErrorCode, pageOf } from '../../lib/answers'
import { bodyOf, needs, service } from '../../lib/service'
import { signedIn } from '../../lib/session'
import { stored, withAddresses } from '../../lib/stored'
import { ordersOf } from '../../user-orders/store'
import { appointmentOf } from '../appointments'
import { spotReference } from '../spots'
import { ticketAsked } from './asked'
import { buyingCalls } from './buying'
import { ticket } from './line'
import { orderDetail, orderRow } from './record'
import { refundCalls } from './refunds'

/** Scenic orders, from placing them to giving them back. */
export const orderCalls = service()

// Registered before the routes, so that buying and refunds require a signed-in user too. Moved
// below them, it would no longer run ahead of them.
orderCalls.use(signedIn)
orderCalls.route('/', buyingCalls)
orderCalls.route('/refund', refundCalls)

orderCalls.post('/queryOrderForClient', async (call) =>
  okErrorCode(call, withAddresses(call, orderDetail(await ticketAsked(call)))),
)

interface ListQuery {
  pageNo: number
  pageSize: number
  /** Codes of `OrderStatus`; none for all. */
  statusArray: number[]
  /** A column and its direction. */
  orderBy: string
}

orderCalls.post('/queryOrderListForClient', async (call) => {
  const { pageNo, pageSize, statusArray = [], orderBy } = await bodyOf<ListQuery>(call)
  const { world, person } = call.var
  const wanted = statusArray.map(Number)
  // The status exists only on the finished row, so rows are made before they are filtered by it.
  // Paging comes last, which keeps the total in line with the filter. An empty statusArray lets
  // every status through.
  const rows = ordersOf(world, ticket)
    .filter(({ userId }) => userId === person.userId)
    .map(orderRow)
    .filter(({ status }) => wanted.length === 0 || wanted.includes(status))
  // As they were written down, unless somebody asks for the newest.
  if (orderBy !== 'order_time desc') rows.reverse()
  // Renames records to list and passes on the other fields of the page unchanged.
  const { records: list, ...page } = pageOf(rows, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { ...page, list }))
})

/** The phone watches this while its owner stands at the gate, with a ticket or an appointment. */
orderCalls.post('/getOrderCheckStatusInfo', async (call) => {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  // Asked first, because the same orderId field may name an appointment, which is not among the
  // ticket orders that are searched afterwards.
  const appointment = appointmentOf(call.var.world, call.var.person, String(orderId))
  if (appointment) return okErrorCode(call, { isAllChecked: Boolean(appointment.isUsed), pageUrl: '' })
  const { items } = await ticketAsked(call)
  // True only when the last ticket is used: with one of two tickets through the gate, the phone
  // goes on waiting.
  return okErrorCode(call, { isAllChecked: items.every(({ state }) => state === 'used'), pageUrl: '' })
})

orderCalls.post('/scenicInfo', async (call) => {
  const { product } = await ticketAsked(call)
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
orderCalls.post('/listOrderSpecialDocumentsByParam', needs('orderItemId'), async (call) => {
  const { orderItemId } = await bodyOf<{ orderItemId: string }>(call)
  const { world, person } = call.var
  // Searches the user's own orders alone, so a ticket number from somebody else's order ends in an
  // empty list.
  const order = ordersOf(world, ticket).find(({ userId, items }) => userId === person.userId && items.some((one) => one.orderItemId === orderItemId))
  const visitor = order?.items.find((item) => item.orderItemId === orderItemId)?.visitor
  // The first kind that the product accepts, kept as a fallback. Keys that are whole numbers come
  // in ascending order whatever order they were written in, so 3 and 1 give 1.
  const [type] = Object.keys(order?.product.specialDocumentCodesMap ?? {})
  if (!visitor || !type) return okErrorCode(call, [])
  // A ticket may take several kinds; its visitor is named by the certificate that he was chosen with.
  const travelAgencyId = order?.request.travelAgencyId
  // Tickets bought for an agency have their certificates in the agency's book, so the same
  // selection is used as when the order was checked.
  const certificate = bookAsked(call, travelAgencyId ? { dataSource: 2, travelAgencyId } : {}).find(({ id }) => id === visitor.id)
  // If the certificate is no longer found, the type falls back to the first accepted kind and both
  // dates stay undefined; name and card number come from the ticket itself.
  const document = {
    orderItemId,
    type: String(certificate?.type ?? type),
    name: visitor.name,
    cardNo: visitor.cardId,
    serialNo: '',
    address: '贵州省',
    validFrom: certificate?.validFrom,
    validTo: certificate?.validTo,
    imageList: [1, 2].map((side) => stored(`/mine/special-certificate/document-${side}.png`)),
  }
  return okErrorCode(call, withAddresses(call, [document]))
})
