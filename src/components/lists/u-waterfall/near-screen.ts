import { onBeforeUnmount, onMounted, ref, type Ref } from 'vue'
import { scrollAreaOf } from '@/platform/pages/scroll-area'

/** Anything above, and two heights of the scroll area below. */
const reach = '1000000px 0px 200%'

/** Whether an element has been scrolled to, or is only a few swipes away. */
export function useNearScreen(element: Readonly<Ref<HTMLElement | null>>): Readonly<Ref<boolean>> {
  const isNear = ref(true)
  let observer: IntersectionObserver | undefined
  onMounted(() => {
    if (!element.value) return
    observer = new IntersectionObserver((entries) => (isNear.value = entries[entries.length - 1].isIntersecting), {
      root: scrollAreaOf(element.value),
      rootMargin: reach,
    })
    observer.observe(element.value)
  })
  onBeforeUnmount(() => observer?.disconnect())
  return isNear
}
