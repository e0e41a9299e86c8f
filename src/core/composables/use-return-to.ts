import { usePage } from '@/platform/pages'

/** Scrolls the page back so far that an element begins right below the bar, if it has been scrolled past it; `alsoDown` also from above. */
export function useReturnTo(element: () => HTMLElement | null | undefined, covered: () => number, { alsoDown = false } = {}) {
  const page = usePage()
  return () => {
    const { scroller } = page
    const area = element()
    if (!scroller || !area) return
    const beyond = area.getBoundingClientRect().top - scroller.getBoundingClientRect().top - covered()
    if (beyond < 0 || alsoDown) scroller.scrollTop += beyond
  }
}
