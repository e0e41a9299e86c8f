/*
 * Sells show tickets: it lists the days on sale, the sessions of a day with the stock left, and
 * the refund terms, and then places the order. Stock is never stored as a remainder; the map in
 * sold counts tickets taken per kind, day and session within a world, and both the stock query and
 * the order subtract from the seat's fixed stock. Both must therefore build their keys with keyOf.
 * An order is checked by checkPlaces first, then against the stock, and is counted only once it is
 * stored.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyTicketType, RepertoryType, SessionConsume, TicketValidityType } from '../../src/core/enums/enjoy'
import { deductionsFor, sumOf as discountOf, type ChosenCoupon } from '../coupons/wallet'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime, dayFromToday, weekdayOf } from '../lib/dates'
import { bodyOf, needs, service } from '../lib/service'
import { perWorld } from '../lib/world'
import { placeOrder } from '../user-orders/store'
import { daysOf } from './facts'
import { findPerformance, type Performance, type SeatKind } from './goods.data'
import { enjoyGoods } from './listing'
import { show as showLine, type Viewer } from './lines'
import { refundModeOf } from './refund-modes'

/** Days, sessions and tickets of shows; open to guests. */
export const ticketCalls = service()
/** Buying them; signed in and encrypted. */
export const placingCalls = service()

/** Tickets that are gone, by kind, day and session. */
const sold = perWorld(() => new Map<string, number>())

/** Each person may buy so many of these. */
const personal: Partial<Record<string, number>> = { '80051': 2 }
/** Somebody else is quicker. */
const soldMeanwhile = '80052'

/**
 * Only a withdrawn show loses its days here. One that is closed as notYet still lists them, and
 * checkPlaces turns the purchase down.
 */
const onSaleDays = (show: Performance) => (show.closed === 'withdrawn' ? [] : daysOf(show))

ticketCalls.post('/product/ticket/weixin/queryCanUseDateByProductId', needs('id'), async (call) => {
  const show = findPerformance((await bodyOf<{ id: string }>(call)).id)
  return okErrorCode(call, show ? onSaleDays(show).map((canUseDate) => ({ canUseDate, week: weekdayOf(canUseDate) })) : [])
})

/**
 * A show without sessions is queried with an empty begin and ordered with an undefined one; the
 * default makes both produce the same key, so the stock shown matches the stock sold.
 */
const keyOf = (seat: SeatKind, day: string, begin = '') => `${seat.id} ${day} ${begin}`

/**
 * A sale not yet open begins in 7 days, others began 30 days ago. The limit fields exist only for
 * kinds listed in personal: the && yields 0 bought so far for those and undefined for the rest.
 * The maximum of 6 repeats the fallback in checkPlaces, so change them together.
 */
const ticketOf = (show: Performance, seat: SeatKind, left: number, sessionId: string) => ({
  id: seat.id,
  productId: show.id,
  productTicketName: seat.name,
  currentPrice: seat.price,
  subMchId: `${show.mchId}1`,
  sessionId,
  sessionConsume: show.sessions.length ? SessionConsume.Yes : SessionConsume.Not,
  ticketType: seat.people > 1 ? EnjoyTicketType.Multiple : EnjoyTicketType.Single,
  peopleNum: seat.people,
  purchaseQuantiyAtLeast: 1,
  purchaseQuantiyAtMost: 6,
  repertoryType: RepertoryType.Day,
  stockDayNum: left,
  limitIdNum: personal[seat.id],
  idSaleNumber: personal[seat.id] && 0,
  saltBeginTime: `${dayFromToday(show.closed === 'notYet' ? 7 : -30)} 10:00:00`,
  saltEndTime: `${dayFromToday(120)} 23:59:59`,
  validityType: TicketValidityType.TimeRange,
  isResidualInventory: left > 0,
  returnRule: refundModeOf(show.id).returnRule,
})

ticketCalls.post('/product/ticket/weixin/queryTicketSurplusStockNew', needs('productId', 'sessionDate'), async (call) => {
  const { productId, sessionDate = '' } = await bodyOf<{ productId: string; sessionDate: string }>(call)
  const show = findPerformance(productId)
  if (!show || !onSaleDays(show).includes(sessionDate)) return okErrorCode(call, [])
  // One blank session stands in for a show without any, so its tickets still appear; noSession
  // then tells the page not to show a time.
  const sessions = show.sessions.length ? show.sessions : [{ beginTime: '', endTime: '' }]
  return okErrorCode(
    call,
    sessions.map(({ beginTime, endTime }, at) => {
      // The position is counted from 1: the first session of show 8002 is 800201. Reordering a
      // show's sessions therefore changes their ids.
      const sessionId = `${show.id}0${at + 1}`
      const productTickets = show.seats.map((seat) => {
        const left = seat.stock - (sold(call.var.world).get(keyOf(seat, sessionDate, beginTime)) ?? 0)
        return ticketOf(show, seat, left, sessionId)
      })
      const surplusNum = productTickets.reduce((sum, { stockDayNum }) => sum + stockDayNum, 0)
      return { sessionId, beginTime, endTime, surplusNum, noSession: !beginTime, productTickets }
    }),
  )
})

