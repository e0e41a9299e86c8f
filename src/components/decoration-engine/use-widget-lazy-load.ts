import { onMounted, onScopeDispose, ref, type ComponentPublicInstance, type Ref } from 'vue'
import { scrollAreaClass, type Widget } from './widget'

/** Widgets wake a little before they are seen. */
const margin = '300px 0px'

/** Of several that wake at once, one is drawn each frame. */
const waking: (() => void)[] = []
function wakeNext() {
  waking.shift()?.()
  if (waking.length) requestAnimationFrame(wakeNext)
}
function wakeSoon(wake: () => void) {
  if (waking.push(wake) === 1) requestAnimationFrame(wakeNext)
}

const isLazy = ({ schema }: Widget) =>
  Boolean(!schema.configure?.renderer?.isModal && schema.commonProps?.minHeight?.type && schema.commonProps.calculateHeight)

/** Whether the widget may be drawn; one of known height waits behind its placeholder until it comes near. */
export function useWidgetLazyLoad(widget: Widget, placeholder: Ref<ComponentPublicInstance | undefined>): Ref<boolean> {
  const loaded = ref(!isLazy(widget))
  if (loaded.value) return loaded
  let observer: IntersectionObserver | undefined
  onMounted(() => {
    const element: HTMLElement | undefined = placeholder.value?.$el
    observer = new IntersectionObserver(
      (entries) => {
        if (!entries.some((entry) => entry.isIntersecting)) return
        observer?.disconnect()
        wakeSoon(() => (loaded.value = true))
      },
      // The margin counts only against the area that scrolls.
      { rootMargin: margin, root: element?.closest(`.${scrollAreaClass}`) },
    )
    if (element) observer.observe(element)
  })
  onScopeDispose(() => observer?.disconnect())
  return loaded
}
