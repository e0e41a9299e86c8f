import { collectRouteProduct } from '@/core/apis/route/products'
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

/** Turns the mark of a route over, and tells the lists that show it. Guests are led to sign in. */
export async function turnRouteFavourite({ id, mchId, subMchId, isCollect = false }: Markable): Promise<void> {
  if (!isLoggedIn()) return goSignIn()
  const favourite = { productId: id, merchantId: mchId, subMchId, status: isCollect ? 0 : 1 } as const
  if (await sendFavourite(`route ${id}`, isCollect, () => collectRouteProduct(favourite))) useEventBus().emit(GlobalEvent.roadCollectRefresh)
}
