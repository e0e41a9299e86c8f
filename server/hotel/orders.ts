/*
 * Collects the hotel side's calls about a signed-in user: his orders, payment, reviews, uploads,
 * travellers and favourites. The session check is put on the paths first, then the package and
 * room routers are added, then the handlers, which read the person from the call. Payment and
 * reviews find their order through one helper that accepts the lines in orderTypes. Lists are
 * built in full, filtered and only then cut to a page, so totals count the matches and not the
 * page.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { HotelFavouriteType, HotelItemType, HotelOrderType } from '../../src/core/enums/hotel'
import { bookOf } from '../contacts/records'
import { keptBy } from '../favourites/kept'
import { ok, pageOf, Refusal } from '../lib/answers'
import { timeOf } from '../lib/dates'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { keepUpload } from '../uploads'
import { cashierOf } from '../user-orders/paying'
import type { OrderRow } from '../user-orders/row'
import { canHappen, orderAsked, rowsOfLine } from '../user-orders/store'
import { findHotel } from './hotels.data'
import { orderTypes } from './lines'
import { lowestPrice } from './nights'
import { packageOrderCalls } from './package-orders'
import { findPackage } from './packages.data'
import { keepReview } from './reviews'
import { roomOrderCalls } from './room-orders'

/** What belongs to a user of hotels: orders, whom he books for, what he keeps. */
export const orderCalls = service()

/**
 * /commentCenter and /favorite are listed path by path, so another call under them gets no session
 * check from here until it is added.
 */
const own = ['/order/*', '/thirdMallOrder/*', '/common/contract/*', '/es/searchMyOrders', '/pay/*', '/commentCenter/comment', '/favorite/hotItemList', '/favorite/sellerList', '/obs/*']
for (const path of own) orderCalls.use(path, signedIn)
orderCalls.route('/order', packageOrderCalls)
orderCalls.route('/thirdMallOrder', roomOrderCalls)

/** This number is somebody else's: a traveller with it isn't verified until it is put right. */
const doubtfulPhone = '13908510004'

// The row's own id is the contact's with a 1 in front: contact 12 becomes "112", while contactId
// stays 12.
orderCalls.get('/common/contract/getUserList', (call) =>
  ok(
    call,
    bookOf(call.var.world, call.var.person).travellers.map(({ id, name, phone, cardId, cardType }) => ({
      id: `1${id}`,
      contactId: id,
      name,
      phone,
      cardId,
      cardType,
      isVerify: phone === doubtfulPhone ? 0 : 1,
    })),
  ),
)

/**
 * Looks for orderNo in the lines of orderTypes. The type arguments are plain objects because
 * callers use only what orders of all lines share.
 */
const bookingAsked = (call: Call) => orderAsked<object, object>(call, 'orderNo', ...orderTypes.map(([line]) => line))

/**
 * A missing or zero searchOrderStatus means orders of every status.
 */
interface Search {
  pageNum: number
  pageSize: number
  keyword: string
  searchOrderStatus: number
}

/**
 * Keeps orderTime as the row has it, since the search sorts by it. The type isn't read from the
 * row but comes with its line.
 */
const hotelRow = (row: OrderRow, orderType: number) => ({
  orderNo: row.orderId,
  orderType,
  orderStatus: row.initStatus,
  refundStatus: row.refundstatus,
  orderTime: row.orderTime,
  extendInfo: row.extendInfo,
  useStartTime: row.checkinTime,
  useEndTime: row.checkinEndTime,
  actualPaymentPrice: row.price,
  picUrl: row.url,
  itemName: row.productName,
  hotelName: row.name,
  quantity: row.num,
})

/** Orders of the suppliers' rooms come from a system that writes types and times as text of digits. */
const asWritten = (row: ReturnType<typeof hotelRow>) =>
  row.orderType === HotelOrderType.TXFC ? { ...row, orderType: String(row.orderType), orderTime: String(timeOf(row.orderTime)) } : row

orderCalls.post('/es/searchMyOrders', async (call) => {
  const { world, person } = call.var
  const { pageNum, pageSize, keyword = '', searchOrderStatus } = await bodyOf<Search>(call)
  // The status is tested on the stored rows because hotelRow drops their groups. Each line yields
  // its own list, so sorting has to wait until they are joined. An empty keyword matches every
  // row.
  const rows = orderTypes
    .flatMap(([line, orderType]) =>
      rowsOfLine(world, person, line)
        .filter(({ groups }) => !searchOrderStatus || groups.some((group) => group === Number(searchOrderStatus)))
        .map((row) => hotelRow(row, orderType)),
    )
    .filter(({ itemName, hotelName }) => [itemName, hotelName].join(' ').includes(keyword))
    .sort((a, b) => b.orderTime.localeCompare(a.orderTime))
  // asWritten runs last: it turns some times into digits, which wouldn't sort among the others.
  const { records, total, current, pages } = pageOf(rows, pageNum, pageSize)
  return ok(call, withAddresses(call, { list: records.map(asWritten), total, hasNextPage: current < pages }))
})

