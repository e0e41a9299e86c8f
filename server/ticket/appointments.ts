/*
 * Handles free entry by time slot, from the choice of a session through booking and cancelling to
 * admission at the gate. Each spot has the same four slots on each day, and a session id joins the
 * spot with the slot's position. Places taken are a fixed number for the slot plus the
 * appointments that aren't canceled. Only cancellation and entry are stored as flags; the rest of
 * the status follows from the clock, and details, order hub, cancelling and gate all judge by the
 * same function. Canceled appointments stay in the store, so their owner still sees them.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { ParkEntryStatus } from '../../src/core/enums/order-status'
import { misspoken, okErrorCode, pageOf, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { qrPicture } from '../lib/qr-code'
import { bodyOf, needs, service, type Call } from '../lib/service'
import { signedIn, visitor } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { perWorld, type World } from '../lib/world'
import type { Person } from '../people'
import { reservableDays, spotRecord } from './spots'
import { merchantOf, reservationIdOf, spots, type Spot } from './spots.data'

/** Free entry by time slot. */
export const appointmentCalls = service()

interface Form {
  reservationSessionId: string
  reservationDate: string
  name: string
  phone: string
  certificateType: string
  certificateCode: string
  /** 1: the people of `carryLst` come along; else they were only looked at. */
  carryFlag: number
  carryLst: { name: string; cardId: string }[]
}

/**
 * `carryFlag` isn't kept, because booking has already applied it: `carryLst` holds only those who
 * really come along.
 */
interface Appointment extends Omit<Form, 'carryFlag'> {
  id: string
  userId: string
  spot: Spot
  createTime: string
  isCanceled: boolean
  /** Through the gate. */
  isUsed?: boolean
}

const appointments = perWorld((): Appointment[] => [])

/**
 * For one slot of one spot on one day, companions included.
 */
const places = 100
/** Places that are taken before anybody here asks: one slot is free, one crowded, one full. */
const slots = [
  { beginTime: '09:00', endTime: '11:00', taken: 35 },
  { beginTime: '11:00', endTime: '13:00', taken: 62 },
  { beginTime: '13:00', endTime: '15:00', taken: 100 },
  { beginTime: '15:00', endTime: '17:00', taken: 85 },
]

/**
 * Appointments store this id and read their times through it, so reordering `slots` would move
 * existing ones to other hours.
 */
const slotIdOf = (spot: Spot, at: number) => `${reservationIdOf(spot)}-${at}`

function slotOf(id = '') {
  // The hyphen belongs to the comparison: without it, a spot whose id is the beginning of
  // another's would match that one's sessions, too.
  const spot = spots.find((one) => id.startsWith(`${reservationIdOf(one)}-`))
  // Takes what follows the first hyphen, so the spot's part must not contain one. A missing or
  // non-numeric position gives no slot and ends in the refusal.
  const slot = slots[Number(id.split('-')[1])]
  if (!spot || !slot) throw new Refusal('预约场次不存在')
  return { spot, slot }
}

const living = (world: World) => appointments(world).filter(({ isCanceled }) => !isCanceled)

function takenIn(world: World, id: string, day: string): number {
  const own = living(world).filter((one) => one.reservationSessionId === id && one.reservationDate === day)
  // Each appointment takes a place for the booker and one for each companion: 62 taken beforehand
  // and one booking with two companions make 65.
  return slotOf(id).slot.taken + own.reduce((sum, { carryLst }) => sum + 1 + carryLst.length, 0)
}

/**
 * Without a person the comparison is with undefined, which matches no appointment, so a guest
 * simply has none.
 */
const isHis = (person: Person | undefined) => (one: Appointment) => one.userId === person?.userId

