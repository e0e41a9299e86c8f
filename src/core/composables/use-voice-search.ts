import { openVoiceSearch } from '@/core/service/jump-page/search'
import { useVoiceRefs } from '@/core/stores/voice'

/** Other fields on the pages below hear the same store: what was said belongs to the last one that asked. */
let asker: symbol | undefined

/** Answers what opens the voice page; the callback gets what the page has heard. */
export function useVoiceSearch(onHeard: (text: string) => void): () => void {
  const self = Symbol()
  useVoiceRefs((text) => {
    if (text && asker === self) onHeard(text)
  })
  return () => {
    asker = self
    openVoiceSearch()
  }
}
