import { orderEvaluation } from '@/components/orders/evaluation/order-evaluation'
import type { EvaluationInput } from '@/components/orders/evaluation/use-evaluation'
import type { EvaluationWriter, RouteEvaluationInput } from '@/core/apis/road/evaluations'
import type { RouteOrderDetail } from '@/core/apis/road/orders'
import { maskPurchaserName } from '@/core/utils/mask'

/** From 1 to 5; 0 as long as nothing is said. */
export type Scores = Record<'行程安排' | '导游服务' | '酒店餐饮' | '旅行交通', number>

/** Asks for the last one that is missing. */
export function unratedAspect(scores: Scores): string | undefined {
  const [aspect] = Object.entries(scores).filter(([, score]) => !score).pop() ?? []
  return aspect && `${aspect}必选`
}

/** What the traveller wrote. Others read it under the name that the form shows, else under that of the order, masked. */
export const evaluationOf = (writer: EvaluationWriter | undefined, order: RouteOrderDetail, input: EvaluationInput<Scores>): RouteEvaluationInput => ({
  ...orderEvaluation(order, input),
  userId: order.purchaserId,
  userAvatar: writer?.avatar ?? order.userAvatar,
  userName: writer?.nickName ?? maskPurchaserName(order.purchaserName),
  hasRes: input.media.length ? 1 : 0,
  schedulingRate: input.scores.行程安排,
  tourGuideRate: input.scores.导游服务,
  hotelCateringRate: input.scores.酒店餐饮,
  transportationRate: input.scores.旅行交通,
})
