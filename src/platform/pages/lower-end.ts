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
  let placeBefore = -1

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

  /** For content that came and may still be too short to be scrolled; what adds nothing to it is not told. */
  function lookAgain() {
    const mark = end()
    if (!mark || mark.offsetTop === placeBefore) return
    placeBefore = mark.offsetTop
    isNear = false
    observer?.unobserve(mark)
    observer?.observe(mark)
  }

  /** Other content comes; it may end where the old one did. */
  const beginAgain = () => (placeBefore = -1)

  return { lookAgain, beginAgain }
}
