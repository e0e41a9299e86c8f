/*
 * Joins the buyer's rating, text and media with the fields of the order into the body of an
 * evaluation, renaming some on the way, such as belongScenicName to scenicName.
 */
import type { ScenicEvaluationInput } from '@/core/apis/ticket/evaluations'
import type { ScenicOrderDetail } from '@/core/apis/ticket/orders'
import { formatRelativeDate } from '@/core/utils/date'

/** What the buyer wrote, with what the service wants to know of the order. */
export function evaluationOf(
  order: ScenicOrderDetail,
  { rate, content, resList }: Pick<ScenicEvaluationInput, 'rate' | 'content' | 'resList'>,
): ScenicEvaluationInput {
  const { orderId, productId, productName, orderProductAttribute, belongScenicName, useStartTime, orderTime } = order
  // Media are cut down to three fields, so nothing else they carry is sent. Without a start of
  // use, the order's own time stands in as tripTime.
  return {
    orderId,
    productId,
    productName,
    rate,
    content,
    productImage: orderProductAttribute?.productCoverUrl,
    resList: resList.map(({ url, coverUrl, type }) => ({ url, coverUrl, type })),
    scenicName: belongScenicName,
    tripTime: useStartTime ? formatRelativeDate(useStartTime, 'YYYY-MM-DD HH:mm:ss') : orderTime,
  }
}
