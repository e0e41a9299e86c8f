import { defineStore } from 'pinia'
import { refsOf } from './refs'

/** The latest state of a travel guide, from its detail page back to the lists. */
export interface GuideMarks {
  id?: string | number
  selfLike?: boolean
  selfCollect?: boolean
  /** Texts once they count in ten thousands. */
  thumbsUpVolume?: number | string
  commentVolume?: number | string
}

const noRegion = () => ({ showRegionCode: '', showRegionName: '', showCityIndex: 0 })

export const useShowStore = defineStore('show', {
  state: (): { details: GuideMarks } & ReturnType<typeof noRegion> => ({ details: {}, ...noRegion() }),
  actions: {
    setShowDetails(details: GuideMarks) {
      this.details = details
    },
    clearShowDetails() {
      this.details = {}
    },
    setShowRegion(region: { regionCode: string; regionName: string }, index: number) {
      this.showRegionCode = region.regionCode
      this.showRegionName = region.regionName
      this.showCityIndex = index
    },
    clearShowRegion() {
      Object.assign(this, noRegion())
    },
  },
})

export const useShowRefs = refsOf(useShowStore)
