import { onBeforeUnmount, onMounted, ref, type ComponentPublicInstance, type Ref } from 'vue'
import { whenNear } from '../media/u-picture/when-near'
import { elementOf } from './element-of'
import type { Widget } from './widget'

/** Of several that wake at once, one is drawn every other frame: what it is made of follows in the next. */
const waking: (() => void)[] = []
function wakeNext() {
  waking.shift()?.()
  if (waking.length) requestAnimationFrame(() => requestAnimationFrame(wakeNext))
}
function wakeSoon(wake: () => void) {
  if (waking.push(wake) === 1) requestAnimationFrame(wakeNext)
}

const isLazy = ({ schema }: Widget) =>
  Boolean(!schema.configure?.renderer?.isModal && schema.commonProps?.minHeight?.type && schema.commonProps.calculateHeight)

/** Whether the widget may be drawn; one of known height waits behind its placeholder until it comes near. */
export function useWidgetLazyLoad(widget: Widget, placeholder: Ref<ComponentPublicInstance | undefined>): Ref<boolean> {
  const loaded = ref(!isLazy(widget))
  let stopWaiting = () => {}
  onMounted(() => {
    const element = elementOf(placeholder.value)
    if (!loaded.value && element) stopWaiting = whenNear(element, () => wakeSoon(() => (loaded.value = true)))
  })
  onBeforeUnmount(() => stopWaiting())
  return loaded
}
