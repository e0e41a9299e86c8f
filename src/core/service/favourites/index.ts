import { showToast } from '@/platform/feedback'
import { isSuccess } from '@/core/apis/answers'
import { foodRequest } from '@/core/apis/food'
import { apiRequest, type CodeEnvelope } from '@/core/apis/request'
import { BusinessType } from '@/core/enums/business-type'
import { favouriteCalls, type FavouriteItem } from './calls'
import { turnMark } from './turn-mark'

export type { FavouriteItem } from './calls'

/** What a page says once a heart is turned over; most show it alone. */
export interface SaidOfFavourite {
  kept: string
  dropped: string
}

export const usualWords: SaidOfFavourite = { kept: '已收藏', dropped: '取消收藏' }

async function sendFavourite(item: FavouriteItem): Promise<boolean> {
  const { spuId, collected } = item
  const businessType = item.businessType ?? item.bizType ?? ''
  if (Number(businessType) === BusinessType.Foods) {
    return isSuccess(
      collected
        ? await foodRequest({ url: '/favourite/cancelById', method: 'POST', data: { ids: spuId } })
        : await foodRequest({ url: '/favourite/add', method: 'POST', data: { type: 'store', status: 2, collectionId: spuId } }),
    )
  }
  const call = favouriteCalls[businessType]?.(item)
  return call ? isSuccess(await apiRequest<CodeEnvelope>(call)) : false
}

/**
 * The tap on any heart: adds the item to the user's favourites, or takes it back. True when the service accepted,
 * nothing where that isn't known. Stores of a search have a call of their own.
 */
export async function toggleFavourite(
  item: FavouriteItem,
  said?: SaidOfFavourite,
  send: (item: FavouriteItem) => Promise<unknown> = sendFavourite,
): Promise<boolean | undefined> {
  const heart = [item.businessType ?? item.bizType, item.extInfo?.id ?? item.spuId].join(' ')
  const isTurned = await turnMark(heart, () => send(item))
  if (isTurned && said) showToast({ title: item.collected ? said.dropped : said.kept, duration: 3000 })
  return isTurned
}
