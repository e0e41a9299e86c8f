/*
 * Takes a package order from placing to its details and the choice of nights. Placing reckons the
 * sum anew from the catalogue and the coupons, then keeps offer, item and contact on the order,
 * where the later handlers read them. The nights come afterwards: submitted rows are stored with a
 * time of answer, and the state of the appointment is derived from both at each reading, so no
 * timer is involved.
 */
import { BusinessType } from '../../src/core/enums/business-type'
import { AppointmentMethod, HotelCouponCategory } from '../../src/core/enums/hotel'
import { HotOrderRefundStatus, HotOrderStatus as Status } from '../../src/core/enums/hotel-order'
import { deductionsFor, sumOf as discountOf, usedCoupons } from '../coupons/wallet'
import { ok, Refusal } from '../lib/answers'
import { dateTime, dayFromToday } from '../lib/dates'
import { bodyOf, formOf, needs, service, type Call } from '../lib/service'
import { statusOf, tabOf } from '../user-orders/status'
import { happen, orderAsked, ordersOf, ownOrder, placeOrder, removeOrder } from '../user-orders/store'
import { findHotel } from './hotels.data'
import { hotelPackage, type Appointment, type Bundle } from './lines'
import { chosenOf, makingTime, type SentCoupon } from './order-lines'
import { findPackage, limitOf, saleOf, stockOf, type HotelPackage, type PackageItem } from './packages.data'
import { reviewOf } from './reviews'

/** Orders of hot-sale packages; those that are arranged online get their nights after they are paid. */
export const packageOrderCalls = service()

/**
 * Only the fields the handler reads; the form has to send more. itemMoney is the total after
 * coupons, in fen.
 */
interface PlaceOrder {
  commodityId: string
  commodityItemId: string
  itemNum: number
  itemMoney: string
  name: string
  phone: string
  userCouponList: SentCoupon[]
}

function checkSale(call: Call, offer: HotelPackage, item: PackageItem, count: number) {
  // Times are compared as text. A package without a sale gets the bounds '' and '9', which enclose
  // any time whose year starts with 2. The first look starts the clock, so 5003 ordered without
  // one is refused: its sale opens 60 seconds later.
  const { rushStartTime = '', rushEndTime = '9' } = saleOf(call.var.world, offer) ?? {}
  const now = dateTime()
  if (offer.isOffSale) throw new Refusal('商品已下架')
  if (now < rushStartTime || now > rushEndTime) throw new Refusal('不在抢购时间内')
  // Written as !(count > 0) so that NaN is refused along with zero and negative counts.
  if (!(count > 0) || count > stockOf(call.var.world, offer, item)) throw new Refusal('剩余库存不足')
  // Package 5003 allows one piece, so a count of 2 fails; for the others the limit is Infinity.
  if (count > (limitOf(offer) ?? Infinity)) throw new Refusal('超过每人限购数量')
}

/** What the form of an order sends. */
const orderFields = [
  'platformId', 'stamp', 'itemNum', 'itemMoney', 'commodityId', 'commodityItemId', 'couponAmount', 'userCouponList', 'name', 'phone',
]

packageOrderCalls.post('/submit', needs(...orderFields), async (call) => {
  const { world, person } = call.var
  const { commodityId, commodityItemId, itemNum = 0, itemMoney, name = '', phone = '', userCouponList } = await bodyOf<PlaceOrder>(call)
  const offer = findPackage(commodityId)
  // Item ids are text such as "50011"; String lets a number from the client match too.
  const item = offer?.items.find(({ id }) => id === String(commodityItemId))
  if (!offer || !item) throw new Refusal('套餐不存在')
  if (!name || !phone) throw new Refusal('请填写联系人')
  checkSale(call, offer, item, itemNum)
  // Coupons are matched against this line, which carries the price of one piece and the number
  // apart.
  const line = { businessId: String(BusinessType.Homestay), categoryId: HotelCouponCategory.hot, shopId: offer.hotelId, spuId: offer.id, number: itemNum, price: item.price }
  const deductions = deductionsFor(world, person, [line], chosenOf(userCouponList))
  // Two pieces at 49800 with 5000 off make 99600 - 5000 = 94600, and itemMoney must be exactly
  // that. A price that changed since the page was read ends in a refusal, not in another sum.
  const toPay = item.price * itemNum - discountOf(deductions)
  if (Number(itemMoney) !== toPay) throw new Refusal('价格已变更，请重新下单')

  const placed = { goods: { id: offer.id, goodsName: offer.name, coverUrl: offer.cover }, quantity: itemNum, toPay, deductions }
  return ok(call, placeOrder(call, hotelPackage, placed, { offer, item, contact: { name, phone } }).orderId)
})

const asked = (call: Call) => orderAsked(call, 'orderNo', hotelPackage)

packageOrderCalls.get('/getOrderDetailForPay', async (call) => {
  const { orderId: orderNo, placedAt, toPay: totalPrice } = await asked(call)
  // Answers null during the first 1000 ms after placing, so the caller has to ask again: null
  // after 400 ms, the order after 1000.
  return ok(call, placedAt + makingTime > Date.now() ? null : { orderNo, totalPrice, orderTime: dateTime(placedAt) })
})

packageOrderCalls.get('/cancelOrder', async (call) => {
  happen(await asked(call), 'cancel')
  return ok(call)
})

packageOrderCalls.post('/deleteUserOrder', async (call) => {
  const { orderNo } = await formOf<'orderNo'>(call)
  removeOrder(call.var.world, ownOrder(call, orderNo, hotelPackage))
  return ok(call)
})

/**
 * Statuses in which the code counts as redeemed: they give codeStatus 2 and a verifyTime. Typed as
 * number[] so that includes takes any status.
 */