appointmentCalls.post('/querySessionList', needs('reservationId', 'reservationDate'), async (call) => {
  const { reservationId, reservationDate = '' } = await bodyOf<{ reservationId: string; reservationDate: string }>(call)
  const spot = spots.find((one) => reservationIdOf(one) === String(reservationId))
  if (!spot) throw new Refusal('景区不存在')
  const { world } = call.var
  const own = living(world).filter(isHis(visitor(call))).filter((one) => one.reservationDate === reservationDate)
  const sessions = slots.map(({ beginTime, endTime }, at) => {
    const reservationSessionId = slotIdOf(spot, at)
    const useNum = takenIn(world, reservationSessionId, reservationDate)
    const isOwn = own.some((one) => one.reservationSessionId === reservationSessionId)
    // Both sides are text with year first and fixed widths, so comparing them as text compares the
    // times. A slot that has begun isn't over; it closes once its end is reached.
    const isOver = dateTime() >= `${reservationDate} ${endTime}`
    // The first match wins: the user's own booking is shown as such even when the slot is over or
    // full, and a full slot that has ended counts as over. The slot at 13:00 has all 100 places
    // taken from the outset.
    const sessionStatus = isOwn ? '4' : isOver ? '2' : useNum >= places ? '3' : '1'
    return { reservationSessionId, beginTime, endTime, useNum, limitNum: places, sessionStatus }
  })
  return okErrorCode(call, sessions)
})

appointmentCalls.post('/querySessionForId', needs('id'), async (call) => {
  const { id = '' } = await bodyOf<{ id: string }>(call)
  const { spot, slot } = slotOf(id)
  const { beginTime, endTime } = slot
  const { scenicId, name: scenicName } = spot
  return okErrorCode(call, { scenicId, scenicName, reservationId: reservationIdOf(spot), reservationSessionId: id, beginTime, endTime })
})

appointmentCalls.post('/appoint', signedIn, async (call) => {
  const { reservationSessionId = '', reservationDate = '', carryFlag, ...form } = await bodyOf<Form>(call)
  // Unless the flag is 1, as number or text, companions that were sent are dropped and take no
  // places. A missing list becomes an empty one, since its length is needed below.
  const carryLst = (Number(carryFlag) === 1 && form.carryLst) || []
  const { name = '', phone = '', certificateType = '', certificateCode = '' } = form
  const { spot, slot } = slotOf(reservationSessionId)
  const { world, person } = call.var
  if (!name || !phone || !certificateCode) throw new Refusal('请填写完整的预约信息')
  if (certificateType === '身份证' && certificateCode.endsWith('x')) throw misspoken('请求参数错误：身份证号码末位须为大写X')
  if (!reservableDays().some((day) => day.reservationDate === reservationDate)) throw new Refusal('所选日期不可预约')
  // Needed in addition to the check of the day: today can be reservable while its earlier slots
  // have already ended.
  if (dateTime() >= `${reservationDate} ${slot.endTime}`) throw new Refusal('所选场次已过期')
  // One appointment for each spot and day, whatever the slot. Canceled ones don't count, so a user
  // can cancel and book another slot.
  const isKnown = living(world).some((one) => isHis(person)(one) && one.spot === spot && one.reservationDate === reservationDate)
  if (isKnown) throw new Refusal('你已在当日预约过此景区，不能再预约')
  // The whole group must fit. With 85 places taken, a booker with 14 companions just gets in,
  // while one with 15 would make 101 and is refused.
  if (takenIn(world, reservationSessionId, reservationDate) + 1 + carryLst.length > places) throw new Refusal('所选场次余位不足')
  // Canceled appointments stay in the list, so its length grows with each booking and tells apart
  // two made in the same millisecond.
  const id = `${Date.now()}${appointments(world).length}`
  appointments(world).unshift({
    id,
    userId: person.userId,
    spot,
    reservationSessionId,
    reservationDate,
    name,
    phone,
    certificateType,
    certificateCode,
    carryLst,
    createTime: dateTime(),
    isCanceled: false,
  })
  return okErrorCode(call, id)
})

/**
 * The order decides: a canceled appointment stays canceled and a used one stays used after the
 * slot has ended. On the day itself it waits for entry from midnight on, not just from the
 * beginning of the slot.
 */
function statusOf({ isCanceled, isUsed, reservationDate, reservationSessionId }: Appointment): number {
  const { endTime } = slotOf(reservationSessionId).slot
  if (isCanceled) return ParkEntryStatus.canceled
  if (isUsed) return ParkEntryStatus.enteredPark
  if (dateTime() >= `${reservationDate} ${endTime}`) return ParkEntryStatus.expired
  return dateTime().startsWith(reservationDate) ? ParkEntryStatus.waitToPark : ParkEntryStatus.notStarted
}

