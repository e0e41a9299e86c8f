import { onScopeDispose } from 'vue'

/** Counts taps that follow each other quickly; after the target, or a pause, it starts over. */
export function useTapCounter(onTap: (count: number) => void, target: number, resetTime = 300): () => void {
  let count = 0
  let reset: ReturnType<typeof setTimeout> | undefined
  onScopeDispose(() => clearTimeout(reset), true)

  return () => {
    count += 1
    clearTimeout(reset)
    onTap(count)
    if (count >= target) count = 0
    else reset = setTimeout(() => (count = 0), resetTime)
  }
}
