import { apiPrefixes } from '@/core/config'
import type { Position } from '@/core/stores/location'
import { dataOrNothing, paged, type PagedRecords } from './answers'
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

export const pageQueryLeaderBoards = (query: BoardsQuery & { contentTag: string | number }) =>
  paged(apiRequest<CodeEnvelope<Partial<PagedRecords<RankedGoods>>>>({ url: `${apiPrefixes.renovation}/pageQueryLeaderBoardList`, data: { ...query } }))
