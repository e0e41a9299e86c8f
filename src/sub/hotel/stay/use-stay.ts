import { defineStore } from 'pinia'
import { computed, ref } from 'vue'
import { onLoad, onShow } from '@/platform/pages'
import { onNewDay } from '@/core/composables/on-new-day'
import { isInTime } from '../rooms/latest-booking'
import { dayAfter, oneNight, readStay, type Stay } from './stay'

const useStayStore = defineStore('hotel-stay', {
  state: (): { chosen?: Stay } => ({ chosen: undefined }),
})

/**
 * The nights that the user looks for, the same on all pages of hotels; tonight until he has chosen, and
 * again once his are over. A link can bring others, as `date` or `dateRange`.
 */
export function useStay({ earliest = 0 }: { /** Days from today. */ earliest?: number } = {}) {
  const store = useStayStore()
  const today = ref(dayAfter(0))

  onLoad(({ date, dateRange }) => {
    store.chosen = readStay(date ?? dateRange) ?? store.chosen
  })
  // The night that began yesterday can be had until its morning, also by who left the app open over it.
  onShow(() => {
    if (store.chosen && !isInTime(undefined, store.chosen[0])) store.chosen = undefined
  })
  onNewDay(() => (today.value = dayAfter(0)))

  return computed<Stay>({
    get: () => (store.chosen && store.chosen[0] >= dayAfter(earliest, today.value) ? store.chosen : oneNight(today.value)),
    set: (stay) => (store.chosen = stay),
  })
}
