import { buildObsImageUrl } from '@/core/utils/storage-image'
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

const withAvatar = (evaluation: EnjoyEvaluation): EnjoyEvaluation => ({
  ...evaluation,
  headImageUrl: buildObsImageUrl(evaluation.headImageUrl ?? '', { m: 'fill', w: 88, h: 88 }),
})

/** `rates` are the numbers of stars that are wanted; none for all. */
export async function queryEnjoyEvaluationPage(
  product: EvaluatedProduct,
  { page: pageNo, size: pageSize, rates }: { page: number; size: number; rates?: readonly number[] },
) {
  const answer = await ask<{ list?: EnjoyEvaluation[]; total?: number; pages?: number; pageNum?: number } | undefined>(
    '/order/client/evaluation/page',
    { pageNo, pageSize, ...product, rates },
  )
  const { list = [], total, pages, pageNum } = answer ?? {}
  return { records: list.map(withAvatar), total, pages, current: pageNum }
}

export const queryEnjoyEvaluationDetail = (id: Id) => ask<EnjoyEvaluation>('/order/client/evaluation/detail', { id }).then(withAvatar)
