import { defineStore } from 'pinia'
import { refsOf } from './refs'

/** From the camera page to the page that wanted a photo. */
export const useCameraStore = defineStore('camera', {
  state: () => ({ filePath: '' }),
  actions: {
    setFile(path?: string) {
      this.filePath = path ?? ''
    },
  },
})

export const useCameraRefs = refsOf(useCameraStore)
