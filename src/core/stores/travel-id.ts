import { defineStore } from 'pinia'

export const useTravelIdStore = defineStore('travelId', {
  /** The travel agency that the user acts for. */
  state: (): { id: string | number } => ({ id: '' }),
  actions: {
    updateId(id: string | number) {
      this.id = id
    },
    clearId() {
      this.id = ''
    },
  },
})
