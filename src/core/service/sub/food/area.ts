import { locateFoodSite } from '@/core/apis/food'
import { FoodStorageKey } from '@/core/enums/food'
import { getStorage, setStorage, StorageDomain } from '@/core/storage'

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

/** Lays the fields over the stored area, with the station of their region, and answers the whole. */
export async function bindFoodArea(fields: FoodArea): Promise<FoodArea> {
  const station = fields.regionCode ? { areaManageId: await stationOf(fields.regionCode) } : {}
  const area = { ...getStoredFoodArea(), ...fields, ...station }
  setStorage(FoodStorageKey.area, area, StorageDomain.food)
  return area
}

async function stationOf(regionCode: string): Promise<string> {
  const { id } = await locateFoodSite(regionCode)
  if (!id) console.error('获取站点信息失败！')
  return id || ''
}
