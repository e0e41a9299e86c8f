/*
 * Lets a signed-in traveller list, open, pay, cancel and evaluate orders of routes. Each call on a
 * single order first fetches it with orderAsked, then either reshapes it for the answer or moves
 * it on through the shared order code. record builds the full view of an order, taking its refunds
 * from the refund code and its coupons from the wallet. An evaluation ends in the list that the
 * evaluation calls read.
 */
import dayjs from 'dayjs'
import { OrderVersionFlag, RouteOrderCreateType, RouteOrderStatus as Status, routeOrderStatusLabels } from '../../src/core/enums/route-order'
import { usedCoupons } from '../coupons/wallet'
import { okErrorCode, pageOf, Refusal } from '../lib/answers'
import { dateTime } from '../lib/dates'
import { encrypted } from '../lib/encrypted'
import { qrPicture } from '../lib/qr-code'
import { bodyOf, service } from '../lib/service'
import { signedIn } from '../lib/session'
import { storedFile, withAddresses } from '../lib/stored'
import type { Person } from '../people'
import type { Order } from '../user-orders/order'
import { asyncOrder } from '../user-orders/paying'
import { statusOf } from '../user-orders/status'
import { happen, orderAsked, review, rowsOfLine } from '../user-orders/store'
import { addEvaluation } from './evaluations'
import { childPriceOf, coverOf, needUseDateOf } from './facts'
import { route, type Traveller, type Trip } from './line'
import { isOldOrder, refundRecord } from './refunds'

/** The orders of routes: listed, shown, paid, canceled and evaluated. */
export const orderCalls = service()

const path = '/order/client/route/order'

orderCalls.post(`${path}/v2/queryOrderListForClient`, encrypted, async (call) => {
  const { pageNo, pageSize, statusArray = [] } = await bodyOf<{ pageNo: number; pageSize: number; statusArray: number[] }>(call)
  // An empty or missing statusArray means every state. The rows come in the shape shared by all
  // lines and get the field names of this list here; filtering goes first so that total fits the
  // chosen states.
  const orders = rowsOfLine(call.var.world, call.var.person, route)
    .filter(({ initStatus }) => !statusArray.length || statusArray.includes(initStatus))
    .map(({ orderId, productId, productName, storeName, initStatus, url, price, num, orderTime, refundable, refundCount }) => ({
      orderId,
      productId,
      productName,
      saleSubMerchantName: storeName,
      status: initStatus,
      orderProductAttribute: { productCoverUrl: url },
      currentPrice: price,
      quantity: num,
      orderTime,
      refundable,
      refundCount,
    }))
  const { records: list, total } = pageOf(orders, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { list, total }))
})

/**
 * States in which no money has arrived. Whatever is not listed counts as paid, the refund states
 * included, so a new state without payment has to be added here or record will show a payment
 * number and time for it.
 */
const unpaid: number[] = [Status.waitPay, Status.cancel, Status.paying, Status.payFail]

/**
 * Builds the whole view of one order. currentPrice adds up the travellers' prices before coupons,
 * while paidPrice is what was due after them. An order kept the former way can be returned until
 * seven days after the trip's day, others until 18:00 the day before: for a trip on the 10th that
 * is the 17th or the 9th. Entry codes are made per traveller, and just for those still in waitUse
 * on orders of the newer kind.
 */
function record(order: Order<Trip, Traveller>) {
  const { orderId, placedAt, toPay, route, day, buyer, items, deductions, refunds } = order
  const state = statusOf(order)
  const isOld = isOldOrder(order)
  // Decides whether payNo and payTime are filled in or null; the time is set one minute after
  // placing.
  const isPaid = !unpaid.includes(state)
  return {
    orderId,
    productId: route.id,
    productName: route.name,
    status: state,
    orderStatusName: routeOrderStatusLabels[state],
    oldFlag: isOld ? OrderVersionFlag.old : OrderVersionFlag.new,
    createType: RouteOrderCreateType.no,
    orderTime: dateTime(placedAt),
    useStartTime: `${day} 00:00:00`,
    currentPrice: items.reduce((sum, item) => sum + item.currentPrice, 0),
    paidPrice: toPay,
    purchaserId: order.userId,
    purchaserName: buyer.name,
    purchaserPhone: Number(buyer.phone),
    payNo: isPaid ? `9${orderId}` : null,
    payTime: isPaid ? dateTime(placedAt + 60_000) : null,
    completeTime: state === Status.used ? dateTime(placedAt + 96 * 3_600_000) : null,
    returnSet: route.special === 'soldOut' ? 0 : 1,
    refundable: state === Status.waitUse && route.special !== 'soldOut',
    isPartialRefund: !isOld && items.length > 1,
    belongSubMerchantName: route.agency.name,
    saleSubMerchantId: route.agency.subMchId,
    orderProductAttribute: {
      productCoverUrl: coverOf(route),
      travelDays: route.days,
      returnableEndTime: `${dayjs(day).add(isOld ? 7 : -1, 'day').format('YYYY-MM-DD')} 18:00:00`,
      costDescription: '<p>含行程内用车、首道门票、住宿和早餐；不含午餐和晚餐。</p>',
    },
    productVO: { currentPrice: route.price, currentSecondPrice: childPriceOf(route.price), needUseDate: needUseDateOf(route) },
    orderItemList: items.map((item) => {
      // Asked per traveller, because one can give the trip back while the others still go; the
      // status of the order alone would hide that.
      const status = statusOf(order, item)
      return { ...item, status, orderStatusName: routeOrderStatusLabels[status] }
    }),
    orderPersonList: items.map(({ cardNo: cardId, cardType }) => ({ cardId, cardType })),
    orderCouponDetailList: usedCoupons(deductions),
    refundApplyList: refunds.map((refund) => refundRecord(order, refund)),
    refundApply: refunds[0] ? refundRecord(order, refunds[0]) : null,
    ticketCode: items
      .filter((item) => !isOld && item.state === 'waitUse')
      .map(({ orderItemId, name, cardNo }) => ({
        assistCode: orderItemId.slice(-10),
        code: `data:image/png;base64,${qrPicture(orderItemId)}`,
        name,
        cardNo,
      })),
  }
}

