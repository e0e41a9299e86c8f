/*
 * Maps an order to the address of its detail page, first by line of business and then by kind of
 * order. jumpToOrderDetail prefers an "any" row and otherwise looks up the numeric kind, so a line
 * without "any" needs a kind that it lists. A homestay order without one finds no row, and
 * followTap shows the coming-soon notice.
 */
import { pageUrl } from '@/platform/pages'
import { BusinessType, SubBusinessType } from '@/core/enums/business-type'
import { bazmoquOrderUrl } from '@/core/service/links/sibling-shop'
import type { Id } from './detail-pages'

/**
 * Pages differ in the name of their id parameter, so it is fixed per row: key "orderNo" and id 9
 * give "?orderNo=9".
 */
const page = (path: string, key: string) => (id: Id) => pageUrl(path, { [key]: id })

type OrderPage = (id: Id) => string | Promise<string>

/** Line of business, then kind of order → its page; "any" serves every kind. Other orders open nothing. */
export const orderPages: Readonly<Record<string, Readonly<Record<string, OrderPage | undefined>> | undefined>> = {
  [BusinessType.Scenic]: {
    [SubBusinessType.ScenicAppoint]: page('/sub/ticket/pages/appoint-detail/index', 'appointId'),
    [SubBusinessType.ScenicTicket]: page('/sub/ticket/pages/order-detail/index', 'orderId'),
  },
  [BusinessType.Hotel]: { any: page('/sub/hotel/pages/order/housang-order-details/index', 'orderNo') },
  [BusinessType.Homestay]: {
    [SubBusinessType.HomestayHot]: page('/sub/hotel/pages/order/hot-order-details/index', 'orderNo'),
    [SubBusinessType.HomestayHotel]: page('/sub/hotel/pages/order/housang-order-details/index', 'orderNo'),
    [SubBusinessType.HomestayPmsHotel]: page('/sub/hotel/pages/order/pms-order-details/index', 'orderNo'),
  },
  [BusinessType.Route]: { any: page('/sub/road/pages/order-detail/index', 'orderId') },
  [BusinessType.Bazmoqu]: { any: bazmoquOrderUrl },
  [BusinessType.Entertainment]: {
    [SubBusinessType.EntertainmentPerform]: page('/sub/enjoy/pages/order/g-activity/detail', 'id'),
    [SubBusinessType.EntertainmentVenue]: page('/sub/enjoy/pages/order/g-venue/detail', 'id'),
  },
}
