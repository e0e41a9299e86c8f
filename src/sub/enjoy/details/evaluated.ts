import type { PageQuery } from '@/platform/pages'
import type { EvaluatedProduct } from '@/core/apis/enjoy/evaluations'
import { readRecord } from '@/core/utils/json'

/** What the pages of evaluations are about: the query of the page that they were opened from. Only shows have a merchant in it. */
export function evaluatedProduct(options?: string): EvaluatedProduct {
  const { id = '', mchId } = readRecord<PageQuery>(options)
  return mchId ? { productId: id } : { scenicId: id }
}
