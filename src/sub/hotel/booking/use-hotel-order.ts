import { showModal } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { useOrderForm, type OrderForm } from '@/components/orders/order-form/use-order-form'
import { ServerError } from '@/core/apis/answers'
import { quiet } from '@/core/apis/calls'
import { searchMyHotelOrders, type HotelOrderMoney } from '@/core/apis/hotel/orders'
import { usePolling } from '@/core/composables/use-polling'
import { hotelOrderKind, hotelOrderUrl } from '@/core/orders/hotel-orders'
import { lostOrder } from '@/core/orders/lost-order'
import { isToldRefusal } from '@/core/orders/order-placer'
import { useOrderReminder } from '@/core/orders/use-order-reminder'
import type { OrderEnd } from '@/core/orders/use-order-submission'
import { showServerMessage } from '@/core/service/server-message'

interface KnownOrder {
  orderNo: string
  orderType?: number
  actualPaymentPrice?: number
}

const waiting = '请稍候...'

/** The tab "待付款". */
const unpaid = 1

interface HotelForm<Choice, Body> extends Omit<OrderForm<Choice, Body>, 'find' | 'isRefusal' | 'next'> {
  /** A `HotelOrderType`. */
  type: number
  /** Whether an order is about the same. */
  isIt: (orderNo: string, body: Body) => Promise<boolean>
}

/** Orders from any hotel system, and leads to the page where the order is paid. */
export function useHotelOrder<Choice, Body extends HotelOrderMoney>({ type, isIt, ...form }: HotelForm<Choice, Body>) {
  const poll = usePolling()
  const reminder = useOrderReminder()

  /** A question that gets no answer is asked again; a refusal is final. */
  async function stateOf(orderNo: string): Promise<'ready' | 'failed' | undefined> {
    try {
      return (await hotelOrderKind(type).bill(orderNo)) && 'ready'
    } catch (error) {
      if (!(error instanceof ServerError)) return undefined
      showServerMessage(error.message)
      return 'failed'
    }
  }

  async function next(orderNo: string): Promise<OrderEnd | undefined> {
    reminder.hold({ url: hotelOrderUrl(type, orderNo) })
    const state = await poll(() => stateOf(orderNo), { loading: waiting, times: 6, pause: 2000 })
    reminder.release()
    if (state === 'failed') return state
    if (state) openPage('/sub/hotel/pages/home/pay-order/index', { orderNo, type }, { replace: true })
    else {
      await showModal({ content: '订单已提交，正在生成。请稍后在订单列表中支付。', showCancel: false })
      openPage('/sub/hotel/pages/order/index', {}, { replace: true })
    }
    return undefined
  }

  return useOrderForm<Choice, Body>({
    ...form,
    ...lostOrder({
      newest: async () => (await searchMyHotelOrders<KnownOrder>({ pageNum: 1, pageSize: 10, searchOrderStatus: unpaid }, quiet))?.list ?? [],
      idOf: ({ orderNo }) => orderNo,
      sumOf: ({ actualPaymentPrice }) => actualPaymentPrice,
      mayBe: ({ orderType }) => orderType === type,
      isIt,
    }),
    waiting,
    isRefusal: isToldRefusal,
    next,
  })
}
