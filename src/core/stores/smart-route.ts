import { defineStore } from 'pinia'
import { refsOf } from './refs'

/** What an itinerary is generated from. */
export interface RouteAnalysisParams {
  totalDays: number
  areaCodes: unknown[]
  routeTagList: unknown[]
}

/** The itinerary being edited: which alternative and which of its days. */
export interface SmartRouteEditContext {
  actTab: number
  updateIndex?: number
  data: object | null
}

interface SmartRouteState {
  routeAnalysisParams: RouteAnalysisParams
  detailData: SmartRouteEditContext
}

export const useSmartRouteStore = defineStore('smartRoute', {
  state: (): SmartRouteState => ({
    routeAnalysisParams: { totalDays: 0, areaCodes: [], routeTagList: [] },
    detailData: { actTab: 0, updateIndex: undefined, data: null },
  }),
  actions: {
    setParams(part: Partial<RouteAnalysisParams>) {
      this.routeAnalysisParams = { ...this.routeAnalysisParams, ...part }
    },
    updateDetail(detail: SmartRouteEditContext) {
      this.detailData = detail
    },
  },
})

export const useSmartRouteRefs = refsOf(useSmartRouteStore)
