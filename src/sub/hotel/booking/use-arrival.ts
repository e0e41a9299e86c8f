import { computed, ref } from 'vue'
import { onShow } from '@/platform/pages'
import { arrivalTimes } from './arrival-times'

/** When the guest comes: the first time that is still ahead, until he has said another. Times pass while the form is open. */
export function useArrival(checkIn: string) {
  const now = ref(Date.now())
  const look = () => (now.value = Date.now())
  onShow(look)

  const chosen = ref<string>()
  const times = computed(() => arrivalTimes(checkIn, now.value))
  const arrival = computed(() => times.value.find(({ value, isDisabled }) => !isDisabled && value === (chosen.value ?? value)))
  return { times, arrival, look, choose: (value: string) => (chosen.value = value) }
}
