import type { RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { CollectStatus } from '@/core/enums/content'
import { onHeartTurned, toggleFavourite, type FavouriteItem } from '@/core/service/favourites'
import { readRecord } from '@/core/utils/json'

const itemOf = (goods: RecommendGoodsItem): FavouriteItem => ({
  ...goods,
  collected: goods.collected === CollectStatus.Collected,
  extInfo: readRecord(goods.extInfo),
})

/** Turns the favourite mark of goods over; true once that is done. */
export const turnFavourite = (goods: RecommendGoodsItem) => toggleFavourite(itemOf(goods))

/** Has a list mark its goods anew when one of them may have been turned over, here or elsewhere. */
export const useFavouriteMarks = (change: (mark: (goods: RecommendGoodsItem) => RecommendGoodsItem) => void) =>
  onHeartTurned((isIt, isKept) => {
    const collected = isKept ? CollectStatus.Collected : CollectStatus.NoCollected
    change((goods) => (isIt(itemOf(goods)) ? { ...goods, collected } : goods))
  })
