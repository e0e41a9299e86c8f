import type { EvaluationInput } from '@/components/orders/evaluation/use-evaluation'
import type { EvaluationWriter, RouteEvaluationInput } from '@/core/apis/road/evaluations'
import type { RouteOrderDetail } from '@/core/apis/road/orders'
import { formatRelativeDate } from '@/core/utils/date'

/** From 1 to 5; 0 as long as nothing is said. */
export type Scores = Record<'行程安排' | '导游服务' | '酒店餐饮' | '旅行交通', number>

/** Asks for the last one that is missing. */
export function unratedAspect(scores: Scores): string | undefined {
  const [aspect] = Object.entries(scores).filter(([, score]) => !score).pop() ?? []
  return aspect && `${aspect}必选`
}

/** What the traveller wrote, with what the service wants to know of his order. Others read it under the name that the form shows. */
export function evaluationOf(writer: EvaluationWriter | undefined, order: RouteOrderDetail, { scores, content, media }: EvaluationInput<Scores>): RouteEvaluationInput {
  const { orderId, productId, productName, orderProductAttribute, purchaserId, useStartTime, orderTime } = order
  return {
    orderId,
    productId,
    productName,
    productImage: orderProductAttribute?.productCoverUrl,
    userId: purchaserId,
    userAvatar: writer?.avatar,
    userName: writer?.nickName,
    content,
    hasRes: media.length ? 1 : 0,
    tripTime: useStartTime ? formatRelativeDate(useStartTime, 'YYYY-MM-DD HH:mm:ss') : orderTime,
    resList: media.map(({ url, coverUrl, type }) => ({ url, coverUrl, type })),
    schedulingRate: scores.行程安排,
    tourGuideRate: scores.导游服务,
    hotelCateringRate: scores.酒店餐饮,
    transportationRate: scores.旅行交通,
  }
}
