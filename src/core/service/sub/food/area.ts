import { FoodStorageKey } from '@/core/enums/food'
import { getStorage, StorageDomain } from '@/core/storage'

/** The region that the food pages show. */
export interface FoodArea {
  regionCode?: string
  regionName?: string
  latitude?: number
  longitude?: number
  /** The food station that serves it; empty where there is none. */
  areaManageId?: string
  [field: string]: unknown
}

export const getStoredFoodArea = () => getStorage<FoodArea>(FoodStorageKey.area, StorageDomain.food)
