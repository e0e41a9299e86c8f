import { defineStore } from 'pinia'
import { computed, ref, type Ref } from 'vue'
import { onLoad, onShow } from '@/platform/pages'
import { onNewDay } from '@/core/composables/on-new-day'
import { isInTime } from '../rooms/latest-booking'
import { dayAfter, oneNight, readStay, stayText, type Stay } from './stay'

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

  const stay = computed<Stay>({
    get: () => (store.chosen && store.chosen[0] >= dayAfter(earliest, today.value) ? store.chosen : oneNight(today.value)),
    set: (stay) => (store.chosen = stay),
  })

  onLoad(({ date, dateRange }) => {
    const handedOn = readStay(date ?? dateRange)
    // Tonight that nobody chose stays so on the next page.
    if (handedOn && stayText(handedOn) !== stayText(stay.value)) stay.value = handedOn
  })
  // Drops chosen nights that are over. The night that began yesterday can be booked until its morning.
  onShow(() => {
    if (store.chosen && !isInTime(undefined, store.chosen[0])) store.chosen = undefined
  })
  onNewDay(() => (today.value = dayAfter(0)))

  return stay
}

/** For lists that begin with every house, a full one too: a search for the nights only once the user has chosen them. */
export function useNightsWanted(stay: Readonly<Ref<Stay>>) {
  const store = useStayStore()
  return computed(() => (store.chosen === stay.value ? { beginDate: stay.value[0], endDate: stay.value[1] } : {}))
}
