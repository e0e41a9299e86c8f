/*
 * Picks the component that draws an order of the common list, together with the props it takes.
 * The table is keyed by business type, and its entries are functions of the row, because some
 * choices depend on the order itself. Undefined, whether for a missing entry or as an entry's
 * answer, means that the order can't be shown. The filter at the end runs the same functions, so a
 * list keeps just the orders that get a card.
 */
import type { Component } from 'vue'
import FoodOrderCard from '@/components/orders/food-order-card/food-order-card.vue'
import HotelOrderCard from '@/components/orders/hotel-order-card/hotel-order-card.vue'
import RouteOrderCard from '@/components/orders/route-order-card/route-order-card.vue'
import TravelOrderCard from '@/components/orders/travel-order-card/travel-order-card.vue'
import { travelOrderFromRow } from '@/core/apis/travel/orders'
import type { UserOrderRow } from '@/core/apis/user-order-rows'
import { BusinessType } from '@/core/enums/business-type'
import { EnjoyProductType } from '@/core/enums/enjoy'
import EntertainmentOrderCard from './enjoy/entertainment-order-card.vue'
import MovieOrderCard from './enjoy/movie-order-card.vue'
import SameCityOrderCard from './same-city/same-city-order-card.vue'
import { toSameCityOrderRow } from './same-city/same-city-order'
import ShoppingOrderCard from './shopping/shopping-order-card.vue'
import TicketAppointmentCard from './tickets/ticket-appointment-card.vue'
import TicketOrderCard from './tickets/ticket-order-card.vue'

interface OrderCard {
  card: Component
  /**
   * Typed loosely, so the compiler doesn't compare the names with the card's own props:
   * `orderItem`, `buyItem`, `ticketItem` and `item` must be kept in step with the components by
   * hand.
   */
  props: object
}

type CardOf = (order: UserOrderRow) => OrderCard | undefined

const hotelCard: CardOf = (order) => ({ card: HotelOrderCard, props: { orderItem: order } })

const shoppingCard: CardOf = (order) => ({ card: ShoppingOrderCard, props: { buyItem: order } })

/** Kinds that the app doesn't know have no `orderType`. */
const enjoyCard: CardOf = (order) => {
  // Films are asked about first, as they get their card even without an `orderType`.
  if (order.type === EnjoyProductType.Movie) return { card: MovieOrderCard, props: { item: order } }
  return order.orderType ? { card: EntertainmentOrderCard, props: { item: order, orderType: order.orderType, isEs: true } } : undefined
}

/** Orders whose own record can't be read can't be shown. */
const travelCard: CardOf = (order) => {
  const orderItem = travelOrderFromRow(order)
  // An unreadable record comes back as a falsy value and is passed on in place of a card, which
  // `hasCard` then counts as none.
  return orderItem && { card: TravelOrderCard, props: { orderItem } }
}

/** How the orders of each business show. */
export const cards: Readonly<Record<number, CardOf | undefined>> = {
  [BusinessType.Scenic]: (order) => ({ card: order.isReserve ? TicketAppointmentCard : TicketOrderCard, props: { ticketItem: order } }),
  [BusinessType.Hotel]: hotelCard,
  [BusinessType.Homestay]: hotelCard,
  [BusinessType.Foods]: (order) => ({ card: FoodOrderCard, props: { item: order } }),
  [BusinessType.Buy]: shoppingCard,
  [BusinessType.Bazmoqu]: shoppingCard,
  [BusinessType.Entertainment]: enjoyCard,
  [BusinessType.Route]: (order) => ({ card: RouteOrderCard, props: { orderItem: order } }),
  [BusinessType.Travel]: travelCard,
  // The row is rewritten before it reaches the card, which reads the partner's field names and not
  // those of the common list.
  [BusinessType.SameCityScenic]: (order) => ({ card: SameCityOrderCard, props: { item: toSameCityOrderRow(order) } }),
}

/** Orders that the app can't show don't stand in its lists. */
export const hasCard = (order: UserOrderRow) => Boolean(cards[order.businessType]?.(order))
