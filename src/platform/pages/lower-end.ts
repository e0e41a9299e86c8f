import { inject, onScopeDispose, provide, ref, watch, watchEffect, type InjectionKey, type Ref } from 'vue'

/** What is inside and still grows. */
const growingKey: InjectionKey<Ref<number>> = Symbol('growing')

/** For content that comes bit by bit: until all of it is there, the end of the scroll area is no wish for more. */
export function useGrowth(isGrowing: () => boolean) {
  const growing = inject(growingKey, undefined)
  if (!growing) return
  let counted = 0
  const count = (grows: boolean) => {
    growing.value += Number(grows) - counted
    counted = Number(grows)
  }
  watch(isGrowing, count, { immediate: true, flush: 'sync' })
  onScopeDispose(() => count(false))
}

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
  const growing = ref(0)
  provide(growingKey, growing)

  watchEffect((onCleanup) => {
    const [root, mark] = [scroller(), end()]
    if (!root || !mark) return
    // Until something has been scrolled or has grown, being near means nothing.
    isNear = true
    observer = new IntersectionObserver(
      (entries) => {
        const wasNear = isNear
        isNear = entries[entries.length - 1].isIntersecting
        if (isNear && !wasNear && !growing.value) reached()
      },
      { root, rootMargin: `0px 0px ${threshold}px` },
    )
    observer.observe(mark)
    onCleanup(() => observer?.disconnect())
  })

  /** For content that came and may still be too short to be scrolled; what adds nothing to it is not told. */
  function lookAgain() {
    const mark = end()
    if (!mark || growing.value || mark.offsetTop === placeBefore) return
    placeBefore = mark.offsetTop
    isNear = false
    observer?.unobserve(mark)
    observer?.observe(mark)
  }

  watch(growing, (count) => count || lookAgain(), { flush: 'post' })

  /** Other content comes; it may end where the old one did. */
  const beginAgain = () => (placeBefore = -1)

  return { lookAgain, beginAgain }
}
