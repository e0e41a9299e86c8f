/*
 * Offers visits to venues in sessions of two hours, books them as orders of the museum line and
 * lets a gate check them in. Sessions are not stored: they are worked out from a venue's hours,
 * and how full they are comes from a fixed share plus the living orders of the world. The lists
 * and the booking both go through `sessionsOn`, so what a page shows and what a booking accepts
 * follow the same count. A booked order keeps its form, from which later counts and the detail
 * page read.
 */
import dayjs from 'dayjs'
import { ParkEntryStatus } from '../../src/core/enums/order-status'
import { goodsOf } from '../decoration/goods'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { encrypted } from '../lib/encrypted'
import { qrPicture } from '../lib/qr-code'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import type { World } from '../lib/world'
import { numberAs } from '../user-orders/numbers'
import { statusOf } from '../user-orders/status'
import { happen, isLiving, orderAsked, ordersOf, placeOrder, rowOf } from '../user-orders/store'
import { findVenue, venues, type Venue } from './goods.data'
import { museum, type VisitForm } from './lines'

/** Free visits of museums and halls: a day, one of its sessions, and who comes. */
export const appointmentCalls = service()

/**
 * Lies under the body of a booking, so that a field left out has a value of the right type and
 * `carryLst.length` can be read.
 */
const emptyForm: VisitForm = { name: '', phone: '', certificateCode: '', carryLst: [], scenicId: '', reservationDate: '', reservationSessionId: 0 }

const isMonday = (day: string) => dayjs(day).day() === 1
/**
 * Today and the thirteen days after it, worked out on each call because today moves on.
 */
const days = () => Array.from({ length: 14 }, (_, at) => dayFromToday(at))

/** Two hours each, as long as the venue is open. How full each is when nobody here has asked yet repeats itself. */
const taken = [0.35, 0.62, 1, 0.85]
/**
 * The padding keeps times comparable as text: 9 becomes 09:00, which sorts before 11:00.
 */
