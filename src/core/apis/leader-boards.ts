import { apiPrefixes } from '@/core/config'
import type { Position } from '@/core/stores/location'
import { dataOrNothing, dataOrReject, pageOrReject, type PagedRecords } from './answers'
import type { RecommendGoodsItem } from './recommend-goods'
import { apiRequest, type CodeEnvelope } from './request'

/** Goods on a board of the operators. */
export interface RankedGoods extends RecommendGoodsItem {
  /** Why they stand there. */
  reason?: string
  /** Metres. */
  distance?: number | string
}

interface BoardAnswer {
  /** The board. */
  thirdSceneId: string | number
  productInfoList?: RankedGoods[]
}

/** The widget of a decorated page, and where the user is. */
interface BoardsQuery extends Partial<Position> {
  decorationId: string
  contentId: string | number
  pageNo: number
  pageSize: number
}

/** The best of each board; none on any failure. */
export const queryHomeLeaderBoards = (query: BoardsQuery & { contentTags: (string | number)[] }): Promise<BoardAnswer[]> =>
  apiRequest<CodeEnvelope<BoardAnswer[]>>({ url: `${apiPrefixes.renovation}/queryLeaderBoardList`, method: 'POST', data: query }).then(
    (answer) => dataOrNothing(answer) ?? [],
    () => [],
  )

/** One board of a widget. */
type BoardQuery = BoardsQuery & { contentTag: string | number }

/** Its pages reject when they can't be had. */
const board = <T>(path: string, query: BoardQuery) =>
  apiRequest<CodeEnvelope<Partial<PagedRecords<T>>>>({ url: apiPrefixes.renovation + path, data: { ...query } }).then(pageOrReject)

export const pageQueryLeaderBoards = (query: BoardQuery) => board<RankedGoods>('/pageQueryLeaderBoardList', query)

/** A restaurant on a board. */
export interface RankedStore {
  storeId?: string | number
  storeName?: string
  imgUrl?: string
  /** Yuan. */
  perCapita?: number
  cityName?: string
  countyName?: string
  /** A `StoreRecommendType`: what `recommendCount` counts. */
  recommendType?: number
  recommendCount?: number
  /** Metres. */
  distance?: number | string
  reason?: string
}

export const pageQueryLeaderBoardStores = (query: BoardQuery) => board<RankedStore>('/pageQueryLeaderBoardStoreList', query)

/** A restaurant with what it sells. */
export interface ListedStore {
  storeId: string | number
  storeLogo?: string
  storeName?: string
  address?: string
  /** Metres. */
  distance?: number
  /** As operators order them. */
  sort?: number
  /** JSON text of a list of words. */
  shopTag?: string
  reason?: string
  /** Prices are fen. */
  productInfoList?: { id: string | number; name?: string; minPrice?: number; maxPrice?: number; discountPrice?: number; originalPrice?: number }[]
}

interface StoresQuery extends Partial<Position> {
  decorationId: string
  contentId: string | number
  /** 1 by distance, else as operators order them. */
  sortRule: number
}

/** Sorted; those that tell no distance come last. Rejects when the list can't be had. */
export const queryStoreLeaderBoardProducts = (query: StoresQuery) =>
  apiRequest<CodeEnvelope<{ stores?: ListedStore[] }>>({
    url: `${apiPrefixes.renovation}/queryStoreLeaderBoardProduct`,
    method: 'POST',
    data: query,
  }).then((answer) => {
    const placeOf = ({ distance = Infinity, sort = Infinity }: ListedStore) => Number(query.sortRule === 1 ? distance : sort)
    return [...(dataOrReject(answer)?.stores ?? [])].sort((a, b) => placeOf(a) - placeOf(b) || 0)
  })