orderCalls.post('/pay/cashDeskPreOrderKx', needs('orderType', 'amount', 'callbackUrl', 'openId', 'payPlatform', 'paymentResource'), async (call) => {
  const { amount } = await bodyOf<{ amount: number }>(call)
  const order = await bookingAsked(call)
  // The state is checked before the sum, so a paid order is refused as such whatever amount is
  // sent. The amount only confirms what the buyer saw; the order's toPay is what counts.
  if (!canHappen(order, 'pay')) throw new Refusal('订单已支付或已取消')
  if (Number(amount) !== order.toPay) throw new Refusal('订单金额有误')
  return ok(call, { cashStageSessionId: order.orderId, cashStageUrl: await cashierOf(call, order) })
})

/** What the form of a review sends. */
const reviewFields = [
  'facilityScore', 'serviceScore', 'figureScore', 'roomScore', 'environmentScore', 'comment', 'userId', 'commentType',
  'status', 'positionStatus', 'commentPicUrls', 'itemType', 'itemId', 'itemName', 'orderNo', 'sellerId',
]

orderCalls.post('/commentCenter/comment', needs(...reviewFields), async (call) => {
  // orderNo is taken out so that it isn't stored among the fields of the review.
  const { orderNo: _order, ...review } = await bodyOf<{ orderNo: string; comment: string; commentPicUrls: string[] }>(call)
  const order = await bookingAsked(call)
  if (!canHappen(order, 'review')) throw new Refusal('该订单暂不能评价')
  // keepReview has a check of its own: it throws while an earlier review has status 1. One with 广告
  // in it is stored as refused and leaves isReviewed false.
  keepReview(order, review)
  return ok(call)
})

orderCalls.post('/obs/singleFile', async (call) => ok(call, [(await keepUpload(call)).url]))

const lines: number[] = [BusinessType.Hotel, BusinessType.Homestay]
const keptStays = (call: Call) => keptBy(call).filter(({ businessType }) => lines.includes(businessType))

/**
 * Filters before paging, so total counts the stays nearby. With addressCode 522601 a county 522632
 * matches by 5226; an item without a county drops out. Without a code all stay.
 */
function page<Item extends { county?: string }>(call: Call, items: Item[]) {
  const { pageNum, pageSize, addressCode } = call.req.query()
  // The first four digits are the city's.
  const near = items.filter(({ county = '' }) => !addressCode || county.startsWith(addressCode.slice(0, 4)))
  const { records: list, total } = pageOf(near, pageNum, pageSize)
  return ok(call, withAddresses(call, { list, total }))
}

orderCalls.get('/favorite/hotItemList', (call) =>
  page(
    call,
    keptStays(call).flatMap(({ id }) => {
      // Both favourite lists start from the same kept stays, so an id that is no package is
      // dropped here. isSamePrice goes by the number of items: package 5001 has seven, so it shows
      // 0 and its lowest price, 49800 fen.
      const { name: itemName, cover: picSrc, items, hotelId } = findPackage(id) ?? {}
      if (!items) return []
      const itemPrice = Math.min(...items.map(({ price }) => price))
      const { name: sellerName, county } = findHotel(hotelId) ?? {}
      return [{ itemId: id, type: HotelFavouriteType.HOT, picSrc, itemName, sellerName, itemPrice, isSamePrice: items.length > 1 ? 0 : 1, county }]
    }),
  ),
)

/** One homestay has left the platform since. */
const gone = '3004'

orderCalls.get('/favorite/sellerList', (call) =>
  page(
    call,
    keptStays(call).flatMap(({ id }) => {
      const hotel = findHotel(id)
      if (!hotel) return []
      const { name: sellerName, cover: picSrc, county, rooms } = hotel
      const type = hotel.type === HotelItemType.TXFC ? HotelFavouriteType.TXFC : HotelFavouriteType.PMS_HOTEL
      // The empty stay means tonight for one night, so the price moves with the weekday: a plan of
      // 26800 shows 32200 on a Friday. The homestay that left stays listed, with status 2.
      return [{ id, type, status: id === gone ? 2 : 1, picSrc, sellerName, itemPrice: lowestPrice(rooms.flatMap(({ plans }) => plans), {}), county }]
    }),
  ),
)
