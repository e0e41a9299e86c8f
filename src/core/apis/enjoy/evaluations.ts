import { ask, type Id } from './call'

export interface EnjoyEvaluation {
  id: string
  headImageUrl?: string
  userNickname?: string
  /** Shown as it comes. */
  evaluationTime?: string
  rate?: number
  content?: string
}

/** What was evaluated: an activity, or a venue. */
export type EvaluatedProduct = { productId: Id } | { scenicId: Id }

export interface EnjoyEvaluationCount {
  totalNum?: Id
  goodNum?: Id
  middleBadNum?: Id
  /** The latest. */
  orderEvaluationVo?: EnjoyEvaluation
}

export const queryEnjoyEvaluationCount = (product: EvaluatedProduct) =>
  ask<EnjoyEvaluationCount>('/order/client/evaluation/getEvaluationNumber', product)
