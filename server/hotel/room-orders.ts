/*
 * Carries a room order from booking to refund, for suppliers' hotels and for houses that sell
 * their own rooms. Booking checks the stay, prices each night and stores hotel, plan, nights and
 * guests on the order; the later answers are derived from that copy. For a refund the details name
 * the penalty, the application must send the same sum back, and the refund made from it is then
 * read by two histories that share one table of states.
 */
import dayjs from 'dayjs'
import { BusinessType } from '../../src/core/enums/business-type'
import { HotelCouponCategory, HotelItemType, HotelKind } from '../../src/core/enums/hotel'
import { ResponseCode } from '../../src/core/enums/response-code'
import { deductionsFor, sumOf as discountOf, usedCoupons } from '../coupons/wallet'
import { fail, misspoken, ok, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, formOf, needs, service, type Call } from '../lib/service'
import { giveBack, refundState } from '../user-orders/refunds'
import { statusOf } from '../user-orders/status'
import { findRefund, happen, orderAsked, ownOrder, placeOrder } from '../user-orders/store'
import { facilities, ownRules } from './details'
import { findPlan } from './hotels.data'
import { pmsHotel, roomLineOf, supplierHotel, type Stay } from './lines'
import { isFull, nightlyPrices } from './nights'
import { chosenOf, makingTime, type SentCoupon } from './order-lines'
import { reviewOf } from './reviews'

/** Orders of rooms, of suppliers and of houses that sell their own. */
export const roomOrderCalls = service()

/**
 * Both use times arrive as plain days: they are compared with dayFromToday and turned into nights.
 * quantity counts rooms, not guests or nights.
 */
interface PlaceOrder {
  goodsId: string
  quantity: number
  useStartTime: string
  useEndTime: string
  selectArriveTimeStr: string
  contactName: string
  contactPhone: string
  persons: { name: string; cardNo: string; personType: number }[]
  itemMoney: string
  userCouponList: SentCoupon[]
}

/** What the form of an order sends. */
const orderFields = [
  'hotelId', 'goodsId', 'dataSource', 'roomId', 'quantity', 'useStartTime', 'useEndTime', 'remark', 'contactName', 'contactPhone', 'persons',
  'userId', 'itemMoney', 'couponAmount', 'userCouponList',
]

roomOrderCalls.post('/thirdPlaceOrder', needs(...orderFields), async (call) => {
  const { world, person } = call.var
  const request = await bodyOf<PlaceOrder>(call)
  // Missing fields get empty defaults so that the checks below can refuse them with a message; an
  // empty first day, for one, sorts before any date.
  const { quantity = 0, useStartTime: beginDate = '', useEndTime: endDate = '', persons = [], contactName: name = '', contactPhone: phone = '' } = request
  // The goodsId alone decides hotel, room and plan. hotelId and roomId must be sent but aren't
  // read here.
  const { hotel, room, plan } = findPlan(request.goodsId) ?? {}
  if (!hotel || !room || !plan) throw new Refusal('房型不存在')
  if (beginDate < dayFromToday(-1)) throw new Refusal('入住日期已过，请重新选择')
  // Looks at the nights only, not at the day of leaving: a stay from the 3rd to the 5th tests the
  // 3rd and the 4th. It also throws when the last day isn't after the first, with a message of its
  // own.
  if (isFull(hotel, { beginDate, endDate })) throw new Refusal('所选日期已满房，请重新选择')
  // One guest is named for each room, so two rooms need exactly two persons.
  if (!quantity || persons.length !== quantity) throw new Refusal('每间房需填写一位入住人')
  if (persons.some(({ personType }) => personType !== 1)) throw misspoken('请求参数错误：入住人类型')
  if (!name || !phone) throw new Refusal('请填写预订人')

  // One room for the whole stay. A plan of 30000 with a rise of 1000, for a Thursday and a Friday
  // night, makes 31000 + 37000 = 68000: the rise is added after the weekend's fifth.
  const nights = nightlyPrices(plan, { beginDate, endDate }, hotel.rise)
  const price = nights.reduce((sum, night) => sum + night.price, 0)
  const isSupplier = hotel.type === HotelItemType.TXFC
  // For the coupons one piece is one room for all its nights, so price is the sum of the stay and
  // number the count of rooms.
  const line = {
    businessId: String(hotel.kind === HotelKind.hotel ? BusinessType.Hotel : BusinessType.Homestay),
    categoryId: isSupplier ? HotelCouponCategory.txfc : HotelCouponCategory.pms,
    shopId: isSupplier ? '' : hotel.id,
    spuId: hotel.id,
    number: quantity,
    price,
  }
  const deductions = deductionsFor(world, person, [line], chosenOf(request.userCouponList))
  // Two rooms at 68000 with 5000 off come to 131000. The client's itemMoney has to match it
  // exactly, or the booking is refused and nothing is placed.
  const toPay = price * quantity - discountOf(deductions)
  if (Number(request.itemMoney) !== toPay) throw new Refusal('房价已变更，请重新下单')

  // The fields under row are those the order search shows as item name and dates. The last
  // argument stays on the order: details, penalty and refunds read the nights and their prices
  // from there and don't reckon them again.
  const order = placeOrder(
    call,
    roomLineOf(hotel),
    {
      goods: { id: hotel.id, goodsName: hotel.name, coverUrl: hotel.cover },
      quantity,
      toPay,
      deductions,
      row: { productName: room.name, checkinTime: beginDate, checkinEndTime: endDate },
    },
    { hotel, room, plan, beginDate, endDate, nights, persons, contact: { name, phone }, arriveTime: request.selectArriveTimeStr },
  )
  return ok(call, { orderId: order.orderId })
})

