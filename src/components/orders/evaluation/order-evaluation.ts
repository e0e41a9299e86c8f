/*
 * Builds the part of an evaluation that comes from the order and from the written text and media;
 * `scores` is left to the caller. The trip's time is the formatted start of use, or the order time
 * unchanged where no start is known.
 */
import type { OrderEvaluation } from '@/core/apis/evaluations'
import { formatRelativeDate } from '@/core/utils/date'
import type { EvaluationInput } from './use-evaluation'

interface EvaluatedOrder extends Pick<OrderEvaluation, 'orderId' | 'productId' | 'productName'> {
  orderProductAttribute?: { productCoverUrl?: string }
  useStartTime?: string
  orderTime?: string
}

/** What a buyer wrote, as the services take it; each adds its own scores. */
export const orderEvaluation = (order: EvaluatedOrder, { content, media }: EvaluationInput<unknown>): OrderEvaluation => ({
  orderId: order.orderId,
  productId: order.productId,
  productName: order.productName,
  productImage: order.orderProductAttribute?.productCoverUrl,
  content,
  tripTime: order.useStartTime ? formatRelativeDate(order.useStartTime, 'YYYY-MM-DD HH:mm:ss') : order.orderTime,
  resList: media.map(({ url, coverUrl, type }) => ({ url, coverUrl, type })),
})
