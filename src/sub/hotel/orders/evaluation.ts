/*
 * Brings orders of different hotel services into one shape, `ReviewedOrder`, and derives from it
 * whether a review may be written and what its form begins with. `loadReviewed` picks the service
 * by the order's type; `canEvaluate` and `earlierReview` then work on the result without knowing
 * where it came from. An order that isn't found is undefined, which the caller has to handle
 * before it asks either of them.
 */
import { getHotOrderDetail, queryThirdOrderDetail, type HotelComment, type HotelCommentBody, type HotelScores } from '@/core/apis/hotel/orders'
import { HotelOrderType } from '@/core/enums/hotel'
import { HotelCommentStatus as Review } from '@/core/enums/hotel-after-sales'
import { HotOrderStatus, ThirdMallOrderStatus } from '@/core/enums/hotel-order'
import { MediaType } from '@/core/enums/media'
import { hotelOrderKind } from '@/core/orders/hotel-orders'

/**
 * Has to name each key of `HotelScores`: a score without a title here doesn't compile.
 */
export const scoreTitles = {
  facilityScore: '设施',
  serviceScore: '服务',
  figureScore: '卫生',
  roomScore: '房间环境',
  environmentScore: '周边环境',
} satisfies Record<keyof HotelScores, string>

/**
 * Builds the result from the five scores alone, so whatever else `earlierReview` has left in its
 * rest object is dropped. A missing score becomes 0.
 */
export const scoresOf = (given: Partial<HotelScores> = {}): HotelScores => {
  const { facilityScore = 0, serviceScore = 0, figureScore = 0, roomScore = 0, environmentScore = 0 } = given
  return { facilityScore, serviceScore, figureScore, roomScore, environmentScore }
}

/** An order as its review needs it, of any hotel system. */
export interface ReviewedOrder {
  /** The guest has been there and can tell. */
  isOver: boolean
  /**
   * Without one `canEvaluate` rests on `isOver` alone, as an undefined status is not in `settled`.
   */
  review?: HotelComment
  subject: Pick<HotelCommentBody, 'itemType' | 'itemId' | 'itemName' | 'orderNo' | 'sellerId'>
}

export async function loadReviewed(type: number, key: string): Promise<ReviewedOrder | undefined> {
  const itemType = hotelOrderKind(type).payType
  if (type === HotelOrderType.HOT) {
    const order = await getHotOrderDetail(key)
    if (!order) return undefined
    const { orderNo, orderStatus, itemId, itemName, commentVO: review } = order
    return { isOver: orderStatus === HotOrderStatus.waitingEvaluate, review, subject: { itemType, itemId, itemName, orderNo, sellerId: 0 } }
  }
  const order = await queryThirdOrderDetail(key)
  if (!order) return undefined
  const { orderId: orderNo, orderStatus, roomId: itemId, hotelName: itemName, hotelId: sellerId, commentVO: review } = order
  return { isOver: orderStatus === ThirdMallOrderStatus.hasCheckIn, review, subject: { itemType, itemId, itemName, orderNo, sellerId } }
}

/**
 * Typed with undefined so that `includes` takes the status of an order without a review.
 */
const settled: (number | undefined)[] = [Review.pendingReview, Review.approved, Review.locked, Review.shielded]

/** A review that was refused can be written anew. */
export const canEvaluate = ({ isOver, review }: ReviewedOrder) => isOver && !settled.includes(review?.status)

/** What stands on the page of a review at first. */
export function earlierReview(order: ReviewedOrder) {
  // A missing status becomes '', and so does `version`; a status of 2 gives '2'.
  const { comment: content = '', commentImagesUrls = [], status = '', ...scores } = order.review ?? {}
  const media = commentImagesUrls.map(({ pictureUrl: url }) => ({ url, coverUrl: '', type: MediaType.image }))
  return { input: { scores: scoresOf(scores), content, media }, isOpen: canEvaluate(order), version: String(status) }
}
