import { defineStore } from 'pinia'

export const useCertificateStore = defineStore('certificate', {
  /** A discount-certificate page was opened from an order form. */
  state: () => ({ fromOrder: false }),
  actions: {
    updateStatus(fromOrder: boolean) {
      this.fromOrder = fromOrder
    },
    clearStatus() {
      this.fromOrder = false
    },
  },
})
