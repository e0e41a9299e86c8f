import type { ScenicOrderDetail } from '@/core/apis/scenic/order-record'
import { dataOrReject, isSuccess } from '@/core/apis/answers'
import {
  placeScenicOrder,
  queryScenicOrderDetail,
  queryUnpaidScenicOrderIds,
  type ScenicPlaceOrderBody,
} from '@/core/apis/scenic/orders'

const sum = (amounts: (number | undefined)[]) => amounts.reduce<number>((total, amount) => total + Number(amount ?? 0), 0)

const names = (people: { name?: string }[]) => people.map(({ name }) => name ?? '').sort().join()

/** Whether an order is what this request asks for: the same ticket, day, session, people and coupons. */
export function isOrderOf(order: ScenicOrderDetail, request: ScenicPlaceOrderBody): boolean {
  const { platformOrderCouponDetailList: platform = [], subjectOrderCouponDetailList: merchants = [] } = order
  const visitors = request.orderPersonList as { name?: string }[]
  return (
    order.productId === request.productId &&
    order.quantity === request.quantity &&
    order.useStartTime?.slice(0, 10) === request.useStartTime.slice(0, 10) &&
    (order.orderProductAttribute?.periodStartTime ?? '') === request.periodStartTime &&
    (visitors.length === 0 || names(order.orderItemList ?? []) === names(visitors)) &&
    sum([...platform, ...merchants].map((coupon) => coupon.actualDiscountAmount)) ===
      sum(request.couponInfos.map((coupon) => coupon.discountAmount))
  )
}

/** Nobody can say yet whether there is an order now. */
export class OrderUnknownError extends Error {}

/** The unpaid order that a request has led to, though its answer never came. */
async function findPlaced(request: ScenicPlaceOrderBody): Promise<string | undefined> {
  for (const orderId of await queryUnpaidScenicOrderIds()) {
    if (isOrderOf(await queryScenicOrderDetail(orderId), request)) return orderId
  }
  return undefined
}

/** A busy service may need a moment until it shows the order. */
async function findSoon(request: ScenicPlaceOrderBody): Promise<string | undefined> {
  for (const delay of [0, 1000, 2000]) {
    await new Promise((resolve) => setTimeout(resolve, delay))
    const orderId = await findPlaced(request).catch(() => undefined)
    if (orderId) return orderId
  }
  return undefined
}

/**
 * Places orders so that one request never makes two of them: asked again while its order is open it
 * answers that order, and after a lost answer it looks for the order first.
 */
export function createOrderPlacer() {
  let last: { text: string; orderId?: string } | undefined

  async function place(request: ScenicPlaceOrderBody): Promise<string> {
    const text = JSON.stringify(request)
    if (last?.text === text) {
      last.orderId ??= await findPlaced(request).catch(() => {
        throw new OrderUnknownError()
      })
      if (last.orderId) return last.orderId
    }
    const mine: { text: string; orderId?: string } = { text }
    last = mine
    const answer = await placeScenicOrder(request).catch(() => undefined)
    // A gateway's error page says as little about the order as no answer at all.
    if (answer?.errorCode === undefined) mine.orderId = await findSoon(request)
    else if (isSuccess(answer)) mine.orderId = answer.data
    else {
      last = undefined
      dataOrReject(answer)
    }
    if (!mine.orderId) throw new OrderUnknownError()
    return mine.orderId
  }

  /** `settle` once an order has failed: the next request starts anew. */
  return { place, settle: () => (last = undefined) }
}
