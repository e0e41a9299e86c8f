/*
 * Takes a seat record through to a film order: one call shows what is about to be bought, the next
 * turns the record into a stored order, the last describes that order. The first two find the
 * record by recordId; once the order is placed the record is released, and the detail call reads
 * the copy of seats kept with the order. Prices are derived from seatPrice and the number of seats
 * in both steps, not taken from the request.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyOrderStatus, PayStatus } from '../../src/core/enums/enjoy-order'
import { deductionsFor, sumOf as discountOf, type ChosenCoupon } from '../coupons/wallet'
import { okErrorCode, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { qrPicture } from '../lib/qr-code'
import { bodyOf, needs, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { withAddresses } from '../lib/stored'
import { numberAs } from '../user-orders/numbers'
import { statusOf } from '../user-orders/status'
import { orderAsked, placeOrder } from '../user-orders/store'
import { filmCover } from './facts'
import { film } from './lines'
import { enjoyGoods } from './listing'
import { findSeats, holdTime, releaseSeats, seatPrice, type SeatRecord } from './seat-records'

/** Film tickets, whose seats were picked at the cinema partner's. */
export const movieConfirmCalls = service()
export const movieOrderCalls = service()

const policy = '<p>1. 取票码在出票后显示于订单详情页。</p><p>2. 电影票售出后不支持退款与改签，请核对影院、场次和座位。</p><p>3. 3D场次的眼镜以影院公示为准。</p>'

/**
 * The one order line that coupons are measured against. Price is per seat and number is the seat
 * count, so a line's total is their product; the confirmation page and deductionsFor both get this
 * same shape, which keeps the coupons offered and those deducted on equal terms.
 */
const lineOf = (seats: SeatRecord) => ({
  businessId: String(BusinessType.Entertainment),
  categoryId: '20',
  shopId: '8200',
  spuId: seats.film.id,
  skuId: seats.film.id,
  unionId: seats.film.id,
  number: seats.seats.length,
  price: seatPrice,
})

movieConfirmCalls.get('/order/client/movie/order/getConfirmInfo', signedIn, needs('recordId'), (call) => {
  const seats = findSeats(call.var.world, call.req.query('recordId'))
  // An unknown recordId is answered as a success without data rather than as a refusal.
  if (!seats) return okErrorCode(call)
  const { film, showType, theatreName, hallName, session } = seats
  return okErrorCode(
    call,
    withAddresses(call, {
      title: film.name,
      posterUrl: filmCover(film),
      session,
      duration: 112,
      theatre: { showType, theatreName, hallName },
      chooseSeat: seats.seats.map((seat) => ({ seat })),
      quantity: seats.seats.length,
      totalPrice: seatPrice * seats.seats.length,
      commodityDetailList: [lineOf(seats)],
      spuId: film.id,
      autoSeatAdjust: true,
      createTime: dateTime(seats.createdAt),
      systemTime: dateTime(),
      ticketPolicy: policy,
    }),
  )
})

interface PlaceOrder {
  recordId: string
  accessToken: string
  purchaserPhone: string
  autoSeatAdjust: number
  couponInfos: ChosenCoupon[]
}

movieOrderCalls.post('/pay/placeOrderEncrypt', needs('recordId', 'accessToken', 'purchaserOpenId', 'purchaserPhone', 'scenarios', 'autoSeatAdjust', 'couponInfos'), async (call) => {
  const { world, person } = call.var
  const { recordId, accessToken, purchaserPhone: phone = '', autoSeatAdjust, couponInfos = [] } = await bodyOf<PlaceOrder>(call)
  const seats = findSeats(world, recordId)
  // A missing record, a token that differs and a hold that has run out share one refusal. The hold
  // lasts up to and including createdAt + holdTime, and it is tested here, not on the confirmation
  // page.
  if (!seats || seats.token !== accessToken || seats.createdAt + holdTime < Date.now()) throw new Refusal('座位校验已过期，请重新选择座位')
  const deductions = deductionsFor(world, person, [lineOf(seats)], couponInfos)
  const quantity = seats.seats.length
  // The assertion holds because listing.ts maps every film into enjoyGoods under its own id.
  const goods = enjoyGoods.find(({ id }) => id === seats.film.id)!
  const placed = { goods, quantity, toPay: seatPrice * quantity - discountOf(deductions), deductions }
  // Only the number 1 switches seat adjustment on; true or the string "1" is stored as false.
  const { orderId } = placeOrder(call, film, placed, { seats, phone, adjusts: autoSeatAdjust === 1 })
  // Comes after placeOrder, so that when coupons or placing throw, the seat record is still there
  // for another try.
  releaseSeats(world, seats)
  return okErrorCode(call, orderId)
})

/**
 * Whatever is not listed here counts as paid, which includes the refund states: money was received
 * before it went back.
 */
const unpaid: number[] = [EnjoyOrderStatus.ToBePay, EnjoyOrderStatus.Canceled]
const issued: number[] = [EnjoyOrderStatus.ToBeUsed, EnjoyOrderStatus.Ended]

movieOrderCalls.post('/order/queryOrderDetailEncrypt', async (call) => {
  const order = await orderAsked(call, 'orderId', film)
  const { orderId, quantity, placedAt, toPay, seats, phone, adjusts, deductions } = order
  const state = statusOf(order)
  const isPaid = !unpaid.includes(state)
  // The index is appended to keep codes of one order apart: for an order ending in 123456 the
  // second seat gets ticket code 1234561 and check code 3572. They are built for every state but
  // sent only for those in issued.
  const codes = seats.seats.map((_, at) => ({
    imgCode: qrPicture(`${orderId}${at}`),
    ticket_code: [
      { name: '取票码', value: `${orderId.slice(-6)}${at}` },
      { name: '验证码', value: String(3571 + at) },
    ],
  }))
  // Only toPay is stored, so the price before coupons is rebuilt by adding the deductions back:
  // 7500 paid with 500 deducted gives a currentPrice of 8000. chooseSeats and theatre go out as
  // JSON strings here, while the confirmation page sends them as plain values. The payment time is
  // set five seconds after placing.
  const detail = {
    status: state,
    payStatus: isPaid ? PayStatus.PaySuccess : PayStatus.ToBePay,
    sysTime: dateTime(),
    orderTime: dateTime(placedAt),
    orderNo: numberAs('orderNo', orderId),
    payTime: isPaid ? dateTime(placedAt + 5000) : null,
    payNo: isPaid ? `9${orderId}` : null,
    productId: seats.film.id,
    productName: seats.film.name,
    theatreName: seats.theatreName,
    hallName: seats.hallName,
    movieSession: seats.session,
    quantity,
    currentPrice: toPay + discountOf(deductions),
    paidPrice: toPay,
    orderCouponList: deductions.map(({ coupon, amount }) => ({ name: coupon.activity.activityName, actualDiscountAmount: amount })),
    purchaserPhone: phone,
    ticketPolicy: policy,
    movieOrderRefundApply: state === EnjoyOrderStatus.Refunded ? { reason: '影院取消场次' } : null,
    movieAttribute: {
      posterUrl: filmCover(seats.film),
      duration: 112,
      chooseSeats: JSON.stringify(seats.seats.map((seat) => ({ seat }))),
      theatre: JSON.stringify({ showType: seats.showType }),
      ticketCodeVOS: issued.includes(state) ? codes : null,
      autoSeatAdjust: adjusts,
    },
  }
  return okErrorCode(call, withAddresses(call, detail))
})
