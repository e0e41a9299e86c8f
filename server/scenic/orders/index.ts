import { AsyncOrderFlag } from '../../../src/core/enums/scenic-order'
import { cashierAddress } from '../../cashier/bills'
import { okErrorCode, pageOf, Refusal } from '../../lib/answers'
import { dayFromToday } from '../../lib/dates'
import { bodyOf, service } from '../../lib/service'
import { signedIn } from '../../lib/session'
import { walletOf } from '../../coupons/wallet'
import { stored, withAddresses } from '../../lib/stored'
import { findProduct } from '../products.data'
import { spotReference } from '../spots'
import { orderAsked } from './asked'
import { failureOf } from './failures'
import { happen } from './machine'
import { placeOrder } from './place'
import { orderDetail, orderRow } from './record'
import { refundCalls } from './refunds'
import type { PlaceOrder } from './request'
import { orders, stateOf } from './store'

export const orderCalls = service()

/** Headers have gone out when the line breaks, so nobody learns the order's number. */
const lostAnswer = () => new Response(new ReadableStream({ start: (stream) => stream.error(new Error('connection lost')) }))

orderCalls.post('/placeOrder', signedIn, async (call) => {
  const body = await bodyOf<PlaceOrder>(call)
  const product = findProduct(body.productId)
  const { world, person } = call.var
  const request: PlaceOrder = {
    productId: product.id,
    quantity: Number(body.quantity),
    useStartTime: body.useStartTime ?? '',
    periodId: body.periodId ?? '',
    purchaserName: body.purchaserName ?? '',
    purchaserPhone: body.purchaserPhone ?? '',
    purchaserCardNo: body.purchaserCardNo ?? '',
    purchaserIdentifyType: String(body.purchaserIdentifyType ?? ''),
    orderPersonList: body.orderPersonList ?? [],
    couponInfos: body.couponInfos ?? [],
  }
  if (!request.purchaserName || !request.purchaserPhone) throw new Refusal('请选择预订人')
  if (product.trouble === 'couponVoid') {
    for (const { userCouponId } of request.couponInfos) {
      const coupon = walletOf(world, person).find(({ id }) => id === userCouponId)
      if (coupon) coupon.voided = '活动已结束'
    }
  }
  const { order, isNew } = placeOrder(world, person, product, request)
  return isNew && product.trouble === 'answerLost' ? lostAnswer() : okErrorCode(call, order.orderId)
})

/** Asked again and again until there is a cashier, nothing to pay, or a reason why not. */
orderCalls.post('/queryAsynOrder', signedIn, async (call) => {
  const order = await orderAsked(call)
  const { callbackUrl = '' } = await bodyOf<{ callbackUrl: string }>(call)
  const state = stateOf(order)
  if (state === 'pending') return okErrorCode(call, { flag: 0 })
  if (state === 'failed') return okErrorCode(call, { flag: AsyncOrderFlag.fail, ...failureOf(order) })
  if (state === 'canceled') return okErrorCode(call, { flag: AsyncOrderFlag.fail, message: '订单已取消，请重新下单' })
  if (state !== 'payable') return okErrorCode(call, { flag: AsyncOrderFlag.success, noPayment: true })
  const cashStageUrl = cashierAddress(call, {
    subject: order.product.name,
    amount: order.toPay,
    callbackUrl,
    pay: () => {
      orders(call.var.world)
      if (order.product.trouble === 'bankRefuses') throw new Refusal('银行卡余额不足，请更换支付方式')
      happen(order.tickets, 'pay', '订单已支付或已取消')
    },
  })
  return okErrorCode(call, { flag: AsyncOrderFlag.success, cashStageResultVO: { cashStageUrl } })
})

orderCalls.post('/cancelOrder', signedIn, async (call) => {
  const order = await orderAsked(call)
  happen(order.tickets, 'cancel')
  return okErrorCode(call)
})

orderCalls.post('/queryOrderForClient', signedIn, async (call) =>
  okErrorCode(call, withAddresses(call, orderDetail(await orderAsked(call)))),
)

interface ListQuery {
  pageNo: number
  pageSize: number
  /** Codes of `OrderStatus`; none for all. */
  statusArray: number[]
}

orderCalls.post('/queryOrderListForClient', signedIn, async (call) => {
  const { pageNo, pageSize, statusArray = [] } = await bodyOf<ListQuery>(call)
  const { world, person } = call.var
  const wanted = statusArray.map(Number)
  const rows = orders(world)
    .filter(({ userId }) => userId === person.userId)
    .map(orderRow)
    .filter(({ status }) => wanted.length === 0 || wanted.includes(status))
  const { records: list, ...page } = pageOf(rows, pageNo, pageSize)
  return okErrorCode(call, withAddresses(call, { ...page, list }))
})

/** The phone watches this while its owner stands at the gate. */
orderCalls.post('/getOrderCheckStatusInfo', signedIn, async (call) => {
  const { tickets } = await orderAsked(call)
  return okErrorCode(call, { isAllChecked: tickets.every(({ state }) => state === 'used'), pageUrl: '' })
})

orderCalls.post('/scenicInfo', signedIn, async (call) => {
  const { product } = await orderAsked(call)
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
orderCalls.post('/listOrderSpecialDocumentsByParam', signedIn, async (call) => {
  const { orderItemId } = await bodyOf<{ orderItemId: string }>(call)
  const { world, person } = call.var
  const order = orders(world).find(({ userId, tickets }) => userId === person.userId && tickets.some((one) => one.orderItemId === orderItemId))
  const visitor = order?.tickets.find((ticket) => ticket.orderItemId === orderItemId)?.visitor
  const [type] = Object.keys(order?.product.specialDocumentCodesMap ?? {})
  if (!visitor || !type) return okErrorCode(call, [])
  const document = {
    orderItemId,
    type,
    name: visitor.name,
    cardNo: visitor.cardId,
    serialNo: '',
    address: '贵州省',
    validFrom: `${dayFromToday(-200)} 00:00:00`,
    validTo: `${dayFromToday(500)} 23:59:59`,
    imageList: [1, 2].map((side) => stored(`/mine/special-certificate/document-${side}.png`)),
  }
  return okErrorCode(call, withAddresses(call, [document]))
})

orderCalls.route('/refund', refundCalls)
