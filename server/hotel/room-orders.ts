import dayjs from 'dayjs'
import { BusinessType } from '../../src/core/enums/business-type'
import { HotelCouponCategory, HotelItemType, HotelKind } from '../../src/core/enums/hotel'
import { ThirdMallOrderStatus as Status } from '../../src/core/enums/hotel-order'
import { ResponseCode } from '../../src/core/enums/response-code'
import { deductionsFor, holdCoupons, sumOf as discountOf } from '../coupons/wallet'
import { fail, ok, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, service, type Call } from '../lib/service'
import { addOrder, findOrder, moveOrder, sumOf, type StoredOrder } from '../user-orders/store'
import { facilities, ownRules } from './details'
import { findPlan } from './hotels.data'
import { isFull, nightlyPrices } from './nights'
import { chosenOf, goodsNamed, lineOf, makingTime, usedCoupons, type SentCoupon } from './order-lines'
import { reviewOf } from './reviews'
import { keepStay, penaltyOf, stayOf, type BookedStay, type StayRefund } from './stays'

/** Orders of rooms, of suppliers and of houses that sell their own. */
export const roomOrderCalls = service()

interface PlaceOrder {
  goodsId: string
  quantity: number
  useStartTime: string
  useEndTime: string
  selectArriveTimeStr: string
  contactName: string
  contactPhone: string
  persons: { name: string; cardNo: string }[]
  itemMoney: string
  userCouponList: SentCoupon[]
}

roomOrderCalls.post('/thirdPlaceOrder', async (call) => {
  const { world, person } = call.var
  const request = await bodyOf<PlaceOrder>(call)
  const { quantity = 0, useStartTime: beginDate = '', useEndTime: endDate = '', persons = [], contactName: name = '', contactPhone: phone = '' } = request
  const { hotel, room, plan } = findPlan(request.goodsId) ?? {}
  if (!hotel || !room || !plan) throw new Refusal('房型不存在')
  if (beginDate < dayFromToday(-1)) throw new Refusal('入住日期已过，请重新选择')
  if (isFull(hotel, { beginDate, endDate })) throw new Refusal('所选日期已满房，请重新选择')
  if (!quantity || persons.length !== quantity) throw new Refusal('每间房需填写一位入住人')
  if (!name || !phone) throw new Refusal('请填写预定人')

  const nights = nightlyPrices(plan, { beginDate, endDate }, hotel.rise)
  const price = nights.reduce((sum, night) => sum + night.price, 0)
  const isSupplier = hotel.type === HotelItemType.TXFC
  const line = {
    businessId: String(hotel.kind === HotelKind.hotel ? BusinessType.Hotel : BusinessType.Homestay),
    categoryId: isSupplier ? HotelCouponCategory.txfc : HotelCouponCategory.pms,
    shopId: isSupplier ? '' : hotel.id,
    spuId: hotel.id,
    number: quantity,
    price,
  }
  const deductions = deductionsFor(world, person, [line], chosenOf(request.userCouponList))
  const toPay = price * quantity - discountOf(deductions)
  if (Number(request.itemMoney) !== toPay) throw new Refusal('房价已变更，请重新下单')

  const order: StoredOrder = {
    line: lineOf(hotel),
    orderId: `9${Date.now()}`,
    userId: person.userId,
    goods: goodsNamed(hotel.id, hotel.name, hotel.cover),
    quantity,
    state: Status.waitingPay,
    placedAt: Date.now(),
    toPay,
    row: { productName: room.name, checkinTime: beginDate, checkinEndTime: endDate },
  }
  keepStay(order, { hotel, room, plan, beginDate, endDate, nights, persons, contact: { name, phone }, arriveTime: request.selectArriveTimeStr, deductions, refunds: [] })
  holdCoupons(deductions, () => order.state !== Status.closed)
  addOrder(world, order)
  return ok(call, { orderId: order.orderId })
})

const asked = async (call: Call) => {
  const { id, orderId = id } = await bodyOf<{ id: string; orderId: string }>(call)
  return findOrder(call.var.world, call.var.person, orderId)
}

/** What an order remembers of its room; the two systems use other words. */
function attributeOf({ hotel, room, plan }: BookedStay) {
  const mealInfo = plan.breakfasts ? `${plan.breakfasts}份早餐` : '不含早餐'
  if (hotel.type !== HotelItemType.TXFC) {
    const refundPolicy = JSON.stringify(ownRules(hotel, plan))
    return { maxGuest: room.people, roomBedName: room.bed, mealInfo, useableArea: String(room.area), facility: facilities, refundPolicy }
  }
  const extra = { childCapacity: 1, extraBed: true, extData: { extraBedContent: '可加一张床，每晚100元' } }
  return { maxGuest: room.people, window: '有窗', internetWay: '免费WiFi', mealInfo, inOutTimeText: '<p>14:00后入住，12:00前离店。</p>', ...extra }
}