const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`
/**
 * Venue 8301 is open from 09 to 17 for 200 visitors, which makes four sessions with the ids 983010
 * to 983013. Their shares start at 70, 124, 200 and 170, so the third is full before anybody
 * books.
 */
function sessionsOf({ reservationId, hours, capacity }: Venue) {
  // Only the hour counts: parseInt stops at the colon, so 09:30:00 gives 9.
  const [first, last] = hours.map((time) => parseInt(time, 10)) as [number, number]
  // Rounding down drops a last stretch shorter than two hours: from 9 to 16 there are three
  // sessions, the last one ending at 15:00.
  return Array.from({ length: Math.floor((last - first) / 2) }, (_, at) => ({
    reservationSessionId: Number(`${reservationId}${at}`),
    reservationId,
    beginTime: clock(first + 2 * at),
    endTime: clock(first + 2 * at + 2),
    limitNum: capacity,
    taken: Math.round(capacity * taken[at % taken.length]!),
  }))
}
type Session = ReturnType<typeof sessionsOf>[number]

/**
 * A session id begins with the reservationId of its venue, so comparing ids also tells venues
 * apart. Sample orders carry the id 0 and therefore fill no session.
 */
const visitsOf = (world: World, { reservationSessionId }: Session, day: string) =>
  ordersOf(world, museum).filter(
    (order) => isLiving(order) && order.form.reservationSessionId === reservationSessionId && order.form.reservationDate === day,
  )

/**
 * Counts visitors, not orders: a session that starts at 124 and has visits of two and three people
 * stands at 129.
 */
const placesTaken = (world: World, session: Session, day: string) =>
  session.taken + visitsOf(world, session, day).reduce((sum, { form }) => sum + form.carryLst.length, 0)

function sessionsOn(call: Call, venue: Venue, day: string) {
  // With no sessions on a Monday, a booking for that day finds none either and is refused.
  if (isMonday(day)) return []
  // The routes that list sessions do not require a sign-in, so there may be no user here.
  const userId = visitor(call)?.userId
  return sessionsOf(venue).map((session) => {
    const { world } = call.var
    const useNum = placesTaken(world, session, day)
    const isOwn = visitsOf(world, session, day).some((order) => order.userId === userId)
    // Compared as text, which works because both sides begin with the year and pad their numbers.
    // A session is over at its end, not at its beginning, so one that is running can still be
    // booked.
    const isOver = dateTime() >= `${day} ${session.endTime}`
    // The order of the tests matters: a user's own visit shows as '4' even when the session is
    // over or full, and a session that is over shows as '2' even when it is full.
    const sessionStatus = isOwn ? '4' : isOver ? '2' : useNum >= session.limitNum ? '3' : '1'
    return { ...session, useNum, sessionStatus }
  })
}

async function asked(call: Call) {
  const { reservationId, reservationDate = dayFromToday() } = await bodyOf<{ reservationId: string; reservationDate: string }>(call)
  // The body may carry the id as a number, while venues hold text.
  const venue = venues.find((one) => one.reservationId === String(reservationId))
  if (!venue) throw new Refusal('场馆不存在')
  return { venue, reservationDate }
}

const road = '/smart-travel/reservation'

appointmentCalls.post(`${road}/queryForDetailEncrypt`, encrypted, needs('reservationId', 'reservationDate'), async (call) => {
  const { venue, reservationDate } = await asked(call)
  // A capacity of 0 means that nothing can be reserved: no dates are offered, and sessions that
  // are still to come count as full, since 0 >= 0.
  return okErrorCode(call, {
    reservationStatus: venue.capacity ? 1 : 0,
    dateVoList: venue.capacity ? days().map((day) => ({ reservationDate: day })) : [],
    unableSessionDays: days().filter(isMonday),
    reservationSessionList: sessionsOn(call, venue, reservationDate),
    appointmentNotice: '<p>1. 请携带预约时登记的证件，按时段入馆。</p><p>2. 迟到三十分钟，预约自动取消。</p>',
  })
})

appointmentCalls.post(`${road}/querySessionListEncrypt`, encrypted, needs('reservationId', 'reservationDate'), async (call) => {
  const { venue, reservationDate } = await asked(call)
  return okErrorCode(call, sessionsOn(call, venue, reservationDate))
})

/** What the form of a visit sends. */
const visitFields = [
  'userId', 'name', 'phone', 'certificateType', 'certificateCode', 'carryLst', 'scenicId', 'scenicName', 'reservationDate', 'reservationId',
  'reservationSessionId', 'shopId', 'shopName',
]

appointmentCalls.post(`${road}/appointEncrypt`, signedIn, encrypted, needs(...visitFields), async (call) => {
  const form = { ...emptyForm, ...(await bodyOf<VisitForm>(call)) }
  const { scenicId, reservationDate: day, reservationSessionId, carryLst } = form
  const venue = findVenue(scenicId)
  // The comparison is strict, so the session id has to arrive as a number.
  const session = venue && sessionsOn(call, venue, day).find((one) => one.reservationSessionId === reservationSessionId)
  // `sessionsOn` works for whatever day it is given; the limit of fourteen days is kept here.
  if (!session || !days().includes(day)) throw new Refusal('预约场次不存在')
  if (!form.name || !form.phone) throw new Refusal('请先完善预订人信息')
  if (!carryLst.length) throw new Refusal('请选择游客')
  if (session.sessionStatus === '4') throw new Refusal('您已预约过该场次')
  if (session.sessionStatus === '2') throw new Refusal('所选场次已过期')
  // Also covers a full session, status '3', because there is at least one visitor by now. With 198
  // of 200 places taken two visitors still fit, three do not. Nothing is awaited between this
  // count and `placeOrder`, so no other booking comes in between.
  if (session.useNum + carryLst.length > session.limitNum) throw new Refusal('所选场次余位不足')
  const row = { checkinTime: day, playTime: day, startTime: `${session.beginTime}:00`, endTime: `${session.endTime}:00` }
  // The form has to go along, as `visitsOf` and `placesTaken` find and count the visit by it.
  const { orderId: id } = placeOrder(call, museum, { goods: goodsOf(scenicId), quantity: carryLst.length, row }, { form })
  return okErrorCode(call, { id })
})

/**
 * Both statuses mean that the visitors have been let in. The wide type lets `includes` take
 * whatever number `statusOf` gives.
 */
const entered: number[] = [ParkEntryStatus.enteredPark, ParkEntryStatus.ended]

appointmentCalls.post(`${road}/appointDetailEncrypt`, signedIn, encrypted, async (call) => {
  const order = await orderAsked(call, 'id', museum)
  const { name, phone, carryLst } = order.form
  const status = statusOf(order)
  const row = rowOf(order)
  const venue = findVenue(order.goods.id)
  return okErrorCode(call, {
    id: order.orderId,
    status,
    scenicId: order.goods.id,
    scenicName: order.goods.goodsName,
    reservationId: venue?.reservationId,
    reservationNum: order.quantity,
    reservationCode: numberAs('orderNo', order.orderId),
    reservationDate: row.checkinTime,
    beginTime: String(row.startTime).slice(0, 5),
    endTime: String(row.endTime).slice(0, 5),
    exchangeCode: `m${order.orderId}`,
    createTime: row.orderTime,
    isEvaluate: row.isEvaluate,
    orderCheckRecord: entered.includes(status) ? { checkTime: dateTime() } : undefined,
    name,
    phone,
    carryLst,
    businessAddress: venue?.place.address,
    tbShop: { shopName: venue?.place.name, serviceMobile: '0851-82261100' },
  })
})

appointmentCalls.post(`${road}/getOrderCheckStatusInfo`, signedIn, async (call) => {
  const order = await orderAsked(call, 'id', museum)
  return okErrorCode(call, { isAllChecked: entered.includes(statusOf(order)), pageUrl: '' })
})

appointmentCalls.get('/order/order/odeGenerate/writeOffCode/generate', needs('writeOffCode'), (call) => okErrorCode(call, qrPicture(call.req.query('writeOffCode') ?? '')))

/** The gate of a museum scans a visit's code. */
appointmentCalls.post('/gate/check', async (call) => {
  const { code } = await bodyOf<{ code: string }>(call)
  // The exchangeCode of the detail page, an m before the order id, is what the gate reads. It
  // searches the whole world's visits, as a gate has no signed-in user.
  const visit = ordersOf(call.var.world, museum).find(({ orderId }) => `m${orderId}` === code)
  if (!visit) throw new Refusal('核销码无效')
  happen(visit, 'use')
  return okErrorCode(call)
})
