/*
 * Asks whether a spot has weather warnings as soon as its record arrives, and fetches their texts
 * only when they are first opened. Both questions are put with the same place, taken from the spot
 * at that moment.
 */
import { ref, shallowRef, watch, type Ref } from 'vue'
import { showLoading } from '@/platform/feedback'
import { onShow } from '@/platform/pages'
import type { DestinationScenicRecord } from '@/core/apis/destination'
import { queryMeteorologicalAlertList, queryMeteorologicalAlertStatus, type MeteorologicalAlert } from '@/core/apis/ticket/spots'
import { useGuardedAction } from '@/core/composables/use-guarded-action'
import { useLatest } from '@/core/composables/use-latest'

/** Weather warnings around a spot: whether there are any, and what they say once somebody asks. */
export function useMeteorologicalAlerts(spot: Ref<DestinationScenicRecord | undefined>) {
  const isOpen = ref(false)
  const alerts = shallowRef<MeteorologicalAlert[]>()

  // Read at each call, because the spot is still undefined when the page is set up.
  const place = () => {
    const { scenicId = '', longitude: lon, latitude: lat } = spot.value ?? {}
    return { scenicId, lon, lat }
  }

  const { data: hasAlerts, failed, read: ask } = useLatest(() => queryMeteorologicalAlertStatus(place()))
  watch(spot, (record) => record && ask())
  // Nobody misses a warning because the first question failed.
  onShow(() => void (failed.value && ask()))

  async function read() {
    const endLoading = showLoading('加载中')
    try {
      alerts.value = await queryMeteorologicalAlertList(place())
    } finally {
      endLoading()
    }
  }

  const { run: open } = useGuardedAction(async () => {
    // Texts once fetched are kept, even an empty list. A failed fetch throws here, so nothing
    // opens and the next tap asks again.
    if (!alerts.value) await read()
    isOpen.value = true
  }, { repeats: true })

  return { hasAlerts, alerts, isOpen, open }
}
