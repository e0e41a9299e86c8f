import { BusinessType } from '../../src/core/enums/business-type'
import { EnjoyProductType } from '../../src/core/enums/enjoy'
import { EnjoyOrderStatus, EnjoyRefundStatus } from '../../src/core/enums/enjoy-order'
import { FoodOrderStatus, FoodTakeoutType } from '../../src/core/enums/food-order'
import { HotelSource } from '../../src/core/enums/hotel'
import { HotOrderStatus, ThirdMallOrderStatus } from '../../src/core/enums/hotel-order'
import { OrderStatus, ParkEntryStatus } from '../../src/core/enums/order-status'
import { ShoppingOrderStatus } from '../../src/core/enums/shopping-order'
import { dateTime } from '../lib/dates'
import { findRoute } from '../road/routes.data'
import type { OrderGroup } from './row'
import type { StoredOrder } from './store'

/** What one kind of business sells, and what becomes of its orders. */
export interface Line {
  businessType: number
  /** The kind within the business, as the list of orders names it. */
  type?: string
  /** Of its goods; a topic of `decoration/goods.ts`. */
  goods: string
  states: object
  /** The states under each tab of the hub; the others stand under "全部" alone. */
  tabs: Partial<Record<OrderGroup, readonly number[]>>
  /** What comes of an order that nobody pays within so many minutes. */
  unpaid?: { state: number; within: number; then: number }
  /** What the cards of the business read beside the common fields. */
  fields?: (order: StoredOrder) => object
}

const hot = HotOrderStatus
const third = ThirdMallOrderStatus
const food = FoodOrderStatus
const shop = ShoppingOrderStatus
const enjoy = EnjoyOrderStatus
const visit = ParkEntryStatus

const thirdMall = {
  states: third,
  tabs: {
    1: [third.waitingPay, third.paying],
    2: [third.waitingConfirm, third.waitingCheckIn],
    3: [third.hasCheckIn],
    4: [third.waitingRefund, third.canceling, third.calceled],
  },
  unpaid: { state: third.waitingPay, within: 20, then: third.closed },
}
const showsRefunds = ({ state }: StoredOrder) => ({
  extendInfo: JSON.stringify({ showRefundRecords: state === third.canceling || state === third.calceled }),
})

const shopping = {
  goods: 'gift',
  states: shop,
  tabs: {
    1: [shop.PendingPayment, shop.PendingDepositPayment, shop.PendingFinalPayment],
    2: [shop.PendingShipment, shop.AwaitingReceipt, shop.PendingVerification],
    3: [shop.AwaitingReview],
    4: [shop.Closed],
  },
  unpaid: { state: shop.PendingPayment, within: 30, then: shop.Cancelled },
  /** The shops tell whole yuan. */
  fields: ({ orderId, goods, quantity, state }: StoredOrder) => {
    const refund = state === shop.Closed ? { refundId: `${orderId}8`, refundStatus: 6 } : {}
    const product = { url: goods.coverUrl, productName: goods.goodsName, num: quantity, ...refund }
    return { price: ((goods.minPrice ?? 0) * quantity) / 100, refundId: refund.refundId, orderProducts: [product] }
  },
}

const showTabs = {
  1: [enjoy.ToBePay],
  2: [enjoy.ToBeDrawn, enjoy.ToBeUsed],
  3: [enjoy.ToBeEvaluate],
  4: [enjoy.Refunding, enjoy.ToBeRefund, enjoy.Refunded, enjoy.RefundFail],
}

const refundStates: Readonly<Record<number, number | undefined>> = {
  [enjoy.ToBeRefund]: EnjoyRefundStatus.Apply,
  [enjoy.Refunding]: EnjoyRefundStatus.Agree,
  [enjoy.Refunded]: EnjoyRefundStatus.Success,
  [enjoy.RefundFail]: EnjoyRefundStatus.Reject,
}

const visited: number[] = [visit.enteredPark, visit.ended]

const carStates = [800, 801, 802, 803, 804, 805, 806, 807, 808, 809, 8010, 8011]

