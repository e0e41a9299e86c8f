import { defineStore } from 'pinia'
import type { SmartRouteAnalysis, SmartRouteAnalysisParams } from '@/core/apis/smart-route'
import { refsOf } from './refs'

/** The itinerary being edited: which alternative and which of its days. */
export interface SmartRouteEditContext {
  actTab: number
  updateIndex?: number
  data: SmartRouteAnalysis | null
}

interface SmartRouteState {
  routeAnalysisParams: SmartRouteAnalysisParams
  detailData: SmartRouteEditContext
  /** Counts what has become of the kept routes, for the lists that show them. */
  changes: number
}

export const useSmartRouteStore = defineStore('smartRoute', {
  state: (): SmartRouteState => ({
    routeAnalysisParams: { totalDays: 0, areaCodes: [], routeTagList: [] },
    detailData: { actTab: 0, updateIndex: undefined, data: null },
    changes: 0,
  }),
  actions: {
    setParams(part: Partial<SmartRouteAnalysisParams>) {
      this.routeAnalysisParams = { ...this.routeAnalysisParams, ...part }
    },
    updateDetail(detail: SmartRouteEditContext) {
      this.detailData = detail
    },
  },
})

export const useSmartRouteRefs = refsOf(useSmartRouteStore)