ticketCalls.post('/product/product/ticket/queryTicketRefundMode', needs('productTicketId'), async (call) => {
  const { productTicketId } = await bodyOf<{ productTicketId: string }>(call)
  // The first four characters of a ticket id are taken as the show's id, so 80051 asks for the
  // mode of 8005. Ticket ids have to keep that prefix.
  return okErrorCode(call, refundModeOf(String(productTicketId).slice(0, 4)))
})

/**
 * Fills in whatever a request leaves out and also gives the request its type, which is why the
 * empty arrays are cast. A null that was sent still replaces the default.
 */
const blank = {
  purchaserName: '',
  purchaserPhone: '',
  productId: '',
  productTicketId: '',
  quantity: 0,
  orderItemDto: [] as Viewer[],
  useStartTime: '',
  periodStartTime: '',
  couponInfos: [] as ChosenCoupon[],
}
type PlaceOrder = typeof blank

/**
 * Returns the day and session the order is booked for, or throws at the first rule broken. The
 * session is matched by its exact begin time, and may be missing only when the show has none.
 * Tickets for several people need a viewer per person: 2 tickets for 3 people take 6 viewers, each
 * with a different card number.
 */
function checkPlaces(show: Performance, seat: SeatKind, { quantity, orderItemDto, useStartTime, periodStartTime }: PlaceOrder) {
  const day = useStartTime.slice(0, 10)
  const session = show.sessions.find(({ beginTime }) => beginTime === periodStartTime)
  if (show.closed || !onSaleDays(show).includes(day)) throw new Refusal('所选日期不可购买，请重新选择')
  if (show.sessions.length && !session) throw new Refusal('请选择演出场次')
  // Compared as text, which works because zero-padded dates and times sort chronologically. The
  // end counts, so a session already running can still be booked.
  if (session && `${day} ${session.endTime}` < dateTime()) throw new Refusal('所选场次已结束，请选择其他场次')
  if (orderItemDto.length !== quantity * seat.people) throw new Refusal('观演人数与购票数量不符')
  if (new Set(orderItemDto.map(({ cardNo }) => cardNo)).size < orderItemDto.length) throw new Refusal('观演人证件号重复')
  if (quantity > (personal[seat.id] ?? 6)) throw new Refusal('超过每人限购数量')
  return { day, session }
}

/** What the form of an order sends. */
const orderFields = [
  'purchaserId', 'purchaserName', 'purchaserPhone', 'purchaserCardType', 'purchaserCardNo', 'purchaserOpenId', 'productId', 'productTicketId',
  'quantity', 'orderItemDto', 'useStartTime', 'useEndTime', 'couponInfos',
]

placingCalls.post('/order/client/pay/placeOrderEncrypt', needs(...orderFields), async (call) => {
  const { world, person } = call.var
  const request = { ...blank, ...(await bodyOf<PlaceOrder>(call)) }
  const show = findPerformance(request.productId)
  const seat = show?.seats.find(({ id }) => id === request.productTicketId)
  if (!show || !seat) throw new Refusal('票档不存在')
  const { quantity, couponInfos, orderItemDto, purchaserName: name, purchaserPhone: phone } = request
  const { day, session } = checkPlaces(show, seat, request)
  const key = keyOf(seat, day, session?.beginTime)
  // Nothing is awaited between reading this count and writing it back below, so two requests
  // cannot both take the same last tickets.
  const taken = sold(world).get(key) ?? 0
  // This kind is marked as sold out before the refusal, so the next stock query shows 0 left.
  if (seat.id === soldMeanwhile) sold(world).set(key, seat.stock)
  // With a stock of 10 and 8 taken, 2 more pass and 3 are refused.
  if (seat.id === soldMeanwhile || taken + quantity > seat.stock) throw new Refusal('所选票档余票不足，请重新选择')

  const line = { businessId: String(BusinessType.Entertainment), categoryId: String(show.category), shopId: `${show.mchId}1`, spuId: show.id, number: quantity, price: seat.price }
  const deductions = deductionsFor(world, person, [line], couponInfos)
  const order = placeOrder(
    call,
    showLine,
    {
      goods: enjoyGoods.find(({ id }) => id === show.id)!,
      quantity,
      toPay: seat.price * quantity - discountOf(deductions),
      deductions,
      row: { productName: seat.name, checkinTime: `${day} 00:00:00`, checkinEndTime: `${day} 00:00:00` },
    },
    { show, seat, day, session, buyer: { name, phone }, people: orderItemDto },
  )
  // Written only after placeOrder has returned; a coupon or placing error leaves the stock as it
  // was.
  sold(world).set(key, taken + quantity)
  return okErrorCode(call, order.orderId)
})
