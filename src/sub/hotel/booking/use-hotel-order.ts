import { showModal } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { ServerError } from '@/core/apis/answers'
import { quiet } from '@/core/apis/calls'
import { searchMyHotelOrders, type HotelOrderMoney } from '@/core/apis/hotel/orders'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { usePolling } from '@/core/composables/use-polling'
import { HotelOrderType } from '@/core/enums/hotel'
import { hotelOrderKind, hotelOrderUrl } from '@/core/orders/hotel-orders'
import { lostOrder } from '@/core/orders/lost-order'
import { isToldRefusal } from '@/core/orders/order-placer'
import { useOrderReminder } from '@/core/orders/use-order-reminder'
import { showServerMessage } from '@/core/service/server-message'

interface KnownOrder {
  orderNo: string
  orderType?: number
}

/** An order as its own page reads it. */
interface ReadOrder {
  orderStatus?: number
}

const waiting = '请稍候...'

/** One that waits for its money is among the few that do; one that was paid from the list of orders is among all. */
async function newestOrders(): Promise<KnownOrder[]> {
  const unpaid = 1
  const ask = (searchOrderStatus?: number) => searchMyHotelOrders<KnownOrder>({ pageNum: 1, pageSize: 10, searchOrderStatus }, quiet)
  const answers = await Promise.all([ask(unpaid), ask()])
  return answers.flatMap((answer) => answer?.list ?? [])
}

interface HotelForm<Choice, Body, Order> extends Omit<OrderForm<Choice, Body>, 'find' | 'isRefusal' | 'next'> {
  /** A `HotelOrderType`. */
  type: number
  read: (orderNo: string) => Promise<Order>
  /** Whether an order is about the same. */
  isIt: (order: Order, body: Body) => boolean
}

/** Orders from any hotel system, and leads to the page where the order is paid. */
export function useHotelOrder<Choice, Body extends HotelOrderMoney, Order extends ReadOrder>({ type, read, isIt, ...form }: HotelForm<Choice, Body, Order>) {
  const { bill, cancel, standing } = hotelOrderKind(type)
  const poll = usePolling()
  const reminder = useOrderReminder()
  const whenShown = useLateNavigation()

  /** A question that gets no answer is asked again; a refusal ends it, but for the first one of a package that is still being made. */
  async function stateOf(orderNo: string, isFirst: boolean): Promise<'ready' | 'refused' | undefined> {
    try {
      return (await bill(orderNo)) && 'ready'
    } catch (error) {
      if (!(error instanceof ServerError) || (isFirst && type === HotelOrderType.HOT)) return undefined
      showServerMessage(error.message)
      return 'refused'
    }
  }

  async function next(orderNo: string): Promise<void> {
    reminder.hold({ url: hotelOrderUrl(type, orderNo) })
    let asked = 0
    const state = await poll(() => stateOf(orderNo, !asked++), { loading: waiting, times: 6, pause: 2000 })
    reminder.release()
    // The order may stand all the same: the next tap looks at it.
    if (state === 'refused') return
    await whenShown(async () => {
      if (state) return openPage('/sub/hotel/pages/home/pay-order/index', { orderNo, type }, { replace: true })
      await showModal({ content: '订单已提交，正在生成。请稍后在订单列表中支付。', showCancel: false })
      openPage('/sub/hotel/pages/order/index', {}, { replace: true })
    })
  }

  return useOrderForm<Choice, Body>({
    ...form,
    line: `hotel-${type}`,
    ...lostOrder({
      newest: newestOrders,
      idOf: ({ orderNo }) => orderNo,
      mayBe: ({ orderType }) => orderType === type,
      read,
      isIt,
      standing: ({ orderStatus }) => standing(orderStatus),
    }),
    cancel,
    pageOf: (orderNo) => hotelOrderUrl(type, orderNo),
    waiting,
    isRefusal: isToldRefusal,
    next,
  })
}
