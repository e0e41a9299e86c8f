import type { InjectionKey } from 'vue'

/** Tells a row when it comes near the screen and when it leaves; the answer ends that. */
export const longListKey: InjectionKey<(element: Element, moved: (entry: IntersectionObserverEntry) => void) => () => void> =
  Symbol('long list')