roomOrderCalls.post('/thirdQueryForDetail', async (call) => {
  const order = await asked(call)
  const { orderId, state: orderStatus, placedAt, quantity } = order
  if (placedAt + makingTime > Date.now()) return ok(call)
  const stay = stayOf(order)
  const { hotel, room, plan, nights, persons, contact, deductions } = stay
  const paidAmount = sumOf(order)
  const penaltyAmount = penaltyOf(stay)
  return ok(call, {
    orderId,
    orderStatus,
    orderTime: dateTime(placedAt),
    paidAmount,
    shouldRefundAmount: Math.max(0, paidAmount - penaltyAmount),
    refundPolicyCheckResultVO: { refundPolicyType: penaltyAmount ? 'penalty_refund' : 'free_refund', penaltyAmount },
    fcOderCouponDetailVO: { orderCouponDetailList: usedCoupons(deductions) },
    nightInfoList: nights.map(({ date, price }) => ({ nightDate: date, mealInfo: plan.breakfasts ? '含早' : '无早', sellPrice: price, quantity })),
    hotelId: hotel.id,
    hotelName: hotel.name,
    roomId: room.id,
    roomName: room.name,
    cancelTime: plan.canBeCanceled ? `${dayjs(stay.beginDate).subtract(1, 'day').format('YYYY-MM-DD')} 18:00前可免费取消` : '不可取消',
    attribute: attributeOf(stay),
    persons,
    contactName: contact.name,
    contactPhone: contact.phone,
    quantity,
    useNight: nights.length,
    arriveTime: stay.arriveTime,
    useStartTime: `${stay.beginDate} 00:00:00`,
    useEndTime: `${stay.endDate} 00:00:00`,
    commentVO: reviewOf(order),
  })
})

roomOrderCalls.post('/thirdCancelOrder', async (call) => {
  moveOrder(await asked(call), [Status.waitingPay], Status.closed)
  return ok(call)
})

/** Whoever is expected today can't go back. */
roomOrderCalls.post('/thirdUserRefundPreCheck', async (call) => {
  const { plan, beginDate } = stayOf(await asked(call))
  const isOpen = plan.canBeCanceled && beginDate > dayFromToday()
  return isOpen ? ok(call) : fail(call, '该订单已过免费取消时间，请联系民宿商家协商退款。', ResponseCode.userRefundPreCheckFail)
})

const refundPause = 10_000

/** Refused for a reason with 拒绝 in it; the order is then as good as before. */
roomOrderCalls.post('/thirdRefundApply', async (call) => {
  const order = await asked(call)
  const { reason = '', penaltyAmount } = await bodyOf<{ reason: string; penaltyAmount: string }>(call)
  const stay = stayOf(order)
  const before = order.state
  if (!reason) throw new Refusal('退款原因不能为空')
  if (Number(penaltyAmount) !== penaltyOf(stay)) throw new Refusal('违约金已变更，请重新申请')
  moveOrder(order, [Status.waitingConfirm, Status.waitingCheckIn, Status.bookFail], Status.canceling)
  const isRefused = reason.includes('拒绝')
  order.next = { at: Date.now() + refundPause, state: isRefused ? before : Status.calceled }
  const refundId = `${order.orderId}-${stay.refunds.length}`
  stay.refunds.unshift({ refundId, reason, penalty: Number(penaltyAmount), appliedAt: Date.now(), isRefused })
  return ok(call, refundId)
})

const labels = { 0: '退款申请', 1: '退款驳回', 10: '退款中', 12: '退款成功' }

/** What has become of it, the newest first. */
function stepsOf({ appliedAt, isRefused, reason }: StayRefund) {
  const step = (status: keyof typeof labels, at: number, more = {}) => ({ status, statusName: labels[status], operateTime: dateTime(at), ...more })
  const applied = step(0, appliedAt, { reason })
  if (appliedAt + refundPause > Date.now()) return [applied]
  if (isRefused) return [step(1, appliedAt + refundPause, { refuseDesc: '酒店已为您留房，无法退款' }), applied]
  return [step(12, appliedAt + refundPause), step(10, appliedAt + refundPause / 2), applied]
}

roomOrderCalls.post('/thirdGetRefundRecordListByOrderId', async (call) => {
  const order = await asked(call)
  const { refunds, hotel } = stayOf(order)
  return ok(
    call,
    refunds.map((refund) => {
      const { status, statusName } = stepsOf(refund)[0]!
      const refundAmount = sumOf(order) - refund.penalty
      return {
        refundId: refund.refundId,
        orderId: order.orderId,
        hotelName: hotel.name,
        initiateRefundType: 1,
        status,
        statusName,
        reason: refund.reason,
        shouldRefundAmount: refundAmount,
        refundAmount,
        createTime: dateTime(refund.appliedAt),
      }
    }),
  )
})

roomOrderCalls.post('/getFcOrderRefundDealHistoryList', async (call) => {
  const { refundId = '' } = await bodyOf<{ refundId: string }>(call)
  const order = findOrder(call.var.world, call.var.person, refundId.split('-')[0])
  const refund = stayOf(order).refunds.find((one) => one.refundId === refundId)
  if (!refund) throw new Refusal('退款记录不存在')
  return ok(call, stepsOf(refund))
})
