/*
 * Describes the ticket and entertainment orders as families of tabs. Each tab's load takes a page
 * and a size, asks its own service and wraps every record with centreOrder, which gets the card
 * component, the order's id and the card's props. The ticket tabs are written out because their
 * queries and cards differ; the entertainment families share one builder and differ in title,
 * order type and query.
 */
import { queryEnjoyAppointList, queryEnjoyOrderList, queryEnjoyRefundList } from '@/core/apis/enjoy/orders'
import { queryScenicOrderList } from '@/core/apis/ticket/orders'
import { queryScenicAppointList } from '@/core/apis/ticket/reservations'
import { enjoyOrderTabs, EnjoyOrderType } from '@/core/enums/enjoy-order'
import EntertainmentOrderCard from '../../../orders/enjoy/entertainment-order-card.vue'
import { centreOrder, type OrderFamily } from '../../../orders/order-centre'
import TicketAppointmentCard from '../../../orders/tickets/ticket-appointment-card.vue'
import TicketOrderCard from '../../../orders/tickets/ticket-order-card.vue'

/**
 * Sets its own page size of 5; the families built by enjoyFamily leave the size unset.
 */
const tickets: OrderFamily = {
  title: '景区订单',
  size: 5,
  tabs: [
    {
      title: '购票订单',
      // Asks for the latest orders first. The reservations tab below sends no order of its own.
      load: async ({ page, size }) => {
        const { records, total } = await queryScenicOrderList({ pageNo: page, pageSize: size, orderBy: 'order_time desc' })
        return { total, records: records.map((order) => centreOrder(TicketOrderCard, order.orderId, { ticketItem: order })) }
      },
    },
    {
      title: '预约订单',
      load: async ({ page, size }) => {
        const { records, total } = await queryScenicAppointList({ pageNo: page, pageSize: size })
        // A reservation is known by id, a ticket order by orderId, though both cards take the
        // record as ticketItem.
        return { total, records: records.map((order) => centreOrder(TicketAppointmentCard, order.id, { ticketItem: order })) }
      },
    },
  ],
}

/**
 * What all three entertainment queries are asked with; comboStatus comes from the tab, orderType
 * from the family.
 */
interface EnjoyQuery {
  pageNo: number
  pageSize: number
  keyword: string
  comboStatus: readonly number[]
  orderType: EnjoyOrderType
}

/**
 * The common shape that lets one builder serve three queries. An answer may carry total, pages or
 * both.
 */
type EnjoyLoader = (query: EnjoyQuery) => Promise<{ list: { id?: string }[]; total?: number; pages?: number }>

/** The tabs of a kind of entertainment order, each with the states that it lists. */
const enjoyFamily = (title: string, orderType: EnjoyOrderType, ask: EnjoyLoader): OrderFamily => ({
  title,
  tabs: (enjoyOrderTabs[orderType] ?? []).map(({ title, comboStatus }) => ({
    title,
    // comboStatus belongs to the tab that was mapped, so each load keeps its own states.
    load: async ({ page, size }) => {
      const { list, total, pages } = await ask({ pageNo: page, pageSize: size, keyword: '', comboStatus, orderType })
      // total and pages are both handed on, as either may be missing. The card gets orderType too,
      // since the same component serves all three families.
      return { total, pages, records: list.map((item) => centreOrder(EntertainmentOrderCard, item.id, { item, orderType })) }
    },
  })),
})

/**
 * An order type without an entry in enjoyOrderTabs would give a family with no tabs.
 */
export const families: OrderFamily[] = [
  tickets,
  enjoyFamily('场馆预约订单', EnjoyOrderType.Venue, queryEnjoyAppointList),
  enjoyFamily('文艺演出订单', EnjoyOrderType.Activity, queryEnjoyOrderList),
  enjoyFamily('文娱退款/售后', EnjoyOrderType.Refund, queryEnjoyRefundList),
]
