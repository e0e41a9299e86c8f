/** What people write about what they have bought, whichever service keeps it. */
export interface EvaluationMedium {
  /** The picture, or the film. */
  url?: string
  /** The cover of a film. */
  coverUrl?: string
  /** A `MediaType`. */
  type?: number
}

export interface Evaluated {
  id: string
  userName?: string
  userAvatar?: string
  rate?: number
  content?: string
  createTime?: string
  tripTime?: string
  resList?: EvaluationMedium[]
}

/** With pictures or films only, or the good ones (1), or the others (2). */
export interface EvaluationFilter {
  hasRes?: 1
  rateType?: 1 | 2
}

/** Words on an order, with what the services want to know of it. */
export interface OrderEvaluation {
  orderId: string
  productId?: string
  productName?: string
  productImage?: string
  content: string
  /** "YYYY-MM-DD HH:mm:ss". */
  tripTime?: string
  resList: EvaluationMedium[]
}
