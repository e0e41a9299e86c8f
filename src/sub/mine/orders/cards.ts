import type { Component } from 'vue'
import type { UserOrderRow } from '@/core/apis/user-order-rows'
import { BusinessType } from '@/core/enums/business-type'
import TicketAppointmentCard from './tickets/ticket-appointment-card.vue'
import TicketOrderCard from './tickets/ticket-order-card.vue'

/** What cards need that belongs to the page. */
export interface CardSurroundings {
  hotelPayTime: number
}

interface OrderCard {
  card: Component
  props: object
}

type CardOf = (order: UserOrderRow, page: CardSurroundings) => OrderCard | undefined

/** How the orders of each business show; those of a business without a row don't. */
export const cards: Readonly<Record<number, CardOf | undefined>> = {
  [BusinessType.Scenic]: (order) => ({ card: order.isReserve ? TicketAppointmentCard : TicketOrderCard, props: { ticketItem: order } }),
}
