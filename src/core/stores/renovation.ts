import { defineStore } from 'pinia'
import { markRaw, ref, shallowRef } from 'vue'
import { refsOf } from './refs'

/** Live widgets (components or elements) by group and key. */
export type WidgetRefs = Record<string, Record<string, object>>

/** What the widgets of a decorated page tell each other. */
export const useRenovationStore = defineStore('renovation', () => {
  /** The heights at which sticky widgets of the current page stick. */
  const pageInfo = ref({ stickyViewTop: 0, stickyViewportTop: 0 })
  const scrollToViewItem = ref<number | string>(0)
  /** Not observed: readers take its content at the moment they measure. */
  const widgetRefs = shallowRef<WidgetRefs>(markRaw({}))

  return {
    pageInfo,
    scrollToViewItem,
    widgetRefs,
    setPageInfo(part: Partial<typeof pageInfo.value>) {
      pageInfo.value = { ...pageInfo.value, ...part }
    },
    setScrollToViewItem(value: number | string) {
      scrollToViewItem.value = value
    },
    addWidgetRef(group: string, key: string, instance?: object | null) {
      if (instance) (widgetRefs.value[group] ??= {})[key] = instance
    },
    removeWidgetRefs(group: string) {
      if (widgetRefs.value[group]) widgetRefs.value[group] = {}
    },
  }
})

export const useRenovationRefs = refsOf(useRenovationStore)
