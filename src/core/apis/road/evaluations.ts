import { ask, askPage, type Id, type PageOf } from './call'

export interface RouteMedium {
  /** The picture, or the film. */
  url?: string
  /** A `MediaType`. */
  type?: number
  /** The cover of a film. */
  coverUrl?: string
}

/** What a traveller wrote about a route. */
export interface RouteEvaluation {
  id: string
  productId?: string
  productName?: string
  productImage?: string
  userName?: string
  userAvatar?: string
  rate?: number
  content?: string
  createTime?: string
  tripTime?: string
  resList?: RouteMedium[]
  schedulingRate?: number
  tourGuideRate?: number
  hotelCateringRate?: number
  transportationRate?: number
}

/** With pictures or films only, or the good ones (1), or the others (2). */
export interface RouteEvaluationFilter {
  hasRes?: 1
  rateType?: 1 | 2
}

export const pageRouteEvaluations = (query: PageOf & { productId: Id } & RouteEvaluationFilter) =>
  askPage<RouteEvaluation>('/product/client/evaluation/page', query)

export const getRouteEvaluationDetail = (id: Id) => ask<RouteEvaluation>('/product/client/evaluation/detail', { id })

/** Who writes, as the others will see him. */
/** As whom the user writes. */
export interface EvaluationWriter {
  avatar?: string
  nickName?: string
}

export const getEvaluationUserInfo = () => ask<EvaluationWriter>('/product/client/evaluation/userInfo')

export interface RouteEvaluationInput {
  orderId: string
  productId?: string
  productName?: string
  productImage?: string
  userId?: string
  userAvatar?: string
  userName?: string
  content: string
  /** 1 with pictures or films. */
  hasRes: 0 | 1
  tripTime?: string
  resList: RouteMedium[]
  schedulingRate: number
  tourGuideRate: number
  hotelCateringRate: number
  transportationRate: number
}

export const createRouteEvaluation = (evaluation: RouteEvaluationInput) =>
  ask<unknown>('/product/client/evaluation/createRouteEvaluation', evaluation)
