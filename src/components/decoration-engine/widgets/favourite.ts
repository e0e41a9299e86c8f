import type { RecommendGoodsItem } from '@/core/apis/recommend-goods'
import { CollectStatus } from '@/core/enums/content'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { toggleFavourite } from '@/core/service/favourites'
import { readRecord } from '@/core/utils/json'

/** Turns the favourite mark of goods over; false where it stays. Guests are led to sign in. */
export async function turnFavourite(item: RecommendGoodsItem): Promise<boolean> {
  if (!isLoggedIn()) {
    goSignIn()
    return false
  }
  const goods = { ...item, collected: item.collected === CollectStatus.Collected, extInfo: readRecord(item.extInfo) }
  return toggleFavourite(goods).catch(() => false)
}
