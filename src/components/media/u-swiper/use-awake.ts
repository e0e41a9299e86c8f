import { onMounted, onScopeDispose, ref, type Ref } from 'vue'
import { onHide, onShow } from '@/platform/pages'

/** Whether the element can be seen: its page is shown and it is on the screen. What moves by itself rests otherwise. */
export function useAwake(element: Readonly<Ref<HTMLElement | null | undefined>>): Ref<boolean> {
  const awake = ref(false)
  let pageShown = false
  let onScreen = false
  const update = () => (awake.value = pageShown && onScreen)
  const page = (shown: boolean) => () => {
    pageShown = shown
    update()
  }
  onShow(page(true))
  onHide(page(false))
  let observer: IntersectionObserver | undefined
  onMounted(() => {
    observer = new IntersectionObserver((entries) => {
      onScreen = Boolean(entries[entries.length - 1]?.isIntersecting)
      update()
    })
    if (element.value) observer.observe(element.value)
  })
  onScopeDispose(() => observer?.disconnect())
  return awake
}