/**
 * Accepts orders of both lines under the field id. The refund application names the same number
 * orderId and so makes its own call.
 */
const asked = (call: Call) => orderAsked(call, 'id', supplierHotel, pmsHotel)

/** As the house's rules said when the room was chosen. */
const freeUntil = ({ hotel, plan, beginDate }: Stay) =>
  `${dayjs(beginDate).subtract(ownRules(hotel, plan).dayBeforeCheckIn, 'day').format('YYYY-MM-DD')} 18:00`

/** This homestay keeps half of the first night, unless somebody cancels months ahead. */
const penaltyOf = (stay: Stay) => (stay.hotel.id === '3002' && dateTime() > freeUntil(stay) ? Math.round(stay.nights[0]!.price / 2) : 0)

/** What an order remembers of its room; the two systems use other words. */
function attributeOf({ hotel, room, plan }: Stay) {
  // Without breakfasts the text says so; with 2 it reads 2份早餐.
  const mealInfo = plan.breakfasts ? `${plan.breakfasts}份早餐` : '不含早餐'
  if (hotel.type !== HotelItemType.TXFC) {
    // The policy goes out as JSON text inside the answer, so the reader has to parse it once more.
    const refundPolicy = JSON.stringify(ownRules(hotel, plan))
    return { maxGuest: room.people, roomBedName: room.bed, mealInfo, useableArea: String(room.area), facility: facilities, refundPolicy }
  }
  const extra = { childCapacity: 1, extraBed: true, extData: { extraBedContent: '一张床，每晚100元' } }
  return { maxGuest: room.people, window: '有窗', internetWay: '免费WiFi', mealInfo, inOutTimeText: '<p>14:00后入住，12:00前离店。</p>', ...extra }
}

roomOrderCalls.post('/thirdQueryForDetail', async (call) => {
  const order = await asked(call)
  const { orderId, placedAt, quantity, toPay: paidAmount, hotel, room, plan, nights, persons, contact, deductions } = order
  // An order younger than 1000 ms gets a successful answer without data; the caller has to ask
  // again.
  if (placedAt + makingTime > Date.now()) return ok(call)
  // Reckoned at the moment of reading. For house 3002 a first night of 48000 gives 24000 once the
  // free time is over, and 0 before.
  const penaltyAmount = penaltyOf(order)
  // The refund never goes below zero: if coupons brought the payment down to 20000, a penalty of
  // 24000 leaves 0. cancelTime depends on the plan alone and names the end of the free time even
  // after it has passed.
  return ok(call, {
    orderId,
    orderStatus: statusOf(order),
    orderTime: dateTime(placedAt),
    paidAmount,
    // The platform's own system doesn't reckon what comes back.
    shouldRefundAmount: hotel.id === '3003' ? undefined : Math.max(0, paidAmount - penaltyAmount),
    refundPolicyCheckResultVO: { refundPolicyType: penaltyAmount ? 'penalty_refund' : 'free_refund', penaltyAmount },
    fcOderCouponDetailVO: { orderCouponDetailList: usedCoupons(deductions) },
    nightInfoList: nights.map(({ date, price }) => ({ nightDate: date, mealInfo: plan.breakfasts ? '含早' : '无早', sellPrice: price, quantity })),
    hotelId: hotel.id,
    hotelName: hotel.name,
    // By a number of its own, not by that which was ordered.
    roomId: `7${room.id}`,
    roomName: room.name,
    cancelTime: plan.canBeCanceled ? `${freeUntil(order)}前可免费取消` : '不可取消',
    attribute: attributeOf(order),
    persons,
    contactName: contact.name,
    contactPhone: contact.phone,
    quantity,
    useNight: nights.length,
    arriveTime: order.arriveTime,
    useStartTime: `${order.beginDate} 00:00:00`,
    useEndTime: `${order.endDate} 00:00:00`,
    commentVO: reviewOf(order),
  })
})

