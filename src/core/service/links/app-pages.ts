import { pageUrl, type QueryValue } from '@/platform/pages'
import { pagePaths, subPackagePaths } from '@/core/config/page-paths'
import { businessTypeShowCategories } from '@/core/enums/enjoy'
import { base64UrlEncode } from '@/core/utils/base64-url'

/** Addresses of the app's own pages that several features open. */
type Query = Record<string, QueryValue>

const { activityCalendar, enjoy, mine } = subPackagePaths

export const homePageUrl = () => pagePaths.home

/** Decorated special pages; their `id` names the layout. */
export const specialPageUrl = (query: Query) => pageUrl(pagePaths.renovationSpecial, query)
export const foodSpecialPageUrl = (query: Query) => pageUrl(pagePaths.foodRenovationSpecial, query)
export const hotelSpecialPageUrl = (query: Query) => pageUrl(pagePaths.hotelRenovationSpecial, query)
export const routeSpecialPageUrl = (query: Query) => pageUrl(pagePaths.routeRenovationSpecial, query)
export const enjoySpecialPageUrl = (query: Query) => pageUrl(pagePaths.enjoyRenovationSpecial, query)
export const treklaSpecialPageUrl = (query: Query) => pageUrl(pagePaths.treklaRenovationSpecial, query)

export const activityCalendarDetailUrl = (query: Query) => pageUrl(`${activityCalendar}/detail/index`, query)

/** The goods of one kind of show. */
export const enjoyGoodsListUrl = (businessType: number) =>
  pageUrl(`${enjoy}/search/goods-list`, { type: businessTypeShowCategories[businessType] })

export const travelOrdersUrl = () => `${mine}/order/travel/index`
export const ordersUrl = (type: string | number) => pageUrl(`${mine}/order/index`, { type })

interface PaidOrder {
  orderId?: string | number
  /** Where the order's own page is; travels as URL-safe Base64. */
  url?: string
  businessType?: string | number
  [field: string]: QueryValue
}

export const paySuccessUrl = (order: PaidOrder) =>
  pageUrl(pagePaths.paySuccess, { ...order, url: order.url && base64UrlEncode(order.url) })

export const signInWithBackUrl = (query: { backUrl: string } & Query) =>
  pageUrl(pagePaths.signInByMobile, { showAgreement: true, ...query })

interface NewPhone {
  /** The service's answer to the check of the old number. */
  rst?: string
  isNew?: boolean
}

export const newPhoneUrl = ({ rst = '', isNew }: NewPhone) =>
  pageUrl(`${mine}/settings/phone/new/index`, { rst, isNew: isNew || undefined })

export const phoneSettingUrl = (mobile?: string) =>
  mobile ? `${mine}/settings/phone/edit/index` : newPhoneUrl({ isNew: true })
