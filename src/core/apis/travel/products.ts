import type { PageAnswer, PageRequest } from '@/core/composables/use-paged-list'
import { buildObsImageUrl } from '@/core/utils/storage-image'
import { ask, get } from './call'

/** What the travel service sells, and on which terms. Prices are yuan. */
export interface TravelBannerRecord {
  imgUrl: string
  linkHref?: string
}

/** A coach tour, which the route service sells. */
export interface DirectProductRecord {
  productId: string
  name?: string
  price?: number
  coverUrl?: string
  thumb?: string
}

export interface ProductTag {
  id: string
  name: string
}

export interface CharterCarType {
  vehicleType: string
  /** Seats of one car. */
  passengerNum?: number
  /** Of one car. */
  price?: number
}

export interface CharterProductRecord {
  productId?: string
  routeId: string
  name?: string
  /** The way that the car takes. */
  charteredCar?: string
  carTypes?: CharterCarType[]
}

export interface CharterRouteDetail extends CharterProductRecord {
  /** HTML. */
  detail?: string
}

export interface TransferPlace {
  name: string
  lng: number
  lat: number
}

/** A car between a place and a station or an airport. */
export interface TransferQuery {
  /** A `TravelOrderType`. */
  orderType: number
  origin: TransferPlace
  dest: TransferPlace
  /** Of the train or the flight. */
  transferNo?: string
  /** "YYYY-MM-DD HH:mm:ss". */
  travelTimeStart: string
}

export interface TransferAddedService {
  id: string
  name: string
  price?: number
}

export interface TransferProductRecord {
  vehicleTypeId: string
  vehicleType: string
  passengerNum?: number
  price?: number
  addedServices?: TransferAddedService[]
}

export interface TransferProducts {
  transferProductList?: TransferProductRecord[]
}

interface TravelPage<T> {
  pageNo?: number | string
  pages?: number | string
  list?: T[]
}

/** The list ends with the last of its `pages`. */
function normalizeTravelPage<T>({ pageNo, pages, list }: TravelPage<T> = {}, page: number): PageAnswer<T> {
  return { records: list ?? [], pages: Number(pages) || 0, current: Number(pageNo) || page }
}

const listProducts = <T>(path: string, { page: pageNo, size: pageSize }: PageRequest, filter: object) =>
  ask<TravelPage<T>>(`order/${path}`, { ...filter, pageNo, pageSize })
    .then((answer) => normalizeTravelPage(answer, pageNo))

export const queryTravelBanners = () => get<TravelBannerRecord[]>('banner/queryBannerList')

export async function queryTravelDirectProducts(request: PageRequest, name: string, tagId: string) {
  const { records, ...page } = await listProducts<DirectProductRecord>('listDirectProduct', request, { name, tagId })
  // Twice the width of a card.
  return { ...page, records: records?.map((one) => ({ ...one, thumb: buildObsImageUrl(one.coverUrl ?? '', { w: 340 }) })) }
}

/** With one for all before them, where there are any. */
export const queryTravelProductTags = () =>
  get<ProductTag[]>('order/listAllHasProductTag')
    .then((tags) => (tags?.length ? [{ id: '', name: '全部' }, ...tags] : []))

export const queryCharterProducts = (request: PageRequest, name: string) =>
  listProducts<CharterProductRecord>('listCharterProduct', request, { name })

export const queryCharterRouteDetail = (routeId: string) => get<CharterRouteDetail>('order/getCharterRouteDetail', { routeId })

/** How the service names the two ends of a transfer. */
export const endsOf = ({ origin, dest }: Pick<TransferQuery, 'origin' | 'dest'>) => ({
  originDetail: origin.name,
  startLng: origin.lng,
  startLat: origin.lat,
  destDetail: dest.name,
  endLng: dest.lng,
  endLat: dest.lat,
})

export const queryTransferProducts = ({ travelTimeStart: useTime, orderType, ...ends }: TransferQuery) =>
  ask<TransferProducts | undefined>('order/listTransferProduct', { useTime, orderType, ...endsOf(ends) }).then((products) => products ?? {})

/** The `applicableCategory` of the documents. */
export const TravelAgreementCategory = { charter: 1, transfer: 2 } as const
export type TravelAgreementCategory = (typeof TravelAgreementCategory)[keyof typeof TravelAgreementCategory]

/** HTML; `type` counts the documents from 1. */
export const getTravelAgreement = (applicableCategory: TravelAgreementCategory, type: number) =>
  get<{ content?: string } | undefined>('agreement/get', { applicableCategory, type })
    .then((document) => document?.content)
