/*
 * Takes a ride from the form's checks to the cashier. The shared order form runs the steps; what
 * is given to it here says how to send a ride, recognise it among recent orders, cancel it and pay
 * for it. Between these steps an order is one string of its number and its id, split again where a
 * call wants one of them. The agreement and the count of checks are kept here and decide when
 * faults show.
 */
import { computed, ref } from 'vue'
import type { Faults } from '@/components/forms/record-form/faults'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { quiet } from '@/core/apis/calls'
import {
  cancelTravelOrder,
  queryTravelOrder,
  queryTravelOrderList,
  travelCashDeskPreOrder,
  travelOrderUrl,
  type createCharterOrder,
} from '@/core/apis/travel/orders'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { FcxClientStatus, TravelOrderSource, TravelOrderType } from '@/core/enums/travel-order'
import { lostOrder, standingBy } from '@/core/orders/lost-order'
import { isToldRefusal } from '@/core/orders/order-placer'
import { payWindows } from '@/core/orders/pay-time'
import { useCashierNext } from '@/core/orders/use-order-payment'
import { rideOf, rideOfOrder, type RideBody } from './ride'

interface RideForm<Choice, Body> extends Pick<OrderForm<Choice, Body>, 'choice' | 'price' | 'readAgain' | 'requestOf' | 'draft'> {
  create: (body: Body) => ReturnType<typeof createCharterOrder>
  /** What is missing yet, in the order of the form. */
  findFaults: () => Faults<string>
}

/** The cashier wants both numbers of an order. */
const bothOf = ({ id = '', orderNo = '' }) => `${orderNo} ${id}`
/**
 * Undoes bothOf, so the order number must not contain a space. If there is just one part, orderId
 * is empty.
 */
const numbersOf = (both: string) => {
  const [orderNo = '', orderId = ''] = both.split(' ')
  return { orderNo, orderId }
}

const standing = standingBy([FcxClientStatus.ToBePay], [FcxClientStatus.Canceled, FcxClientStatus.RefundSuccess])

const pageOf = (both: string, body: RideBody) =>
  travelOrderUrl({ orderNo: numbersOf(both).orderNo, orderType: 'orderType' in body ? body.orderType : TravelOrderType.Charter })

/** The tab "待付款", and all: it may have been paid from the list of orders. A supplier's orders stand there too. */
const newest = async () => {
  // Status 1 and no status are asked for side by side, ten orders each, so the same order may come
  // twice.
  const ask = (orderStatus?: number) => queryTravelOrderList({ pageNo: 1, pageSize: 10, orderStatus }, quiet)
  return (await Promise.all([ask(1), ask()])).flatMap(({ records }) => records).filter(({ orderSrc }) => orderSrc !== TravelOrderSource.SW)
}

/** Orders cars with a driver. */
export function useRideOrder<Choice, Body extends RideBody>({ create, findFaults, ...form }: RideForm<Choice, Body>) {
  const isAgreed = ref(false)
  /** Time goes on: the same form may have other faults at the next try. */
  const checks = ref(0)

  const order = useOrderForm<Choice, Body>({
    ...form,
    obstacleTo() {
      if (!isAgreed.value) return '请先阅读并同意相关信息！'
      // Counted after the agreement is ticked, so a try without it marks no fields. The first
      // fault then stops the order, and undefined lets it go on.
      checks.value++
      return Object.values(findFaults())[0]
    },
    waiting: '订单创建中',
    line: 'travel',
    async send(body) {
      const { data, ...answer } = await create(body)
      // bothOf reads id, so the answer's orderId is put there. Missing data stays missing: bothOf
      // would make a lone space of it, which is truthy.
      return { ...answer, data: data && bothOf({ ...data, id: data.orderId }) }
    },
    isRefusal: isToldRefusal,
    keyOf: rideOf,
    pointsOf: ({ travelTimeStart, contactsName: 联系人, contactsPhone: 手机号, remark: 备注 }) => ({ 用车时间: travelTimeStart.slice(0, 16), 联系人, 手机号, 备注 }),
    ...lostOrder({
      newest,
      idOf: bothOf,
      read: (both) => queryTravelOrder(numbersOf(both).orderNo),
      isIt: (order, body) => rideOfOrder(order) === rideOf(body),
      standing: ({ clientStatus }) => standing(clientStatus),
    }),
    cancel: (both) => cancelTravelOrder(numbersOf(both).orderId),
    pageOf,
    next: useCashierNext((both, body, earlier) => {
      const { orderId, orderNo } = numbersOf(both)
      const url = pageOf(both, body)
      // An earlier sum is in hundredths of the unit of totalAmount: 58000 becomes 580. The check
      // for undefined lets a sum of 0 count.
      const amount = earlier?.sum === undefined ? body.totalAmount : earlier.sum / 100
      // The flag comes after the spread, so it holds over one in the answer; a call that fails
      // still rejects.
      const ask = async () => ({ ...(await travelCashDeskPreOrder({ orderId, orderNo, amount, url })), flag: AsyncOrderFlag.success })
      return { orderId, ask, times: 1, order: { url, until: Date.now() + payWindows.travel }, timeoutText: '下单出错了' }
    }),
  })

  /** Faults stand at their fields once somebody has tried to pay. */
  return { ...order, isAgreed, faults: computed(() => (checks.value ? findFaults() : {})) }
}