export const lines = {
  supplierHotel: { businessType: BusinessType.Hotel, type: HotelSource.hotel, goods: 'hotel', ...thirdMall, fields: showsRefunds },
  pmsHotel: { businessType: BusinessType.Homestay, type: HotelSource.pms, goods: 'homestay', ...thirdMall, fields: showsRefunds },
  hotelPackage: {
    businessType: BusinessType.Homestay,
    goods: 'stay',
    states: hot,
    tabs: { 1: [hot.waitingPay], 2: [hot.waitingConfirm, hot.waitingUse, hot.waitingHotelConfirm], 3: [hot.waitingEvaluate], 4: [hot.refund] },
    unpaid: { state: hot.waitingPay, within: 30, then: hot.cancel },
    // The seller has said no: the platform can be asked.
    fields: ({ state }) => (state === hot.refund ? { refundstatus: 3 } : {}),
  },
  food: {
    businessType: BusinessType.Foods,
    type: String(FoodTakeoutType.arrive),
    goods: 'food',
    states: food,
    tabs: {
      1: [food.pending_pay, food.pending_pay_deposit, food.pending_pay_balance],
      2: [food.pending_confirm, food.pending_dispatch, food.pending_receive, food.pending_use],
      3: [food.pending_evaluate],
      4: [food.refund],
    },
    unpaid: { state: food.pending_pay, within: 30, then: food.canceled },
    fields: ({ goods }) => ({
      url: `/goods/${goods.id}-food.jpg,`,
      merchantId: goods.extInfo.storeId,
      orderExpireTime: dateTime(Date.now() + 60 * 86_400_000).slice(0, 10),
    }),
  },
  shopping: { businessType: BusinessType.Buy, ...shopping },
  siblingShop: { businessType: BusinessType.Bazmoqu, ...shopping },
  show: {
    businessType: BusinessType.Entertainment,
    type: EnjoyProductType.Activity,
    goods: 'show',
    states: enjoy,
    tabs: showTabs,
    unpaid: { state: enjoy.ToBePay, within: 30, then: enjoy.Canceled },
    fields: ({ orderId, goods, state, placedAt }) => ({
      startTime: '20:00:00',
      endTime: '21:30:00',
      completeTime: dateTime(placedAt),
      refundId: `${orderId}8`,
      refundStatus: refundStates[state],
      refundApplyTime: dateTime(placedAt),
      extendInfo: JSON.stringify({ productName4Order: goods.goodsName, returnSet: 2, productTicketId: `${goods.id}1` }),
    }),
  },
  museum: {
    businessType: BusinessType.Entertainment,
    type: EnjoyProductType.Museums,
    goods: 'museum',
    states: visit,
    tabs: { 2: [visit.notStarted, visit.waitToPark], 3: visited },
    fields: ({ state, isReviewed }) => ({
      isReserve: true,
      isEvaluate: Number(isReviewed ?? false),
      status: visited.includes(state) ? 3 : 1,
      startTime: '09:00:00',
      endTime: '11:00:00',
      price: 0,
    }),
  },
  film: {
    businessType: BusinessType.Entertainment,
    type: EnjoyProductType.Movie,
    goods: 'film-now',
    states: enjoy,
    tabs: showTabs,
    unpaid: { state: enjoy.ToBePay, within: 10, then: enjoy.Canceled },
    fields: ({ placedAt }) => ({
      productName: '贵阳星力影城（花果园店）',
      orderInfo: JSON.stringify({ movieSession: `${dateTime(placedAt + 86_400_000).slice(0, 10)} 19:40:00` }),
    }),
  },
  route: {
    businessType: BusinessType.Route,
    goods: 'route',
    states: OrderStatus,
    tabs: {
      1: [OrderStatus.ToBePay, OrderStatus.Paying],
      2: [OrderStatus.Paid, OrderStatus.ToBeConfirm, OrderStatus.ToBeUse],
      3: [OrderStatus.ToBeEvaluate],
      4: [OrderStatus.ToBeRefund, OrderStatus.Refunding, OrderStatus.RefundFail, OrderStatus.Refunded],
    },
    unpaid: { state: OrderStatus.ToBePay, within: 30, then: OrderStatus.Canceled },
    fields: ({ goods, state }) => ({
      storeName: findRoute(goods.id)?.agency.name ?? goods.goodsName,
      phone: '0851-85556666',
      refundable: state === OrderStatus.ToBeUse,
    }),
  },
  car: {
    businessType: BusinessType.Travel,
    type: '1',
    goods: 'route',
    states: carStates,
    tabs: { 1: [8010], 2: [805, 806, 807, 808], 4: [800, 801, 802, 803, 804] },
    unpaid: { state: 8010, within: 15, then: 8011 },
    // Accepted cars leave the day after tomorrow and can go back; it is too late for the one in state 807.
    fields: ({ orderId, state, placedAt }) => ({
      storeName: '黔程包车',
      origin: '贵阳北站',
      dest: '黄果树瀑布',
      startTime: dateTime(state === 805 || state === 806 ? Date.now() + 2 * 86_400_000 : placedAt + 86_400_000),
      extendInfo: JSON.stringify({ orderId, orderSrc: 'FCX', productName: '7座商务车 包车1日' }),
    }),
  },
  sameCity: {
    businessType: BusinessType.SameCityScenic,
    goods: 'scenic',
    states: [0, 1, 2, 3, 4, 5, 6, 7, 8, 9],
    tabs: { 1: [2], 2: [4, 5], 4: [7, 8, 9] },
    // One that was refunded can be deleted.
    fields: ({ state }) => (state === 9 ? { order_type: 9 } : {}),
  },
} satisfies Record<string, Line>

export type LineName = keyof typeof lines
