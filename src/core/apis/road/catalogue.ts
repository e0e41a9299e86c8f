import { askList, askPage, type Id, type PageOf } from './call'
import type { RouteLabel } from './products'

/** What the catalogue of routes shows before anybody searches. */
export interface RouteCarouselItem {
  /** A `MediaType`. */
  typeId?: number
  /** The picture, or the film. */
  resourceUrl?: string
  /** The cover of a film. */
  videoImageUrl?: string
  productId?: string
  /** 1: off the shelf. */
  productStatus?: number
}

export const listRouteCarousel = () => askList<RouteCarouselItem>('/product/client/routeCarousel/list')

/** A route that is recommended. */
export interface RouteProductSummary {
  id: string
  mchId?: string
  subMchId?: string
  name?: string
  productCoverUrl?: string
  rate?: number
  labels?: RouteLabel[]
  isCollect?: boolean
  /** Fen. */
  currentPrice?: number
}

/** `type` is a `RouteRecommendation`. */
export const listRouteRecommend = (query: { type: string; limit?: number }) =>
  askList<RouteProductSummary>('/product/client/routeRecommend/list', query)

export interface RouteDestination {
  id: string
  name?: string
  imageUrl?: string
}

/** `areaCode` has 12 digits. */
export const listRouteDestinations = (query: PageOf & { areaCode: string }) =>
  askPage<RouteDestination>('/product/client/destination/list', query)

export interface RouteScenicTag {
  id: Id
  name?: string
}

/** Places that many wish for. */
export const listRouteScenics = () => askList<RouteScenicTag>('/product/client/scenic/list')
