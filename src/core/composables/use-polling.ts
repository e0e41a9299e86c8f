import { onScopeDispose } from 'vue'
import { showLoading } from '@/platform/feedback'
import { onUnload, usePagePause } from '@/platform/pages'

interface Polling {
  /** Says what the user waits for, without keeping him from going elsewhere. */
  loading?: string
  times?: number
  /** Milliseconds between an answer and the next question. */
  pause?: number
}

/** Asks a service again and again for what it does in the background; ends with its page. */
export function usePolling() {
  let isOpen = true
  let endLoading = () => {}
  const wait = usePagePause()
  function end() {
    isOpen = false
    endLoading()
  }
  onUnload(end)
  onScopeDispose(end)

  async function askRepeatedly<T>(ask: () => Promise<T | undefined>, times: number, pause: number): Promise<T | undefined> {
    for (let asked = 0; asked < times && isOpen; asked++) {
      const answer = await ask()
      if (answer !== undefined) return answer
      if (isOpen && asked + 1 < times) await wait(pause)
    }
    return undefined
  }

  /** The first answer that isn't nothing; nothing when the time was up. Never answers once the page has closed. */
  return async function poll<T>(ask: () => Promise<T | undefined>, { loading, times = 60, pause = 1000 }: Polling = {}): Promise<T | undefined> {
    // The user may have gone while the order was still being placed.
    if (isOpen && loading) endLoading = showLoading(loading, false)
    try {
      const answer = await askRepeatedly(ask, times, pause)
      return isOpen ? answer : await new Promise<never>(() => {})
    } finally {
      endLoading()
    }
  }
}
