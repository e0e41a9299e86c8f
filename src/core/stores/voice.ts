import { defineStore, storeToRefs } from 'pinia'
import { watch } from 'vue'

/** What the voice page heard, for the search field that asked for it. */
export const useVoiceStore = defineStore('voice', {
  state: () => ({ text: '' }),
  actions: {
    setText(text: string) {
      this.text = text
    },
  },
})

/** The callback gets each later text. */
export function useVoiceRefs(onText?: (text: string) => void) {
  const refs = storeToRefs(useVoiceStore())
  if (onText) watch(refs.text, (text) => onText(text))
  return refs
}
