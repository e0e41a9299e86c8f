import { watchEffect, type Ref } from 'vue'

/** Calls back with each size that the element is drawn in. The first one, too, may be another than it had when it was mounted. */
export function onResize(element: Readonly<Ref<HTMLElement | null | undefined>>, changed: (isFirst: boolean) => void) {
  watchEffect((onCleanup) => {
    if (!element.value) return
    let isFirst = true
    const observer = new ResizeObserver(() => {
      changed(isFirst)
      isFirst = false
    })
    observer.observe(element.value)
    onCleanup(() => observer.disconnect())
  })
}
