/*
 * Ties the shared favourite switch to a scenic spot, whose state is asked for separately, at the
 * start and whenever the sign-in state changes.
 */
import { watch } from 'vue'
import { queryScenicCollectStatus } from '@/core/apis/ticket/spots'
import { BusinessType } from '@/core/enums/business-type'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useFavourite } from '@/core/service/favourites/use-favourite'

/** Whether the user keeps a spot as a favourite, and the tap that changes it. */
export function useSpotFavourite(scenicId: () => string) {
  const spot = () => ({ businessType: BusinessType.Scenic, spuId: scenicId() })
  const { isKept, turn } = useFavourite(spot, { kept: '收藏成功', dropped: '取消收藏成功' })

  async function ask() {
    // A failed request is swallowed and leaves isKept unchanged.
    const answer = await queryScenicCollectStatus(scenicId()).catch(() => undefined)
    if (answer) isKept.value = Boolean(answer.data)
  }
  watch(isLoggedIn, ask, { immediate: true })

  // The service is asked again only if turn() answers with something truthy.
  return { isKept, turn: async () => (await turn()) && ask() }
}
