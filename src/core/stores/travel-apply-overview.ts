import { defineStore } from 'pinia'
import type { TravelAgencyOverview } from '@/core/apis/travel-agency'
import { refsOf } from './refs'

interface OverviewState {
  overView?: TravelAgencyOverview
  pageTravelTabItems: Record<string, unknown>[]
}

export const useTravelApplyOverviewStore = defineStore('travelApplyOverview', {
  state: (): OverviewState => ({ overView: undefined, pageTravelTabItems: [] }),
  actions: {
    updateTabs(items: OverviewState['pageTravelTabItems']) {
      this.pageTravelTabItems = items
    },
    updateApplyOverview(overview?: TravelAgencyOverview) {
      this.overView = overview
    },
    clearApplyOverview() {
      this.overView = undefined
    },
  },
})

export const useTravelApplyOverviewRefs = refsOf(useTravelApplyOverviewStore)