const isOpen = (status: number) => status === ParkEntryStatus.waitToPark || status === ParkEntryStatus.notStarted

/**
 * Leaves out the owner and the two flags, which show only through `status`. The appointment's
 * fields come after the spot's and win on equal names. The code for the gate is given only while
 * the appointment is open, and the number of people includes the booker.
 */
function record(appointment: Appointment) {
  const { userId: _user, spot, isCanceled: _canceled, isUsed: _used, ...form } = appointment
  const { beginTime, endTime } = slotOf(appointment.reservationSessionId).slot
  const status = statusOf(appointment)
  return {
    ...spotRecord(spot),
    ...form,
    status,
    beginTime,
    endTime,
    reservationNum: 1 + appointment.carryLst.length,
    exchangeCode: isOpen(status) ? `guizhou-r-${appointment.id}` : '',
    telephone: merchantOf(spot).phones.join(','),
    tips: '请携带预约时使用的证件原件，迟到30分钟自动取消。',
  }
}

/**
 * Looks only among the caller's own appointments, so somebody else's id is refused like an unknown
 * one. The id may come as a number.
 */
async function asked(call: Call): Promise<Appointment> {
  const { id } = await bodyOf<{ id: string }>(call)
  const appointment = appointmentOf(call.var.world, call.var.person, String(id))
  if (!appointment) throw new Refusal('预约不存在')
  return appointment
}

appointmentCalls.post('/appointDetail', signedIn, needs('id'), async (call) => okErrorCode(call, withAddresses(call, record(await asked(call)))))

appointmentCalls.post('/cancleAppoint', signedIn, needs('id'), async (call) => {
  const appointment = await asked(call)
  // Possible until the slot ends, even after it has begun; used, expired and already canceled
  // appointments are refused.
  if (!isOpen(statusOf(appointment))) throw new Refusal('当前预约不可取消')
  // Frees the places and the user's day at once, because both checks of a booking pass over
  // canceled appointments.
  appointment.isCanceled = true
  return okErrorCode(call)
})

appointmentCalls.post('/getAppointList', signedIn, async (call) => {
  const { pageNo, pageSize } = await bodyOf<{ pageNo: number; pageSize: number }>(call)
  const own = appointments(call.var.world).filter(isHis(call.var.person)).map(record)
  return okErrorCode(call, withAddresses(call, pageOf(own, pageNo, pageSize)))
})

/**
 * Finds canceled, used and expired appointments as well; callers have to look at the status
 * themselves.
 */
export const appointmentOf = (world: World, person: Person, id: string) =>
  appointments(world).filter(isHis(person)).find((one) => one.id === id)

/** What the order hub shows of somebody's appointments. */
export const appointmentRows = (world: World, person: Person) =>
  appointments(world)
    .filter(isHis(person))
    .map(record)
    .map(({ id, status, scenicName: name, coverPath: url, reservationNum: visitorCount, reservationDate, beginTime, endTime, createTime }) => ({
      id,
      orderId: id,
      businessType: BusinessType.Scenic,
      isReserve: true,
      groups: isOpen(status) ? [2 as const] : [],
      name,
      url,
      visitorCount,
      initStatus: status,
      checkinTime: `${reservationDate} ${beginTime}:00`,
      endTime: `${endTime}:00`,
      orderTime: createTime,
    }))

/** Lets a visitor in who has an appointment for today. */
export function enterWithAppointment(world: World, code: string): boolean {
  // Expects the bare id, without the `guizhou-r-` that the record's code begins with. An
  // appointment for a later day isn't let in, and neither is one whose slot has ended. A second
  // attempt returns false, since the first set `isUsed` and so changed the status.
  const appointment = living(world).find((one) => one.id === code && statusOf(one) === ParkEntryStatus.waitToPark)
  if (appointment) appointment.isUsed = true
  return Boolean(appointment)
}

/** The picture of any code that a gate reads. */
export const writeOffPicture = (call: Call) => okErrorCode(call, qrPicture(call.req.query('writeOffCode') ?? ''))
