/*
 * Describes route orders and travel orders as two families of tabs. Both load page by page and
 * wrap their records for a card, but they choose by state differently: route tabs send a list of
 * statuses, travel tabs a single number.
 */
import RouteOrderCard from '@/components/orders/route-order-card/route-order-card.vue'
import TravelOrderCard from '@/components/orders/travel-order-card/travel-order-card.vue'
import { queryRouteOrderList } from '@/core/apis/road/orders'
import { queryTravelOrderList } from '@/core/apis/travel/orders'
import { routeOrderStatusTabs } from '@/core/enums/route-order'
import { centreOrder, type OrderFamily } from '../../../orders/order-centre'

/**
 * The position is the status sent to the service: '待付款' is 1, '退款/售后' is 4. Moving or inserting a
 * title changes what the tabs ask for.
 */
const travelTabs = ['全部', '待付款', '待使用', '待评价', '退款/售后']

export const families: OrderFamily[] = [
  {
    title: '路线/定制',
    tabs: routeOrderStatusTabs.map(({ label, statuses }) => ({
      title: label,
      load: async ({ page, size }) => {
        // The statuses are copied, so the query doesn't share an array with the tab table.
        const { records, total } = await queryRouteOrderList({ pageNo: page, pageSize: size, statusArray: [...statuses] })
        return { total, records: records.map((order) => centreOrder(RouteOrderCard, order.orderId, { orderItem: order })) }
      },
    })),
  },
  {
    title: '出行',
    tabs: travelTabs.map((title, orderStatus) => ({
      title,
      load: async ({ page, size }) => {
        // The first tab has index 0, which becomes undefined, so '全部' asks for no particular
        // status.
        const { records, total } = await queryTravelOrderList({ pageNo: page, pageSize: size, orderStatus: orderStatus || undefined })
        return { total, records: records.map((order) => centreOrder(TravelOrderCard, order.id, { orderItem: order })) }
      },
    })),
  },
]