roomOrderCalls.post('/thirdCancelOrder', async (call) => {
  happen(await asked(call), 'cancel')
  return ok(call)
})

/** On the day of arrival an order can't be canceled any more. */
roomOrderCalls.post('/thirdUserRefundPreCheck', async (call) => {
  const { plan, beginDate } = await asked(call)
  // Strictly later than today: arrival tomorrow is still open, arrival today is not. A plan that
  // can't be canceled fails on any day.
  const isOpen = plan.canBeCanceled && beginDate > dayFromToday()
  return isOpen ? ok(call) : fail(call, '该订单已过免费取消时间，请联系民宿商家协商退款。', ResponseCode.userRefundPreCheckFail)
})

roomOrderCalls.post('/thirdRefundApply', needs('reason', 'orderStatus', 'penaltyAmount'), async (call) => {
  const order = await orderAsked(call, 'orderId', supplierHotel, pmsHotel)
  const { reason = '', penaltyAmount } = await bodyOf<{ reason: string; penaltyAmount: string }>(call)
  // Reckoned again rather than taken from the request. If the free time ended after the guest read
  // the details, he sends 0 while the fee is now 24000, and he is asked to apply anew instead of
  // being charged a sum he hasn't seen.
  const fee = penaltyOf(order)
  if (!reason) throw new Refusal('退款原因不能为空')
  if (Number(penaltyAmount) !== fee) throw new Refusal('违约金已变更，请重新申请')
  // Gives back all items at once. The answer is the refundId by which the history of the refund is
  // asked for.
  return ok(call, giveBack(order, order.items, { reason, fee }, '订单状态已变更，请刷新后重试').refundId)
})

/**
 * Keyed by what refundState returns, so both histories show the same codes. A further state would
 * need an entry here.
 */
const steps = {
  applied: { status: 0, statusName: '退款申请' },
  refused: { status: 1, statusName: '退款驳回' },
  repaid: { status: 12, statusName: '退款成功' },
}

roomOrderCalls.post('/thirdGetRefundRecordListByOrderId', async (call) => {
  const { orderId } = await formOf<'orderId'>(call)
  const { hotel, refunds } = ownOrder(call, orderId, supplierHotel, pmsHotel)
  return ok(
    call,
    refunds.map((refund) => {
      // What the guest gets after the fee: 131000 - 24000 = 107000.
      const refundAmount = refund.money - refund.fee
      return {
        ...steps[refundState(refund)],
        refundId: refund.refundId,
        orderId,
        hotelName: hotel.name,
        initiateRefundType: 1,
        reason: refund.reason,
        shouldRefundAmount: refundAmount,
        refundAmount,
        createTime: dateTime(refund.appliedAt),
      }
    }),
  )
})

/** What has become of it, the newest first. */
roomOrderCalls.post('/getFcOrderRefundDealHistoryList', async (call) => {
  const { refundId } = await formOf<'refundId'>(call)
  const { refund } = findRefund(call, refundId, supplierHotel, pmsHotel)
  const { reason, appliedAt, answeredAt } = refund
  const state = refundState(refund)
  // The application is the oldest step, so it stands last in each answer.
  const applied = { ...steps.applied, operateTime: dateTime(appliedAt), reason }
  // Returns before answeredAt is shown, as the refund still counts as unanswered. After this,
  // state can only be refused or repaid.
  if (state === 'applied') return ok(call, [applied])
  const answered = { ...steps[state], operateTime: dateTime(answeredAt) }
  if (state === 'refused') return ok(call, [{ ...answered, refuseDesc: '酒店已为您留房，无法退款' }, applied])
  // The step in between isn't recorded anywhere; its time is put halfway. Applied at second 0 and
  // answered at second 10, it shows second 5.
  return ok(call, [answered, { status: 10, statusName: '退款中', operateTime: dateTime((appliedAt + answeredAt) / 2) }, applied])
})
