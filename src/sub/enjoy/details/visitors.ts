import type { Id } from '@/core/apis/enjoy/call'
import { queryEnjoyEvaluationCount, type EvaluatedProduct } from '@/core/apis/enjoy/evaluations'
import { queryEnjoyCollectState } from '@/core/apis/enjoy/marks'
import { CollectAction } from '@/core/enums/enjoy'

/** What the user and others think of a show or a venue. Its page does without where that can't be read. */
export async function visitorsOf(id: Id, product: EvaluatedProduct) {
  const quiet = () => undefined
  const [state, evaluations] = await Promise.all([
    queryEnjoyCollectState(id).catch(quiet),
    queryEnjoyEvaluationCount(product).catch(quiet),
  ])
  return { __isFav: state === CollectAction.Collected, __evaluate: evaluations }
}
