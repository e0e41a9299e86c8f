import { apiPrefixes } from '@/core/config'
import type { DecorationCouponType, HomePageType } from '@/core/enums/decoration'
import { dataOrReject, pageOrReject, type PagedRecords } from './answers'
import type { CouponRecord } from './coupon-record'
import { apiRequest, type CodeEnvelope, type RequestOptions } from './request'

/** The layouts that operators compose, and the lists that their widgets show. */
const get = <T>(path: string, data?: Record<string, unknown>, options?: RequestOptions) =>
  apiRequest<CodeEnvelope<T>>({ url: apiPrefixes.renovation + path, data, ...options })

/** A decorated page as the service sends it. */
export interface DecorationPageRecord {
  decorationId: string
  /** The project as JSON text, or that text compressed. */
  content: string
  compressResponse?: boolean
  componentProductTags?: ProductTags[]
}

/** Labels that operators put on the goods of a widget, or of one of its tabs. */
export interface ProductTags {
  comId: string
  subComId?: string
  tags: string[]
}

/** LZ-string takes its time to load; only compressed layouts pay for it. */
async function withPlainContent(record: DecorationPageRecord): Promise<DecorationPageRecord> {
  if (!record.compressResponse) return record
  const { default: lz } = await import('lz-string')
  return { ...record, content: lz.decompressFromBase64(record.content) ?? '' }
}

/** Homes ask again until they have it, so a refusal is no news to the user. */
export async function queryHomeDecoration(type: HomePageType): Promise<DecorationPageRecord | undefined> {
  try {
    const record = (await get<DecorationPageRecord>('/queryHomeDecoration', { type }, { toast: false })).data
    return record && (await withPlainContent(record))
  } catch {
    return undefined
  }
}

export const getDecorationPage = (id: string): Promise<DecorationPageRecord | undefined> =>
  get<DecorationPageRecord>('/getDecorationPage', { id }).then(
    (answer) => answer.data,
    () => undefined,
  )

/** A food circle: places to eat that belong together. */
export interface DelicaciesCircle {
  delicaciesCircleId: string
  /** Addresses joined by ";". */
  delicaciesCirclePicture?: string
  delicaciesCircleName: string
  delicaciesCircleDescription?: string
}

/** Rejects when they can't be had. */
export const queryDelicaciesCircleList = (query: Record<string, unknown>) =>
  get<Partial<PagedRecords<DelicaciesCircle>>>('/queryDelicaciesCircleList', query).then(pageOrReject)

/** A coupon that operators offer on a decorated page. */
export interface DecorationCouponRecord {
  /** Its activity. */
  couponId: string
  couponName?: string
  couponType?: DecorationCouponType
  /** Fen off, or the rate. */
  couponAmount?: number
  /** Fen. */
  meetPrice?: number
  /** When claiming ends. */
  endTime?: string
  /** The tab of the widget that it belongs to. */
  thirdSceneId?: string | number
  /** The user's own copy, once claimed. */
  userCouponInfoVO?: CouponRecord
}

/** None without an answer; nothing for an answer without a list. */
export const queryDecorationCoupons = (widget: { firstSceneId: string; secondSceneId: string }) =>
  get<DecorationCouponRecord[]>('/queryDecorationCouponList', widget).then(
    (answer) => answer.data,
    (): DecorationCouponRecord[] => [],
  )

export interface ArticleDetail {
  articleName?: string
  /** Addresses joined by ";". */
  articlePicture?: string
  /** HTML. */
  articleContent?: string
  updateTime?: string
}

export const getArticleDetail = (articleId: string): Promise<ArticleDetail | undefined> =>
  get<ArticleDetail>('/getArticleDetail', { articleId }).then(dataOrReject)
