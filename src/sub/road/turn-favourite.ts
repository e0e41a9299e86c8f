import { collectRouteProduct } from '@/core/apis/road/products'
import { GlobalEvent, useEventBus } from '@/core/composables/use-event-bus'
import { isLoggedIn } from '@/core/service/auth/auth'
import { goSignIn } from '@/core/service/auth/session'
import { sendFavourite } from '@/core/service/favourites/send-favourite'

interface Markable {
  id: string
  mchId?: string
  subMchId?: string
  isCollect?: boolean
}

/** Turns the mark of a route over, and tells the lists that show it; false where it stays. Guests are led to sign in. */
export async function turnRouteFavourite({ id, mchId, subMchId, isCollect = false }: Markable): Promise<boolean> {
  if (!isLoggedIn()) {
    goSignIn()
    return false
  }
  const favourite = { productId: id, merchantId: mchId, subMchId, status: isCollect ? 0 : 1 } as const
  const isTurned = await sendFavourite(`route ${id}`, isCollect, () => collectRouteProduct(favourite))
  if (isTurned) useEventBus().emit(GlobalEvent.roadCollectRefresh)
  return isTurned
}
