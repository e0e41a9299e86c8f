import { onScopeDispose, ref, type Ref } from 'vue'
import { onResize } from '@/platform/device/resize'
import { onPageScroll, usePage } from '@/platform/pages'
import { findScrolledSectionIndex } from '@/core/utils/scrolled-section'

interface Sections {
  /** Holds the sections; when it changes its size they are measured anew. */
  content: Readonly<Ref<HTMLElement | null | undefined>>
  /** Finds the sections in it, in their order. */
  selector: string
  /** What covers the top of the page while it is scrolled, in px. */
  covered: () => number
}

/** Scroll events come closer together than this while the page moves. */
const settled = 100
/** Until a page that was told to scroll has begun to. */
const started = 300

/** Which section of a page is being read, and the way to another one. */
export function useSectionSpy({ content, selector, covered }: Sections) {
  const page = usePage()
  const active = ref(0)
  let offsets: number[] | undefined
  /** Runs while the page scrolls to a chosen section. */
  let arriving: ReturnType<typeof setTimeout> | undefined

  onResize(content, () => (offsets = undefined))

  /** Sections too near the end of the page to come to its top are reached with the end. */
  function measure(): number[] {
    const { scroller } = page
    if (!scroller || !content.value) return []
    const above = scroller.scrollTop - scroller.getBoundingClientRect().top
    const last = scroller.scrollHeight - scroller.clientHeight + covered()
    return Array.from(content.value.querySelectorAll(selector), (section) =>
      Math.min(last, above + section.getBoundingClientRect().top),
    )
  }

  /** False when there is no way to go. */
  function moveTo(index: number): boolean {
    offsets = measure()
    const { scroller } = page
    if (!scroller || offsets[index] === undefined) return false
    const top = Math.max(0, offsets[index] - covered())
    if (Math.abs(top - scroller.scrollTop) < 2) return false
    scroller.scrollTo({ top, behavior: 'smooth' })
    return true
  }

  /** Pictures that came on the way have moved the section: go on, but not against the user's finger. */
  function waitForArrival(time: number) {
    clearTimeout(arriving)
    arriving = setTimeout(() => {
      arriving = undefined
      if (!isTouched && moveTo(active.value)) waitForArrival(started)
    }, time)
  }

  let isTouched = false
  const touch = () => (isTouched = true)

  function scrollTo(index: number) {
    active.value = index
    page.scroller?.addEventListener('pointerdown', touch, { once: true, passive: true })
    isTouched = false
    moveTo(index)
    waitForArrival(started)
  }

  onPageScroll(({ scrollTop }) => {
    if (arriving) return waitForArrival(settled)
    offsets ??= measure()
    active.value = findScrolledSectionIndex(offsets, scrollTop, covered())
  })
  onScopeDispose(() => clearTimeout(arriving))

  return { active, scrollTo }
}
