import { ref } from 'vue'
import { onHide, onShow } from '@/platform/pages'
import { getHotelServerTime } from '@/core/apis/hotel/orders'
import { useInterval } from '@/core/composables/use-interval'
import { provinceTime } from '@/core/utils/date'

/** The time of the hotel service, each second while the page is shown; the phone's own until it is known. */
export function useServiceTime() {
  const now = ref(Date.now())
  let ahead = 0
  const tick = () => (now.value = Date.now() + ahead)

  async function read() {
    const time = await getHotelServerTime()
    if (time) ahead = provinceTime(time) - Date.now()
    tick()
  }

  const isShown = ref(false)
  onShow(() => {
    isShown.value = true
    tick()
  })
  onHide(() => (isShown.value = false))
  useInterval(tick, () => (isShown.value ? 1000 : undefined))
  return { now, isShown, read }
}
