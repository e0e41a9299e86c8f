import type { ScenicOrderDetail } from '@/core/apis/scenic/order-record'
import { dataOrReject, isSuccess } from '@/core/apis/answers'
import {
  placeScenicOrder,
  queryNewestScenicOrders,
  queryScenicOrderDetail,
  type ScenicPlaceOrderBody,
} from '@/core/apis/scenic/orders'
import { OrderStatus } from '@/core/enums/order-status'

const sum = (amounts: (number | undefined)[]) => amounts.reduce<number>((total, amount) => total + Number(amount ?? 0), 0)

const names = (people: { name?: string }[]) => people.map(({ name }) => name ?? '').sort().join()

/** What a row of the order list tells already. */
const isTicketOf = (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) =>
  order.productId === request.productId &&
  order.quantity === request.quantity &&
  order.useStartTime?.slice(0, 10) === request.useStartTime.slice(0, 10)

/** Whether an order for this ticket and day lets the same people in, at the same session. */
function isVisitOf(order: ScenicOrderDetail, request: ScenicPlaceOrderBody): boolean {
  const visitors = request.orderPersonList as { name?: string }[]
  return (
    (order.orderProductAttribute?.periodStartTime ?? '') === request.periodStartTime &&
    (visitors.length === 0 || names(order.orderItemList ?? []) === names(visitors))
  )
}

const couponsOf = ({ platformOrderCouponDetailList: platform = [], subjectOrderCouponDetailList: merchants = [] }: ScenicOrderDetail) =>
  sum([...platform, ...merchants].map((coupon) => coupon.actualDiscountAmount))

const isOrderOf = (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) =>
  isVisitOf(order, request) && couponsOf(order) === sum(request.couponInfos.map((coupon) => coupon.discountAmount))

/** Reads no order but those for the same ticket and day. */
async function findAmong(
  rows: ScenicOrderDetail[],
  request: ScenicPlaceOrderBody,
  isWanted: (order: ScenicOrderDetail, request: ScenicPlaceOrderBody) => boolean,
): Promise<ScenicOrderDetail | undefined> {
  for (const { orderId } of rows.filter((row) => isTicketOf(row, request))) {
    const order = await queryScenicOrderDetail(orderId)
    if (isWanted(order, request)) return order
  }
  return undefined
}

const isUnpaid = ({ status }: ScenicOrderDetail) => status === OrderStatus.ToBePay

/** The order among these that was left unpaid for the same visit. It may hold coupons, so these don't count. */
export const findLeftUnpaid = (rows: ScenicOrderDetail[], request: ScenicPlaceOrderBody) =>
  findAmong(rows.filter(isUnpaid), request, (order) => isUnpaid(order) && isVisitOf(order, request))

/** Nobody can say yet whether there is an order now. */
export class OrderUnknownError extends Error {}

/** Nothing was ordered; the sign-in page has opened. */
export class SessionOverError extends Error {}

const over: unknown[] = [OrderStatus.Canceled, OrderStatus.Refunded]

/**
 * Places orders so that one request never makes two of them: asked again while its order is open it
 * answers that order, and after a lost answer it looks for the order first. `earlier` are the orders
 * from before: the user may want the same once more.
 */
export function createOrderPlacer(earlier: () => Promise<ScenicOrderDetail[]>) {
  let last: { text: string; orderId?: string } | undefined
  const settled = new Set<string>()

  /** The order that a request has led to, though its answer never came; free ones are paid at once. */
  async function findPlaced(request: ScenicPlaceOrderBody): Promise<string | undefined> {
    const known = new Set((await earlier()).filter((order) => !isUnpaid(order)).map(({ orderId }) => orderId))
    const rows = (await queryNewestScenicOrders()).filter(
      ({ orderId, status }) => !known.has(orderId) && !settled.has(orderId) && !over.includes(status),
    )
    return (await findAmong(rows, request, isOrderOf))?.orderId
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
    if (answer?.code === 401) {
      last = undefined
      throw new SessionOverError()
    }
    // A gateway's refusal says as little about the order as no answer at all.
    if (answer?.errorCode === undefined) mine.orderId = await findSoon(request)
    else if (isSuccess(answer)) mine.orderId = answer.data
    else {
      last = undefined
      dataOrReject(answer)
    }
    if (!mine.orderId) throw new OrderUnknownError()
    return mine.orderId
  }

  return {
    place,
    /** From now on this request means an order that is there already. */
    adopt: (request: ScenicPlaceOrderBody, orderId: string) => (last = { text: JSON.stringify(request), orderId }),
    /** The service says no more of the order: the next request looks whether it is still open. */
    doubt() {
      if (last) last.orderId = undefined
    },
    /** Once an order has failed: the next request starts anew. */
    settle() {
      if (last?.orderId) settled.add(last.orderId)
      last = undefined
    },
  }
}
