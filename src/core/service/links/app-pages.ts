import { pageUrl, type QueryValue } from '@/platform/pages'
import { businessTypeShowCategories } from '@/core/enums/enjoy'
import { base64UrlEncode } from '@/core/utils/base64-url'

/** Addresses of the app's own pages that several features open. */
type Query = Record<string, QueryValue>

export const homePageUrl = () => pageUrl('/pages/index/index')

/** Decorated special pages; their `id` names the layout. */
export const specialPageUrl = (query: Query) => pageUrl('/pages/index/special', query)
export const foodSpecialPageUrl = (query: Query) => pageUrl('/sub/food/pages/index/special', query)
export const hotelSpecialPageUrl = (query: Query) => pageUrl('/sub/hotel/pages/index/special', query)
export const routeSpecialPageUrl = (query: Query) => pageUrl('/sub/road/pages/home/special', query)
export const enjoySpecialPageUrl = (query: Query) => pageUrl('/sub/enjoy/pages/home/special', query)
export const treklaSpecialPageUrl = (query: Query) => pageUrl('/sub/trekla/pages/index/special', query)

export const activityCalendarDetailUrl = (query: Query) => pageUrl('/sub/activity-calendar/pages/detail/index', query)

/** The goods of one kind of show. */
export const enjoyGoodsListUrl = (businessType: number) =>
  pageUrl('/sub/enjoy/pages/search/goods-list', { type: businessTypeShowCategories[businessType] })

export const travelOrdersUrl = () => pageUrl('/sub/mine/pages/order/travel/index')
export const ordersUrl = (type: string | number) => pageUrl('/sub/mine/pages/order/index', { type })

interface PaidOrder {
  orderId?: string | number
  /** Where the order's own page is; travels as URL-safe Base64. */
  url?: string
  businessType?: string | number
  [field: string]: QueryValue
}

export const paySuccessUrl = (order: PaidOrder) =>
  pageUrl('/pages/pay-success/index', { ...order, url: order.url && base64UrlEncode(order.url) })

export const signInWithBackUrl = (query: { backUrl: string } & Query) =>
  pageUrl('/sub/sign-in/pages/by-mobile/index', { showAgreement: true, ...query })

interface NewPhone {
  /** The service's answer to the check of the old number. */
  rst?: string
  isNew?: boolean
}

export const newPhoneUrl = ({ rst = '', isNew }: NewPhone) =>
  pageUrl('/sub/mine/pages/settings/phone/new/index', { rst, isNew: isNew || undefined })

export const phoneSettingUrl = (mobile?: string) =>
  mobile ? pageUrl('/sub/mine/pages/settings/phone/edit/index') : newPhoneUrl({ isNew: true })
