import { CollectAction } from '@/core/enums/enjoy'
import { isLoggedIn } from '@/core/service/auth/auth'
import { ServerError } from '../answers'
import { ask, get, type Id } from './call'

/** Guests have no favourites. If the service refuses to say, it counts as none, too. */
export async function queryEnjoyCollectState(id: Id): Promise<CollectAction> {
  if (!isLoggedIn()) return CollectAction.UnCollected
  return get<CollectAction>('/smart-travel-admin/hotwordsstroe/byIdIsStore', { id }).catch((error: unknown) => {
    if (error instanceof ServerError) return CollectAction.UnCollected
    throw error
  })
}

export interface EnjoyBrowseRecord {
  productId: Id
  /** A `SubBusinessType`. */
  subBizType: number
  name?: string
  description?: string
  /** Yuan. */
  price?: number
  imageUrl?: string
  /** Of venues. */
  reservationId?: Id
}

export const recordEnjoyBrowse = async (record: EnjoyBrowseRecord): Promise<true> =>
  isLoggedIn() ? ask('/order/browse/record/browseMsg', record).then(() => true) : true
