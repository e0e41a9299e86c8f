import { defineStore } from 'pinia'
import { refsOf } from './refs'

/** A grid widget's own record under the widget's id. */
export interface DirectionEntry {
  key: string
  title?: string
  list?: Record<string, unknown>[]
  [field: string]: unknown
}

export const useHotelTabAreaStore = defineStore('hotelTabArea', {
  state: (): { directionData: DirectionEntry[] } => ({ directionData: [] }),
  actions: {
    /** The first record of a key stays. */
    setData(item: DirectionEntry) {
      if (this.directionData.some(({ key }) => key === item.key)) return
      this.directionData = [{ ...item }, ...this.directionData]
    },
  },
})

export const useHotelTabAreaRefs = refsOf(useHotelTabAreaStore)
