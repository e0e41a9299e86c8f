import { onScopeDispose } from 'vue'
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

/** Names a thing as its service knows it: two lines of business may mean the same one. */
function heartOf({ businessType, bizType, spuId, extInfo }: FavouriteItem): string {
  const line = String(businessType ?? bizType)
  const call = favouriteCalls[line]?.({ spuId: String(spuId), extInfo: { type: extInfo?.type, id: extInfo?.id } })
  return JSON.stringify([call?.url ?? line, call?.data ?? String(spuId)])
}

const followers = new Set<(heart: string, isKept: boolean) => void>()

/** Several places may show one heart: each hears when it is turned over anywhere, as long as it stands. */
export function onHeartTurned(follow: (isIt: (item?: FavouriteItem) => boolean, isKept: boolean) => void): void {
  const hear = (heart: string, isKept: boolean) => follow((item) => item !== undefined && heartOf(item) === heart, isKept)
  followers.add(hear)
  onScopeDispose(() => followers.delete(hear))
}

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
  const heart = heartOf(item)
  const isTurned = await turnMark(heart, () => send(item))
  if (isTurned) followers.forEach((hear) => hear(heart, !item.collected))
  if (isTurned && said) showToast({ title: item.collected ? said.dropped : said.kept, duration: 3000 })
  return isTurned
}
