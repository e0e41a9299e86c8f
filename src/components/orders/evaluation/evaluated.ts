import type { PreviewItem } from '../../media/u-preview-media/media'

export interface EvaluationMedium {
  url?: string
  /** The cover of a film. */
  coverUrl?: string
  /** A `MediaType`. */
  type?: number
}

/** What somebody wrote about something that is sold, whichever service keeps it. */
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

/** For `u-preview-media`. */
export interface MediaRequest {
  items: PreviewItem[]
  current: number
}

/** With pictures or films only, or the good ones (1), or the others (2). */
export interface EvaluationFilter {
  hasRes?: 1
  rateType?: 1 | 2
}
