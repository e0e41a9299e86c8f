/*
 * Stores visitors' ratings of scenic spots and reads them back, one by one, as a summary or in
 * pages. Calls through `send` resolve to the service's whole answer, while `ask` hands over its
 * data directly, so callers unwrap the two differently.
 */
import { dataOrNothing, type PagedRecords } from '../answers'
import type { Evaluated, OrderEvaluation } from '../evaluations'
import { ask, send, type Id } from './call'

/** What a visitor wrote about a spot. */
export interface ScenicEvaluationRecord extends Evaluated {
  scenicId?: string
  scenicName?: string
  scenicCoverPath?: string
}

interface ScenicEvaluationInput extends OrderEvaluation {
  /** Stars, 1 to 5. */
  rate: number
  scenicName?: string
}

export const createScenicEvaluation = (evaluation: ScenicEvaluationInput) =>
  send('/product/client/evaluation/createScenicEvaluation', evaluation)

export interface ScenicEvaluationSummary {
  rate?: number
  rateNum?: number
  goodRatePercent?: number
  orderEvaluationVos?: ScenicEvaluationRecord[]
}

export const queryScenicEvaluationDetailList = (scenicId: Id) =>
  send<ScenicEvaluationSummary>('/product/client/evaluation/scenic/detailList', { scenicId })

/**
 * A failed request resolves to undefined instead of rejecting, so a caller can't tell a failure
 * from an evaluation without data.
 */
export const queryEvaluationDetail = (id: Id): Promise<ScenicEvaluationRecord | undefined> =>
  send<ScenicEvaluationRecord>('/product/client/evaluation/detail', { id })
    .then(dataOrNothing)
    .catch(() => undefined)

interface EvaluationQuery {
  scenicId: Id
  pageNo: number
  pageSize: number
  /**
   * Further filters go to the service unchanged, beside the spot and the page.
   */
  [filter: string]: unknown
}

export async function queryScenicEvaluationPage(query: EvaluationQuery): Promise<PagedRecords<ScenicEvaluationRecord>> {
  const page = await ask<{ list?: ScenicEvaluationRecord[]; total?: number }>('/product/client/evaluation/scenic/page', query)
  // An absent page reads as no records and total 0; a total sent as text, such as "12", becomes
  // the number 12. A rejected request still reaches the caller.
  return { records: page?.list ?? [], total: Number(page?.total ?? 0) }
}
