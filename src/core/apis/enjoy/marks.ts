import { CollectAction } from '@/core/enums/enjoy'
import { isLoggedIn } from '@/core/service/auth/auth'
import { ServerError } from '../answers'
import { ask, get, type Id } from './call'

/** What users leave behind on shows and venues: favourites, and what they have looked at. */
export interface EnjoyCollectRequest {
  /** A show's id, or a venue's `scenicId`. */
  activityId: Id
  cancel: CollectAction
  /** An `EnjoyProductType` as a number. */
  type: number
  /** Only what becomes a favourite is described. */
  picUrl?: string
  activityName?: string
  activityAddree?: string
  provinceCode?: string
  cityCode?: string
  areaCode?: string
  telPhone?: string
  introduce?: string
}

export const saveEnjoyCollect = (favourite: EnjoyCollectRequest): Promise<true> =>
  ask('/smart-travel-admin/hotwordsstroe/save', { ...favourite, label: 0, showTime: '', showEnd: '' }).then(() => true)

/** Guests have no favourites, and neither does who asks a service that refuses. */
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
