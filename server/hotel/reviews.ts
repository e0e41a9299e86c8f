import { Refusal } from '../lib/answers'
import type { Order } from '../user-orders/order'

/** What guests wrote of their orders. */
interface Review {
  /** 1: is being checked, 4: refused. */
  status: number
  commentImagesUrls: { pictureUrl: string }[]
  [field: string]: unknown
}

const reviews = new WeakMap<Order, Review>()

export const reviewOf = (order: Order) => reviews.get(order)

/** Advertising is refused, and can be written anew. */
export function keepReview(order: Order, { commentPicUrls = [], ...review }: { commentPicUrls?: string[]; comment?: string }): void {
  if (reviews.get(order)?.status === 1) throw new Refusal('订单已评价')
  const isRefused = review.comment?.includes('广告') ?? false
  reviews.set(order, { ...review, status: isRefused ? 4 : 1, commentImagesUrls: commentPicUrls.map((pictureUrl) => ({ pictureUrl })) })
  order.isReviewed = !isRefused
}
