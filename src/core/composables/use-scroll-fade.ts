import { computed, ref } from 'vue'
import { onPageScroll } from '@/platform/pages'

/** How solid a bar over a banner has become, 0 to 1: it starts at a scroll offset and takes a length, in px. */
export function useScrollFade(start: () => number, length: number) {
  const scrollTop = ref(0)
  onPageScroll((scroll) => (scrollTop.value = scroll.scrollTop))
  return computed(() => Math.min(1, Math.max(0, (scrollTop.value - start()) / length)))
}
