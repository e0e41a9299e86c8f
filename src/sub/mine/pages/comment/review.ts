/*
 * Decides what a review shows, by its line of business. One table names the marks of each business
 * and says whether it has media; the two readers look the business up there and take the matching
 * values from the record. A business without an entry yields no marks and no media, so neither
 * reader throws for it.
 */
import type { UserCommentRecord } from '@/core/apis/personal-records'
import { BusinessType } from '@/core/enums/business-type'
import { MediaType } from '@/core/enums/media'
import type { ByCode } from '@/core/enums/tables'
import { readList, readRecord } from '@/core/utils/json'
import { PreviewMediaType, type PreviewItem } from '@/components/media/u-preview-media/media'

/**
 * An empty label stands for a single overall mark that is shown without a name.
 */
interface CardKind {
  /** Names of the marks, by their field of `itemScore`. */
  scores: Record<string, string>
  hasMedia: boolean
}

const hotel: CardKind = {
  scores: { facility_score: '设施', service_score: '服务', figure_score: '卫生', room_score: '房间环境', environment_score: '周边环境' },
  hasMedia: true,
}

/** Reviews of other lines of business aren't shown. */
export const cardKinds: ByCode<CardKind> = {
  [BusinessType.Scenic]: { scores: { rate: '' }, hasMedia: true },
  [BusinessType.Hotel]: hotel,
  [BusinessType.Homestay]: hotel,
  [BusinessType.Route]: {
    scores: { scheduling_rate: '行程安排', tour_guide_rate: '导游安排', hotel_catering_rate: '酒店餐饮', transportation_rate: '旅游交通' },
    hasMedia: true,
  },
  [BusinessType.Buy]: {
    scores: { sku_scope: '商品评分', shop_description_scope: '商家评分', shop_service_scope: '服务态度', shop_arrival_scope: '发货速度' },
    hasMedia: true,
  },
  [BusinessType.Entertainment]: { scores: { rate: '' }, hasMedia: false },
}

/** The marks that were given. */
export function scoresOf({ businessType, itemScore, rate }: UserCommentRecord) {
  // Marks of `itemScore` win over the record's own: with `rate` 5 beside an `itemScore.rate` of 3,
  // the result is 3.
  const given = { rate, ...itemScore }
  // The marks come in the order of the table, not of the record. Missing or unreadable values turn
  // into 0 and are filtered out with the real zeros.
  return Object.entries(cardKinds[businessType]?.scores ?? {})
    .map(([field, label]) => ({ label, value: Number(given[field as keyof typeof given]) || 0 }))
    .filter(({ value }) => value > 0)
}

interface Medium {
  /** A `MediaType`. */
  type: number
  url: string
  coverUrl: string
}

/** Pictures and videos; the plain list of pictures counts only where there is no other. */
export function mediaOf({ businessType, description, urls }: UserCommentRecord): PreviewItem[] {
  if (!cardKinds[businessType]?.hasMedia) return []
  // `resList` is itself a JSON text inside the JSON of `description`, hence the two readings. When
  // either can't be read, the list is empty and the pictures of `urls` step in.
  const { resList } = readRecord<{ resList: string }>(description)
  const media = readList<Medium>(resList ?? '').map(({ type, url = '', coverUrl }) => ({
    url,
    type: Number(type) === MediaType.video ? PreviewMediaType.video : PreviewMediaType.image,
    poster: coverUrl,
  }))
  return media.length ? media : (urls ?? []).map((url) => ({ url, type: PreviewMediaType.image }))
}
