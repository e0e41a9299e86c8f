import { watchEffect, type Ref } from 'vue'

/** Calls back when the element has another size than before; the first size is no change. */
export function onResize(element: Readonly<Ref<HTMLElement | null | undefined>>, changed: () => void) {
  watchEffect((onCleanup) => {
    if (!element.value) return
    let isFirst = true
    const observer = new ResizeObserver(() => {
      if (!isFirst) changed()
      isFirst = false
    })
    observer.observe(element.value)
    onCleanup(() => observer.disconnect())
  })
}
