import { apiPrefixes } from '@/core/config'
import type { DecorationGoods } from '@/core/service/jump-page/decoration-targets'
import { readRecord } from '@/core/utils/json'
import { priceText } from '@/core/utils/price-text'
import { dataOrReject, UnreadableAnswer, type PagedRecords } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** Goods of any line of business that operators put into a widget. */
export interface RecommendGoodsItem extends DecorationGoods {
  goodsName?: string
  coverUrl?: string
  imageUrl?: string
  /** A corner tag. */
  tagName?: string
  descriptions?: string[]
  customizeDescription?: string
  customizeKeyword?: string[]
  /** Fen; 0 where there is only the lowest. */
  price?: string | number
  /** Fen. */
  minPrice?: string | number
  /** Yuan; "暂无报价" and zeros mean no price. */
  minPriceText?: string
  productType?: string | number
  /** `CollectStatus` */
  collected?: number
}

export interface RecommendQuery {
  /** The decorated page and its widget. */
  decorationId: string
  contentId: string | number
  /** A tab of the widget, and a label of its goods. */
  contentTag?: string | number
  tagId?: string | number
  /** The service may add goods of one line of business. */
  fillUp?: boolean
  fillUpBizType?: string | number
  pageNo?: number
  pageSize: number
}

type Goods = PagedRecords<RecommendGoodsItem>

async function unpack(data: Goods | string | undefined): Promise<Partial<Goods>> {
  if (typeof data !== 'string') return data ?? {}
  const { default: lz } = await import('lz-string')
  const goods = readRecord<Goods>(lz.decompressFromBase64(data))
  if (!goods.records) throw new UnreadableAnswer()
  return goods
}

/** Rejects whenever the goods didn't come: none is an answer of its own. */
export async function queryRecommendList(
  query: RecommendQuery,
  { compressResponse }: { compressResponse?: boolean } = {},
): Promise<{ list: RecommendGoodsItem[]; total: number }> {
  const answer = await apiRequest<CodeEnvelope<Goods | string>>({
    url: `${apiPrefixes.httpServer}/decoration/pageQueryRecommendList`,
    data: compressResponse ? { ...query, compressResponse } : query,
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
  })
  const { records, total } = await unpack(dataOrReject(answer))
  const list = (records ?? []).map((item) => ({
    ...item,
    customizeDescription: item.customizeDescription || item.descriptions?.join(' · '),
    minPriceText: priceText(item),
  }))
  return { list, total: total ?? 0 }
}
