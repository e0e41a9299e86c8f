import { pageUrl } from '@/platform/pages'
import { subPackagePaths } from '@/core/config/page-paths'
import { BusinessType, SubBusinessType } from '@/core/enums/business-type'
import { bazmoquOrderUrl } from '@/core/service/links/sibling-shop'
import type { Id } from './detail-pages'

const { enjoy, hotel, road, ticket } = subPackagePaths

const page = (path: string, key: string) => (id: Id) => pageUrl(path, { [key]: id })

type OrderPage = (id: Id) => string | Promise<string>

/** Line of business, then kind of order → its page; "any" serves every kind. Other orders open nothing. */
export const orderPages: Readonly<Record<string, Readonly<Record<string, OrderPage | undefined>> | undefined>> = {
  [BusinessType.Scenic]: {
    [SubBusinessType.ScenicAppoint]: page(`${ticket}/appoint-detail/index`, 'appointId'),
    [SubBusinessType.ScenicTicket]: page(`${ticket}/order-detail/index`, 'orderId'),
  },
  [BusinessType.Hotel]: { any: page(`${hotel}/order/housang-order-details/index`, 'orderNo') },
  [BusinessType.Homestay]: {
    [SubBusinessType.HomestayHot]: page(`${hotel}/order/hot-order-details/index`, 'orderNo'),
    [SubBusinessType.HomestayHotel]: page(`${hotel}/order/housang-order-details/index`, 'orderNo'),
    [SubBusinessType.HomestayPmsHotel]: page(`${hotel}/order/pms-order-details/index`, 'orderNo'),
  },
  [BusinessType.Route]: { any: page(`${road}/order-detail/index`, 'orderId') },
  [BusinessType.Bazmoqu]: { any: bazmoquOrderUrl },
  [BusinessType.Entertainment]: {
    [SubBusinessType.EntertainmentPerform]: page(`${enjoy}/order/g-activity/detail`, 'id'),
    [SubBusinessType.EntertainmentVenue]: page(`${enjoy}/order/g-venue/detail`, 'id'),
  },
}
