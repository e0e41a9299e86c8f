/*
 * Keeps the user's application overview; the user store clears it in `forgetUser`, so it doesn't
 * pass to the next user.
 */
import { defineStore } from 'pinia'
import type { TravelAgencyOverview, TravelAgencyStatus } from '@/core/apis/travel-agency'
import { refsOf } from './refs'

export const useTravelApplyOverviewStore = defineStore('travelApplyOverview', {
  /** Nothing until the service has said what the user has applied for. */
  state: (): { overView?: TravelAgencyOverview; agencies?: TravelAgencyStatus[] } => ({ overView: undefined, agencies: undefined }),
  actions: {
    updateApplyOverview(overview?: TravelAgencyOverview) {
      this.overView = overview
    },
    clearApplyOverview() {
      // Rebuilds the state from its initial function, so `agencies` goes too, which
      // `updateApplyOverview` leaves alone.
      this.$reset()
    },
  },
})

export const useTravelApplyOverviewRefs = refsOf(useTravelApplyOverviewStore)
