import { getStorage, removeStorage, setStorage, StorageDomain } from '@/core/storage'

/** What the search hands back to the page that opened it. */
export interface PickedCounty {
  /** The selection of before, with the county that was found. */
  addCodes: number[]
  addCountyCode: number
}

const key = 'footprintSearch'

export const handBack = (picked: PickedCounty) => setStorage(key, picked, StorageDomain.footprint)

export function takePicked(): PickedCounty | undefined {
  const picked = getStorage<PickedCounty>(key, StorageDomain.footprint)
  removeStorage({ key, domain: StorageDomain.footprint })
  return picked
}
