import { apiPrefixes, appConfig } from '@/core/config'
import { MediaType } from '@/core/enums/media'
import { showServerMessage } from '@/core/service/server-message'
import { dataOrNone, dataOrNothing, dataOrReject, isSuccess, ServerError, type Answer } from './answers'
import type { CouponRecord } from './coupon-record'
import { apiRequest, type CodeEnvelope } from './request'

export const foodOrderPaths = {
  getOrderList: '/order/page',
  getRefundOrderList: '/afterSales/page',
  deleteOrder: '/order/delete',
} as const

interface FoodRequest {
  url: string
  method?: string
  data?: unknown
  header?: Record<string, string>
  /** False: what nobody has asked for fails without a word. */
  toast?: boolean
}

/** A request to the food service: encrypted under its own keys where the configuration has a pair, else plain. */
export function foodRequest<T>({ url, method = 'GET', data, header, toast }: FoodRequest): Promise<Answer<T>> {
  const keys = appConfig.encrypt?.food
  const cipher = keys?.publicKey ? { encrypt: method.toUpperCase() !== 'GET', decrypt: true, ...keys } : {}
  return apiRequest<CodeEnvelope<T>>({ url: apiPrefixes.food + url, method, data, headers: header, toast, ...cipher })
}

export interface FoodCircle {
  id?: string
  circleId?: string
  circleName?: string
  /** With its unit. */
  distance?: string
  starRating?: number
  circleDesc?: string
  location?: { lat: number; lon: number }
  circleMedia?: { type: number; url: string }
  /** The address of the medium, under its kind. */
  image?: string
  video?: string
}

export interface FoodHomePage {
  foodCircle?: FoodCircle[]
  [block: string]: unknown
}

const withMedium = (circle: FoodCircle): FoodCircle => {
  const { circleMedia: medium } = circle
  if (!medium) return circle
  return { ...circle, [medium.type === MediaType.image ? 'image' : 'video']: medium.url }
}

export async function queryFoodHomePage(areaId: string, lat: number, lon: number): Promise<FoodHomePage | undefined> {
  const page = await foodRequest<FoodHomePage | undefined>({
    url: '/kqpHome/queryHomePage',
    method: 'POST',
    data: { areaId, lat, lon },
    toast: false,
  }).then(dataOrReject)
  return page?.foodCircle ? { ...page, foodCircle: page.foodCircle.map(withMedium) } : page
}

/** Coupons for meals that can be claimed now. */
export interface FoodHomeCoupons {
  title?: string
  couponList?: CouponRecord[]
}

export const queryFoodHomeCoupon = () =>
  foodRequest<FoodHomeCoupons>({ url: '/kqpHome/queryHomeCoupon', method: 'POST', data: {} }).then(dataOrNothing)

/** The food station that serves a region; its id is empty where there is none. A service in trouble can't say, and rejects. */
export const locateFoodSite = async (addressCode: string): Promise<{ id: string }> => {
  const site = await foodRequest<{ id: string }>({ url: '/areaManage/locateSite', data: { addressCode }, toast: false }).then(dataOrNone)
  return site ?? { id: '' }
}

/** A city that the food service covers, with its districts. */
export interface FoodDistrict {
  adCode: string | number
  name: string
  childList?: FoodDistrict[]
}

export const queryFoodDisplayDistricts = () =>
  foodRequest<FoodDistrict[]>({ url: '/areaManage/listDisplayDistricts' }).then(dataOrNothing)

/** The service calls the one id `ids`. */
export const deleteFoodOrder = (ids: string) =>
  foodRequest({ url: foodOrderPaths.deleteOrder, method: 'DELETE', data: { ids } })

/** Favourites always go under the app's own keys. They are kept by another service behind this one, whose refusal comes inside the answer. */
async function changeFavourites(path: string, data: unknown): Promise<void> {
  const answer = await apiRequest<CodeEnvelope<CodeEnvelope | undefined>>({
    url: apiPrefixes.food + path,
    method: 'POST',
    data,
    encrypt: true,
    decrypt: true,
  })
  const inner = dataOrReject(answer)
  if (!inner || isSuccess(inner)) return
  showServerMessage(inner.msg)
  throw new ServerError(inner.msg ?? '', inner.code)
}

export const addFoodFavourite = (favourite: { collectionId: string; type: string; status: number }) =>
  changeFavourites('/favourite/add', favourite)

export const cancelFoodFavourite = (ids: string) => changeFavourites('/favourite/cancelById', { ids })

interface InvoiceSeller {
  id: string
  /** How the food was taken out. */
  type: string | number
  includeMarket?: number
}

/** The number to ask a food seller for an invoice; nothing only where he has none. */
export const queryInvoiceTele = ({ id, type, includeMarket = 0 }: InvoiceSeller) =>
  apiRequest<CodeEnvelope<string | undefined>>({ url: `${apiPrefixes.food}/store/queryInvoiceTele`, data: { id, type, includeMarket } }).then(
    dataOrReject,
  )
