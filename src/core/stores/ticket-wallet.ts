/*
 * Shares a refresh flag, the steps of an exchange and an upload note, each replaced whole by its
 * own setter. No action resets them together, so a value stays until its next set.
 */
import { defineStore } from 'pinia'
import { refsOf } from './refs'

interface TicketWalletState {
  /**
   * Reading doesn't lower the flag: it stays true until `setIsRefresh(false)`.
   */
  isRefresh: boolean
  /** The steps of the exchange under way. */
  stepData: { name: string }[]
  /** The upload note of the chosen category. */
  categoriesItem: { offlineUploadExample: string; offlineUploadPrompt: string }
}

export const useTicketWalletStore = defineStore('ticketWallet', {
  state: (): TicketWalletState => ({
    isRefresh: false,
    stepData: [],
    categoriesItem: { offlineUploadExample: '', offlineUploadPrompt: '' },
  }),
  actions: {
    setIsRefresh(isRefresh: boolean) {
      this.isRefresh = isRefresh
    },
    setStepData(steps: TicketWalletState['stepData']) {
      this.stepData = steps
    },
    setCategoriesItem(item: TicketWalletState['categoriesItem']) {
      this.categoriesItem = item
    },
  },
})

export const useTicketWalletRefs = refsOf(useTicketWalletStore)
