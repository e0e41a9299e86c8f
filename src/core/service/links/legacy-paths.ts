/*
 * Translates page paths of the former mini-program into a line of business with its order kind, or
 * into a page of this app. `resolveLegacyPath` takes the first table entry whose old path occurs
 * in the given one and fills the fields it leaves out with 0 or the empty text.
 */
import { BusinessType, SubBusinessType } from '@/core/enums/business-type'

export interface LegacyTarget {
  /** 0 where the path belongs to no line of business. */
  businessType: number
  /**
   * Also 0 where the table names a business but no finer kind, as for route orders.
   */
  subBizType: number
  page: string
}

/** Pages of the former mini-program that old links and messages still name. */
const legacyPaths: [path: string, target: Partial<LegacyTarget>][] = [
  ['/packageTicket/appointDetail/index', { businessType: BusinessType.Scenic, subBizType: SubBusinessType.ScenicAppoint }],
  ['/packageTicket/orderDetail/index', { businessType: BusinessType.Scenic, subBizType: SubBusinessType.ScenicTicket }],
  [
    '/packageHotel/order/hot-order-details/index',
    { businessType: BusinessType.Homestay, subBizType: SubBusinessType.HomestayHot },
  ],
  [
    '/packageHotel/order/housang-order-details/index',
    { businessType: BusinessType.Homestay, subBizType: SubBusinessType.HomestayHotel },
  ],
  ['/packageRoad/pages/order-detail/index', { businessType: BusinessType.Route }],
  [
    '/packageEnjoy/order/activity/detail',
    { businessType: BusinessType.Entertainment, subBizType: SubBusinessType.EntertainmentPerform },
  ],
  [
    '/packageEnjoy/order/venue/detail',
    { businessType: BusinessType.Entertainment, subBizType: SubBusinessType.EntertainmentVenue },
  ],
  ['/packageShow/details/index', { businessType: BusinessType.Recommend }],
  ['/pages/mine/points/index', { page: '/sub/mine/pages/member/index' }],
  ['/pages/mine/coupon/index', { page: '/sub/mine/pages/coupon/index' }],
]

export function resolveLegacyPath(path: string): LegacyTarget {
  // `includes` lets a query follow the old path, but a matched entry doesn't pass that query on:
  // `/pages/mine/coupon/index?a=1` gives `/sub/mine/pages/coupon/index`. An unmatched path comes
  // back whole as `page`.
  const [, target = { page: path }] = legacyPaths.find(([old]) => path.includes(old)) ?? []
  return { businessType: 0, subBizType: 0, page: '', ...target }
}
