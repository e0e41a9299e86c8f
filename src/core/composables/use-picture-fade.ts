import { computed, ref } from 'vue'
import { onPageScroll } from '@/platform/pages'
import { navBarMetrics } from '@/core/utils/nav-bar-metrics'
import { rpxToPx } from '@/core/utils/units'

/** How far the page has been scrolled, in px. */
export function usePageScroll() {
  const scrollTop = ref(0)
  onPageScroll((scroll) => (scrollTop.value = scroll.scrollTop))
  return scrollTop
}

/**
 * How solid the bar over a picture has become, 0 to 1: wholly, before what follows the picture can stand
 * below it. The height is in units of the design; without a picture the bar is solid.
 */
export function usePictureFade(pictureHeight: () => number, partScroll?: () => number | undefined) {
  const { statusBarHeight, navBarHeight } = navBarMetrics()
  const length = statusBarHeight + navBarHeight
  const pageScroll = usePageScroll()
  return computed(() => {
    const start = rpxToPx(pictureHeight() - 24) - 2 * length
    return Math.min(1, Math.max(0, ((partScroll?.() ?? pageScroll.value) - start) / length))
  })
}
