import { computed, type Ref } from 'vue'
import { useRenovationStore } from '@/core/stores/renovation'

type Part = Readonly<Ref<HTMLElement | null | undefined>>

/** Asks the page to scroll on by a distance; the fraction makes a repeated request a new one. */
export const scrollPageBy = (distance: number) => useRenovationStore().setScrollToViewItem(distance + Math.random() * 0.1)

/** For a widget whose header sticks below the page's bar while its body scrolls. */
export function useStickyHeader({ root, header, body }: { root?: Part; header?: Part; body?: Part } = {}) {
  const store = useRenovationStore()
  const topOf = (part?: Part) => part?.value && part.value.getBoundingClientRect().top - store.pageInfo.stickyViewportTop

  return {
    stickyTopStyles: computed(() => ({ top: `${store.pageInfo.stickyViewTop}px` })),
    /** How far the widget's top lies below the top of what is seen of the page. */
    getCurrerntTopNum: () => topOf(root) ?? 0,
    /** Before the body changes: brings its top back under the header, when it has scrolled past it. */
    setStickyViewTopInPageContent() {
      const top = topOf(body)
      if (!body?.value || top === undefined || top === null) return
      const distance = top - (header?.value?.offsetHeight ?? 0)
      // The header stays where it is while there is little below it.
      body.value.style.minHeight = distance <= 0 ? '100vh' : ''
      if (distance <= 0) scrollPageBy(distance)
    },
  }
}
