import type { RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { CollectStatus } from '@/core/enums/content'
import { toggleFavourite } from '@/core/service/favourites'
import { readRecord } from '@/core/utils/json'

/** Turns the favourite mark of goods over; true once that is done. */
export const turnFavourite = (item: RecommendGoodsItem) =>
  toggleFavourite({ ...item, collected: item.collected === CollectStatus.Collected, extInfo: readRecord(item.extInfo) })
