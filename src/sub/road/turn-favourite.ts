import { GlobalEvent, useEventBus } from '@/core/composables/use-event-bus'
import { BusinessType } from '@/core/enums/business-type'
import { toggleFavourite, usualWords } from '@/core/service/favourites'

interface Markable {
  id: string
  mchId?: string
  subMchId?: string
  isCollect?: boolean
}

/** Turns the mark of a route over, and tells the lists that show it. */
export async function turnRouteFavourite({ id, mchId, subMchId, isCollect }: Markable): Promise<boolean> {
  const route = { businessType: BusinessType.Route, spuId: id, collected: isCollect, merchantId: mchId, subMchId }
  if (!(await toggleFavourite(route, usualWords))) return false
  useEventBus().emit(GlobalEvent.roadCollectRefresh)
  return true
}
