import { Refusal } from '../lib/answers'
import type { StoredOrder } from '../user-orders/store'

/** What guests wrote of their orders. */
interface Review {
  /** 1: is being checked, 4: refused. */
  status: number
  commentImagesUrls: { pictureUrl: string }[]
  [field: string]: unknown
}

const reviews = new WeakMap<StoredOrder, Review>()

export const reviewOf = (order: StoredOrder) => reviews.get(order)

/** Advertising is refused, and can be written anew. */
export function keepReview(order: StoredOrder, { commentPicUrls = [], ...review }: { commentPicUrls?: string[]; comment?: string }): void {
  if (reviews.get(order)?.status === 1) throw new Refusal('订单已评价')
  const isRefused = review.comment?.includes('广告') ?? false
  reviews.set(order, { ...review, status: isRefused ? 4 : 1, commentImagesUrls: commentPicUrls.map((pictureUrl) => ({ pictureUrl })) })
  order.isReviewed = !isRefused
}
