/*
 * Fetches pages of travel notes and of goods from the decoration service. `list` does the request
 * for all three queries and renames the server's `data` to `records`, so that callers see the
 * usual paged shape. Goods get one more pass, which fits their fields to what `RecommendGoodsItem`
 * uses.
 */
import { apiPrefixes } from '@/core/config'
import type { RecommendGoodsItem } from './recommend-goods'
import { readRecord } from '@/core/utils/json'
import { dataOrReject, type PagedRecords } from './answers'
import { apiRequest, type CodeEnvelope } from './request'

/** Travel notes and short recommendations, and the goods that stand between them. */
export interface PlayStrategy {
  id: string | number
  /** "strategy" has pages and calls of its own. */
  type?: string
  name?: string
  imageUrl?: string
  address?: string
  videoUrl?: string
  likeStr?: string | number
  userInfo?: { avatar?: string; nickName?: string }
  userBehavior?: { isCollect?: boolean; isLike?: boolean }
}

export interface PageQuery {
  pageNo: number
  pageSize: number
}

/**
 * `list` declares only the paging fields but sends the whole object, so these filters reach the
 * server too.
 */
export interface StrategyQuery extends PageQuery {
  decorationId?: string
  contentId?: string | number
  contentTag?: string | number
  tagId?: string | number
  areaCode?: string
}

/** These lists call their rows `data`. */
async function list<T>(path: string, query: PageQuery): Promise<PagedRecords<T>> {
  const request = apiRequest<CodeEnvelope<{ data?: T[]; total?: number } | undefined>>({ url: apiPrefixes.renovation + path, data: query })
  const page = dataOrReject(await request)
  // An accepted answer without a page reads as an empty list with a total of 0.
  return { records: page?.data ?? [], total: page?.total ?? 0 }
}

export const queryDecorationPlayStrategies = (query: StrategyQuery) => list<PlayStrategy>('/queryDecorationPlayStrategy', query)
export const queryDefaultPlayStrategies = (query: StrategyQuery) => list<PlayStrategy>('/queryDefaultPlayStrategy', query)

/** Their extras come as JSON text. */
export async function queryDefaultProductFalls(query: PageQuery): Promise<PagedRecords<RecommendGoodsItem>> {
  const { records, total } = await list<RecommendGoodsItem>('/queryDefaultProductFalls', query)
  // The spread comes first so that the derived fields win. An item with id 7 and no `spuId` gets
  // `spuId` 7; one that has its own keeps it.
  const goods = records.map((item) => ({
    ...item,
    bizType: item.businessType,
    extInfo: readRecord(item.extInfo),
    spuId: item.spuId ?? item.id,
  }))
  return { records: goods, total }
}
