import { onScopeDispose, ref } from 'vue'
import { doubleTap } from '@/platform/double-tap'
import { tellMissingAnswer } from '@/core/service/missing-answer'

const shortestPause = 1000

interface GuardOptions {
  /** Milliseconds to rest after each answer. */
  rest?: number
  /** For what one may want again at once, as a switch that was turned by mistake: only a double tap counts as one. */
  repeats?: boolean
}

/**
 * What a button starts: once a second at most, and not again until it has settled. `busy` holds
 * from the tap until then; a missing answer is told while the button can still be seen.
 * An action that answers false has started nothing, and the next tap counts.
 */
export function useGuardedAction<A extends unknown[]>(action: (...args: A) => unknown, { rest = 0, repeats = false }: GuardOptions = {}) {
  const pause = repeats ? doubleTap : shortestPause
  const busy = ref(false)
  let last = -Infinity
  let gone = false
  onScopeDispose(() => (gone = true))

  async function run(...args: A): Promise<void> {
    const now = Date.now()
    if (busy.value || now - last <= pause) return
    busy.value = true
    try {
      if ((await action(...args)) !== false) last = now
    } catch (error) {
      if (!gone) tellMissingAnswer(error)
    } finally {
      if (rest) setTimeout(() => (busy.value = false), rest)
      else busy.value = false
    }
  }

  return { busy, run }
}
