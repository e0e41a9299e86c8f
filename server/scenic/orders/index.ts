import { AsyncOrderFlag } from '../../../src/core/enums/scenic-order'
import { cashierAddress } from '../../cashier/bills'
import { okErrorCode, Refusal } from '../../lib/answers'
import { bodyOf, service, type Call } from '../../lib/service'
import { signedIn } from '../../lib/session'
import { walletOf } from '../../coupons/wallet'
import { findProduct } from '../products.data'
import { failureOf } from './failures'
import { happen } from './machine'
import { placeOrder } from './place'
import type { PlaceOrder } from './request'
import { orders, stateOf, type Order } from './store'

export const orderCalls = service()

/** An order of this user; nobody sees another's. */
export async function orderAsked(call: Call): Promise<Order> {
  const { orderId } = await bodyOf<{ orderId: string }>(call)
  const order = orders(call.var.world).find((one) => one.orderId === String(orderId) && one.userId === call.var.person.userId)
  if (!order) throw new Refusal('订单不存在')
  return order
}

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
