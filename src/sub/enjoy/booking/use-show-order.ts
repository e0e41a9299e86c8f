import type { ActivityOrderBody } from '@/core/apis/enjoy/placing'
import { placeActivityOrder } from '@/core/apis/enjoy/placing'
import { queryEnjoyAsyncOrder, queryEnjoyOrderList } from '@/core/apis/enjoy/orders'
import { pageUrl } from '@/platform/pages'
import { useEarlierOrders } from '@/core/composables/use-earlier-orders'
import { EnjoyOrderStatus, EnjoyOrderType } from '@/core/enums/enjoy-order'
import { clockText } from '../goods/texts'
import { useBooking } from './use-booking'

const newestOrders = () => queryEnjoyOrderList({ pageNo: 1, pageSize: 10, orderType: EnjoyOrderType.Activity }).then(({ list }) => list)

/** Orders tickets of a show: one order for one request, also over a broken line. */
export function useShowOrder(onRefused: () => void) {
  const earlier = useEarlierOrders(async () => (await newestOrders()).map(({ orderId }) => orderId))

  return useBooking<ActivityOrderBody>({
    send: placeActivityOrder,
    async find({ productId, productTicketId, quantity, useStartTime, periodStartTime }, settled) {
      const known = await earlier()
      const order = (await newestOrders()).find(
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
      return order?.orderId
    },
    orderUrl: (id) => pageUrl('/sub/enjoy/pages/order/g-activity/detail', { id }),
    askCashier: (orderId, { productId, productTicketId }) =>
      queryEnjoyAsyncOrder({ orderId, subjectId: String(productId), goodsId: String(productTicketId) }),
    onRefused,
  })
}