const used: number[] = [Status.waitingEvaluate, Status.hasEvaluted, Status.complete]
/**
 * Milliseconds during which submitted nights remain unanswered.
 */
const answerPause = 5000

/** 0: nothing chosen yet, 1: the house thinks about it, 2: agreed, 3: refused, for a remark with 拒绝 in it. */
function appointStatus({ appointments, answeredAt = 0 }: Bundle): number {
  // Has to come first: without a choice answeredAt falls back to 0, which would pass as answered.
  if (!appointments) return 0
  // Nights sent at T read as 1 at T + 3000 and as 2 or 3 from T + 5000 on. A single refusing
  // remark refuses the whole order.
  if (answeredAt > Date.now()) return 1
  return appointments.some(({ remark }) => remark?.includes('拒绝')) ? 3 : 2
}

/**
 * The state is that of the whole order, while the dates are picked by position, so the stored rows
 * must keep the sequence of order.items.
 */
function appointmentOf(order: Bundle, at: number) {
  const { item, appointments } = order
  const chosen = appointments?.[at]
  const state = appointStatus(order)
  return {
    appointFlag: item.bookingMethod,
    appointStatus: state,
    appointRefuseReason: state === 3 ? '当日已满房，请换个日期' : undefined,
    appointStartTime: chosen?.roomTime,
    appointEndTime: chosen?.leaveTime,
    appintRemark: chosen && '到店请报手机号',
    servicePhone: '0851-88002233',
  }
}

packageOrderCalls.get('/orderList/:orderNo', async (call) => {
  const order = await asked(call)
  const { orderId, placedAt, quantity, toPay, offer, item, contact, deductions } = order
  const orderStatus = statusOf(order)
  const isRefund = orderStatus === Status.refund
  // Refunded, closed and expired orders count as paid too, and so still show their payment type
  // and code.
  const isPaid = orderStatus !== Status.waitingPay && orderStatus !== Status.cancel
  const refund = { status: HotOrderRefundStatus.sellerRefuse, sellerRefuseReason: '已过可退时间', applyTime: dateTime(placedAt + 3_600_000) }
  // itemPrice adds the discount back before dividing: (94600 + 5000) / 2 = 49800. What each piece
  // really cost is in its own actualPaymentPrice. The refund details are sent only for status
  // refund; a closed order reports a successful refund instead.
  return ok(call, {
    orderNo: orderId,
    itemId: offer.id,
    itemName: offer.name,
    orderStatus,
    refundOrderDetail: isRefund ? refund : orderStatus === Status.closed ? { status: HotOrderRefundStatus.refundSuccess } : undefined,
    orderTime: dateTime(placedAt),
    useStartTime: dateTime(placedAt),
    useEndTime: `${dayFromToday(90)} 23:59:59`,
    paymentType: isPaid ? 1 : undefined,
    actualPaymentPrice: toPay,
    itemPrice: Math.round((toPay + discountOf(deductions)) / quantity),
    itemNum: quantity,
    orderCouponDetailList: usedCoupons(deductions),
    sellerRefuseReason: orderStatus === Status.closed ? '所选日期已满房' : undefined,
    guestPhone: contact.phone,
    servicePhone: '0851-88000000',
    verificationCode: isPaid ? `H${orderId.slice(-8)}` : undefined,
    codeStatus: used.includes(orderStatus) ? 2 : orderStatus === Status.expired ? 3 : 1,
    hotOrderItemInfos: order.items.map(({ orderItemId, paidPrice: actualPaymentPrice }, at) => ({
      orderNo: orderItemId,
      sellerName: findHotel(offer.hotelId)?.name,
      itemName: item.name,
      orderStatus,
      actualPaymentPrice,
      orderRefundInfo: isRefund ? { ...refund, refundItemPrice: actualPaymentPrice } : undefined,
      hotOrderAppintInfoDTO: appointmentOf(order, at),
      orderVerificationCode: used.includes(orderStatus) ? { verifyTime: dateTime(placedAt + 86_400_000) } : undefined,
    })),
    commentVO: reviewOf(order),
  })
})

packageOrderCalls.get('/getAppointData', async (call) => {
  const { items, appointments, item } = await asked(call)
  // Before nights are chosen the spread adds nothing, and a row holds just id and item name.
  return ok(call, items.map(({ orderItemId: id }, at) => ({ id, itemName: item.name, ...appointments?.[at] })))
})

packageOrderCalls.post('/submitAppointInfo', async (call) => {
  const rows = (await bodyOf<(Appointment & { id: string })[]>(call)) as (Appointment & { id: string })[]
  // The body is a bare list without an order number, so the order is found by its first piece: the
  // first row must carry the id of the order's first item.
  const order = ordersOf(call.var.world, hotelPackage).find(({ userId, items }) => userId === call.var.person.userId && items[0]?.orderItemId === rows[0]?.id)
  if (!order || tabOf(order) !== 2) throw new Refusal('订单状态已变更，暂不能预约')
  // Only agreed nights are final. After a refusal, or while the house still thinks, new rows
  // replace the old ones and the pause starts again.
  if (order.item.bookingMethod !== AppointmentMethod.online || appointStatus(order) === 2) throw new Refusal('该订单无需预约')
  // One row for each piece, and leaving must be later than arriving; the same day for both is
  // refused.
  if (rows.length !== order.quantity || rows.some(({ roomTime, leaveTime }) => leaveTime <= roomTime)) throw new Refusal('请选择正确的入离日期')
  Object.assign(order, { appointments: rows, answeredAt: Date.now() + answerPause })
  return ok(call)
})