orderCalls.post(`${path}/v2/queryOrderForClient`, encrypted, async (call) => okErrorCode(call, withAddresses(call, record(await orderAsked(call, 'orderId', route)))))

// Passes the progress of the payment on, with the cashier's part under the name this answer uses.
orderCalls.post(`${path}/queryAsynOrder`, async (call) => {
  const { cashier: cashStageResultVO, ...progress } = await asyncOrder(call, await orderAsked(call, 'orderId', route))
  return okErrorCode(call, { ...progress, cashStageResultVO })
})

// The machine of the line knows 'cancel' just for waitPay and payFail; in other states there is no
// such step.
orderCalls.post('/order/order/cancelOrder', async (call) => {
  happen(await orderAsked(call, 'orderId', route), 'cancel')
  return okErrorCode(call)
})

orderCalls.post('/order/query/queryOrderSubMerchantPhone', async (call) => {
  const { route: tour } = await orderAsked(call, 'orderId', route)
  return okErrorCode(call, tour.agency.phones[0])
})

/**
 * A picture path that starts with "/" is one of our own files and goes through storedFile; other
 * avatars stay as they are. The form and the saved evaluation share this, so the writer sees
 * beforehand how he will appear.
 */
const writerOf = ({ avatar, nickName }: Person) => ({ nickName, avatar: avatar.startsWith('/') ? storedFile(avatar) : avatar })

orderCalls.post('/product/client/evaluation/userInfo', signedIn, (call) => okErrorCode(call, withAddresses(call, writerOf(call.var.person))))

/**
 * The order matters: the scores are read by these names and later taken apart by position.
 */
const rates = ['schedulingRate', 'tourGuideRate', 'hotelCateringRate', 'transportationRate'] as const

interface Evaluation extends Record<(typeof rates)[number], number> {
  content: string
  tripTime: string
  resList: { url: string; type: number; coverUrl: string }[]
}

/** Only a traveller who has been there may write, once an order. */
orderCalls.post('/product/client/evaluation/createRouteEvaluation', signedIn, async (call) => {
  const order = await orderAsked(call, 'orderId', route)
  const { content = '', tripTime = '', resList = [], ...given } = await bodyOf<Evaluation>(call)
  // A missing score becomes NaN, which fails the range check below just like 0 or 6.
  const scores = rates.map((name) => Number(given[name]))
  if (!scores.every((score) => score >= 1 && score <= 5)) throw new Refusal('请为每一项评分')
  // Comes after the check of the scores, so an incomplete form does not use up the one evaluation,
  // and before addEvaluation, so an order that may not be reviewed leaves nothing in the list.
  review(order)
  const { route: tour } = order
  // Names must stand in the same order as in rates, or scores would land under the wrong heading;
  // the cast hides such a slip from the compiler.
  const [schedulingRate, tourGuideRate, hotelCateringRate, transportationRate] = scores as [number, number, number, number]
  const { nickName, avatar } = writerOf(call.var.person)
  // The order's id becomes the evaluation's id, by which the detail call finds it. The overall
  // rate is the plain mean: 5, 4, 5 and 4 give 4.5.
  addEvaluation(call.var.world, {
    id: order.orderId,
    productId: tour.id,
    productName: tour.name,
    productImage: coverOf(tour),
    userName: nickName,
    userAvatar: avatar,
    rate: scores.reduce((sum, score) => sum + score, 0) / rates.length,
    content,
    tripTime,
    resList,
    schedulingRate,
    tourGuideRate,
    hotelCateringRate,
    transportationRate,
  })
  return okErrorCode(call)
})
