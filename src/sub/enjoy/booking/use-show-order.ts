import type { ActivityOrderBody } from '@/core/apis/enjoy/placing'
import { placeActivityOrder } from '@/core/apis/enjoy/placing'
import { queryEnjoyOrderDetail } from '@/core/apis/enjoy/order-detail'
import { queryEnjoyAsyncOrder, queryEnjoyOrderList } from '@/core/apis/enjoy/orders'
import { pageUrl } from '@/platform/pages'
import { useEarlierOrders } from '@/core/composables/use-earlier-orders'
import { EnjoyOrderStatus, EnjoyOrderType } from '@/core/enums/enjoy-order'
import { payWindows } from '@/core/utils/pay-time'
import { setKey } from '@/core/utils/set-key'
import { clockText } from '../goods/texts'
import { useBooking } from './use-booking'

const names = (viewers: { name?: string }[]) => setKey(viewers.map(({ name }) => name))

const newestOrders = () => queryEnjoyOrderList({ pageNo: 1, pageSize: 10, orderType: EnjoyOrderType.Activity }).then(({ list }) => list)

/** Orders tickets of a show: one order for one request, also over a broken line. */
export function useShowOrder(onRefused: () => void) {
  const earlier = useEarlierOrders(async () => (await newestOrders()).map(({ orderId }) => orderId))

  return useBooking<ActivityOrderBody>({
    send: placeActivityOrder,
    keyOf: ({ productTicketId, useStartTime, orderItemDto }) => [productTicketId, useStartTime, names(orderItemDto)],
    async find({ productId, productTicketId, quantity, useStartTime, periodStartTime, orderItemDto }, settled) {
      const known = await earlier()
      const rows = (await newestOrders()).filter(
        ({ orderId = '', status, orderProductAttribute, ...row }) =>
          !known.includes(orderId) &&
          !settled.has(orderId) &&
          status === EnjoyOrderStatus.ToBePay &&
          String(row.productId) === String(productId) &&
          String(row.productTicketId ?? productTicketId) === String(productTicketId) &&
          row.quantity === quantity &&
          orderProductAttribute?.validityStartTime?.slice(0, 10) === useStartTime.slice(0, 10) &&
          (!periodStartTime || clockText(orderProductAttribute.periodStartTime) === clockText(periodStartTime)),
      )
      for (const { orderId = '' } of rows) {
        if (names((await queryEnjoyOrderDetail(orderId)).orderItemList) === names(orderItemDto)) return orderId
      }
      return undefined
    },
    orderUrl: (id) => pageUrl('/sub/enjoy/pages/order/g-activity/detail', { id }),
    payWindow: payWindows.activity,
    askCashier: (orderId, { productId, productTicketId }) =>
      queryEnjoyAsyncOrder({ orderId, subjectId: String(productId), goodsId: String(productTicketId) }),
    onRefused,
  })
}
