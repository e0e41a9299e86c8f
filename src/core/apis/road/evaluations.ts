import type { Evaluated, EvaluationFilter, OrderEvaluation } from '../evaluations'
import { ask, askPage, type Id, type PageOf } from './call'

/** What a traveller thinks of each part of a route, from 1 to 5. */
interface RouteScores {
  schedulingRate: number
  tourGuideRate: number
  hotelCateringRate: number
  transportationRate: number
}

/** What a traveller wrote about a route. */
export interface RouteEvaluation extends Evaluated, Partial<RouteScores> {
  productId?: string
  productName?: string
  productImage?: string
}

export const pageRouteEvaluations = (query: PageOf & { productId: Id } & EvaluationFilter) =>
  askPage<RouteEvaluation>('/product/client/evaluation/page', query)

export const getRouteEvaluationDetail = (id: Id) => ask<RouteEvaluation>('/product/client/evaluation/detail', { id })

/** The name and picture that the user's evaluation shows. */
export interface EvaluationWriter {
  avatar?: string
  nickName?: string
}

export const getEvaluationUserInfo = () => ask<EvaluationWriter>('/product/client/evaluation/userInfo')

export interface RouteEvaluationInput extends OrderEvaluation, RouteScores {
  userId?: string
  userAvatar?: string
  userName?: string
  /** 1 with pictures or films. */
  hasRes: 0 | 1
}

export const createRouteEvaluation = (evaluation: RouteEvaluationInput) =>
  ask<unknown>('/product/client/evaluation/createRouteEvaluation', evaluation)
