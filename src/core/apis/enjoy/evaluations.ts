/*
 * Reads evaluations of an activity or a venue and brings the service's records into the shape that
 * is shown. The count, the page and the detail all pass records through `evaluationOf`, which
 * renames fields and builds the avatar's address. The count and the page accept an answer without
 * data; the detail needs a record.
 */
import { buildObsImageUrl } from '@/core/utils/storage-image'
import { ask, type Id } from './call'

export interface EnjoyEvaluation {
  id: string
  userAvatar?: string
  userName?: string
  /** Shown as it comes. */
  createTime?: string
  rate?: number
  content?: string
}

/** As this service writes it. */
interface EvaluationRecord extends Pick<EnjoyEvaluation, 'id' | 'rate' | 'content'> {
  headImageUrl?: string
  userNickname?: string
  evaluationTime?: string
}

/** What was evaluated: an activity, or a venue. */
export type EvaluatedProduct = { productId: Id } | { scenicId: Id }

export interface EnjoyEvaluationCount {
  totalNum?: Id
  goodNum?: Id
  middleBadNum?: Id
  /** The latest. */
  latest?: EnjoyEvaluation
}

/**
 * The three renamed fields are taken out first, so `evaluation` carries on whatever else the
 * record holds, without the service's names for them.
 */
const evaluationOf = ({ headImageUrl = '', userNickname: userName, evaluationTime: createTime, ...evaluation }: EvaluationRecord): EnjoyEvaluation => ({
  ...evaluation,
  userName,
  createTime,
  userAvatar: buildObsImageUrl(headImageUrl, { m: 'fill', w: 88, h: 88 }),
})

export async function queryEnjoyEvaluationCount(product: EvaluatedProduct): Promise<EnjoyEvaluationCount> {
  const path = '/order/client/evaluation/getEvaluationNumber'
  const answer = await ask<(Omit<EnjoyEvaluationCount, 'latest'> & { orderEvaluationVo?: EvaluationRecord }) | undefined>(path, product)
  const { orderEvaluationVo, ...counts } = answer ?? {}
  // `&&` stops at a missing record, which `evaluationOf` could not destructure; `latest` is then
  // undefined.
  return { ...counts, latest: orderEvaluationVo && evaluationOf(orderEvaluationVo) }
}

/** `rates` are the numbers of stars that are wanted; none for all. */
export async function queryEnjoyEvaluationPage(
  product: EvaluatedProduct,
  { page: pageNo, size: pageSize, rates }: { page: number; size: number; rates?: readonly number[] },
) {
  const answer = await ask<{ list?: EvaluationRecord[]; total?: number; pages?: number; pageNum?: number } | undefined>(
    '/order/client/evaluation/page',
    { pageNo, pageSize, ...product, rates },
  )
  const { list = [], total, pages, pageNum } = answer ?? {}
  // An undefined answer gives no records and undefined totals. The service's `pageNum` goes out as
  // `current`.
  return { records: list.map(evaluationOf), total, pages, current: pageNum }
}

export const queryEnjoyEvaluationDetail = (id: Id) => ask<EvaluationRecord>('/order/client/evaluation/detail', { id }).then(evaluationOf)
