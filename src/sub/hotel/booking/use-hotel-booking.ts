import { showLoading, showModal } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { ServerError, type Answer } from '@/core/apis/answers'
import { searchMyHotelOrders, type HotelOrderMoney } from '@/core/apis/hotel/orders'
import { useEarlierOrders } from '@/core/composables/use-earlier-orders'
import { useOrderSubmission } from '@/core/composables/use-order-submission'
import { usePolling } from '@/core/composables/use-polling'
import { hotelOrderKind } from '@/core/service/hotel-orders'
import { createOrderPlacer } from '@/core/service/order-placer'
import { markOrderListsStale } from '@/core/service/order-lists'

interface KnownOrder {
  orderNo: string
  orderType?: number
}

/** The tab "待付款". */
const unpaid = 1
const unpaidOrders = async () => (await searchMyHotelOrders<KnownOrder>({ pageNum: 1, pageSize: 10, searchOrderStatus: unpaid }))?.list ?? []

const waiting = '请稍候...'

/** What an order is about, and whether one that is there is about the same. */
interface Subject<Body> {
  keyOf: (body: Body) => unknown
  isIt: (orderNo: string, body: Body) => Promise<boolean>
}

/** From "提交订单" of any hotel system to the page where the order is paid: one order for one request, also over a broken line. */
export function useHotelBooking<Body extends HotelOrderMoney>(
  type: number,
  send: (body: Body) => Promise<Answer<string>>,
  { keyOf, isIt }: Subject<Body>,
  onRefused?: () => void,
) {
  const { busy, submit } = useOrderSubmission({ onRefused })
  const poll = usePolling()

  const earlier = useEarlierOrders(async () => (await unpaidOrders()).map(({ orderNo }) => orderNo))
  const placer = createOrderPlacer<Body>({
    send,
    keyOf,
    async find(body, settled) {
      const known = await earlier()
      const isNew = ({ orderNo, orderType }: KnownOrder) => !known.includes(orderNo) && !settled.has(orderNo) && orderType === type
      for (const { orderNo } of (await unpaidOrders()).filter(isNew)) if (await isIt(orderNo, body)) return orderNo
      return undefined
    },
    isRefusal: ({ code, msg }) => Boolean(code && msg),
  })

  /** A question that gets no answer is asked again; a refusal is final. */
  async function isReady(orderNo: string): Promise<true | undefined> {
    try {
      return (await hotelOrderKind(type).bill(orderNo)) && true
    } catch (error) {
      if (!(error instanceof ServerError)) return undefined
      placer.settle()
      throw error
    }
  }

  /** `prepare` answers nothing when something is missing yet. */
  const book = (prepare: () => Promise<Body | undefined>) =>
    submit(async () => {
      const body = await prepare()
      if (!body) return
      const orderNo = await placer.place(body).finally(showLoading(waiting))
      markOrderListsStale()
      const ready = await poll(() => isReady(orderNo), { loading: waiting, times: 6, pause: 2000 })
      if (ready) return openPage('/sub/hotel/pages/home/pay-order/index', { orderNo, type }, { replace: true })
      await showModal({ content: '订单已提交，正在生成。请稍后在订单列表中支付。', showCancel: false })
      openPage('/sub/hotel/pages/order/index', {}, { replace: true })
    })

  return { busy, book }
}
