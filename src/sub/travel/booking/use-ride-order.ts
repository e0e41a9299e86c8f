import { computed, ref } from 'vue'
import type { Faults } from '@/components/forms/record-form/faults'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { quiet } from '@/core/apis/calls'
import {
  queryTravelOrder,
  queryTravelOrderList,
  travelCashDeskPreOrder,
  travelOrderUrl,
  type createCharterOrder,
} from '@/core/apis/travel/orders'
import { AsyncOrderFlag } from '@/core/enums/scenic-order'
import { TravelOrderType } from '@/core/enums/travel-order'
import { lostOrder } from '@/core/orders/lost-order'
import { isToldRefusal } from '@/core/orders/order-placer'
import { payWindows } from '@/core/orders/pay-time'
import { useCashierNext } from '@/core/orders/use-order-payment'
import { yuanToFen } from '@/core/utils/format'
import { rideOf, rideOfOrder, type RideBody } from './ride'

interface RideForm<Choice, Body> extends Pick<OrderForm<Choice, Body>, 'choice' | 'price' | 'readAgain' | 'requestOf' | 'draft'> {
  create: (body: Body) => ReturnType<typeof createCharterOrder>
  /** What is missing yet, in the order of the form. */
  findFaults: () => Faults<string>
}

/** The cashier wants both numbers of an order. */
const bothOf = ({ id = '', orderNo = '' }) => `${orderNo} ${id}`

/** Orders cars with a driver. */
export function useRideOrder<Choice, Body extends RideBody>({ create, findFaults, ...form }: RideForm<Choice, Body>) {
  const isAgreed = ref(false)
  /** Time goes on: the same form may have other faults at the next try. */
  const checks = ref(0)

  const order = useOrderForm<Choice, Body>({
    ...form,
    obstacleTo() {
      if (!isAgreed.value) return '请先阅读并同意相关信息！'
      checks.value++
      return Object.values(findFaults())[0]
    },
    waiting: '订单创建中',
    async send(body) {
      const { data, ...answer } = await create(body)
      return { ...answer, data: data && bothOf({ ...data, id: data.orderId }) }
    },
    isRefusal: isToldRefusal,
    keyOf: rideOf,
    ...lostOrder({
      /** The tab "待付款". */
      newest: async () => (await queryTravelOrderList({ pageNo: 1, pageSize: 10, orderStatus: 1 }, quiet)).records,
      idOf: bothOf,
      sumOf: ({ orderRealAmount }) => orderRealAmount && yuanToFen(orderRealAmount),
      mayBe: () => true,
      async isIt(both, body) {
        const order = await queryTravelOrder(both.split(' ')[0]!)
        // The cashier is asked for the sum of the form.
        return yuanToFen(order.orderRealAmount) === yuanToFen(body.totalAmount) && rideOfOrder(order) === rideOf(body)
      },
    }),
    next: useCashierNext((both, body) => {
      const [orderNo = '', orderId = ''] = both.split(' ')
      const url = travelOrderUrl({ orderNo, orderType: 'orderType' in body ? body.orderType : TravelOrderType.Charter })
      const ask = async () => ({ ...(await travelCashDeskPreOrder({ orderId, orderNo, amount: body.totalAmount, url })), flag: AsyncOrderFlag.success })
      return { orderId, ask, times: 1, order: { url, until: Date.now() + payWindows.travel }, timeoutText: '下单出错了' }
    }),
  })

  /** Faults stand at their fields once somebody has tried to pay. */
  return { ...order, isAgreed, faults: computed(() => (checks.value ? findFaults() : {})) }
}
