import { watchEffect } from 'vue'

export interface LowerEndOptions {
  scroller: () => HTMLElement | undefined | null
  /** An element without height after the content. */
  end: () => HTMLElement | undefined | null
  /** How near, in px. */
  threshold: number
  reached: () => void
}

/** Tells when the end of a scroll area comes near, without measuring while it scrolls. */
export function useLowerEnd({ scroller, end, threshold, reached }: LowerEndOptions) {
  let observer: IntersectionObserver | undefined
  let isNear = true
  let heightBefore = 0

  watchEffect((onCleanup) => {
    const [root, mark] = [scroller(), end()]
    if (!root || !mark) return
    // Until something has been scrolled or has grown, being near means nothing.
    isNear = true
    observer = new IntersectionObserver(
      (entries) => {
        const wasNear = isNear
        isNear = entries[entries.length - 1].isIntersecting
        if (isNear && !wasNear) reached()
      },
      { root, rootMargin: `0px 0px ${threshold}px` },
    )
    observer.observe(mark)
    onCleanup(() => observer?.disconnect())
  })

  /** For content that came and may still be too short to be scrolled; the same height is told once. */
  function lookAgain() {
    const [root, mark] = [scroller(), end()]
    if (!root || !mark || root.scrollHeight === heightBefore) return
    heightBefore = root.scrollHeight
    isNear = false
    observer?.unobserve(mark)
    observer?.observe(mark)
  }

  return { lookAgain }
}
