import { ref, shallowRef, watch, type Ref } from 'vue'
import { showLoading } from '@/platform/feedback'
import type { DestinationScenicRecord } from '@/core/apis/destination'
import { queryMeteorologicalAlertList, queryMeteorologicalAlertStatus, type MeteorologicalAlert } from '@/core/apis/ticket/spots'
import { useGuardedAction } from '@/core/composables/use-guarded-action'

/** Weather warnings around a spot: whether there are any, and what they say once somebody asks. */
export function useMeteorologicalAlerts(spot: Ref<DestinationScenicRecord | undefined>) {
  const hasAlerts = ref(false)
  const isOpen = ref(false)
  const alerts = shallowRef<MeteorologicalAlert[]>()

  const place = () => {
    const { scenicId = '', longitude: lon, latitude: lat } = spot.value ?? {}
    return { scenicId, lon, lat }
  }

  watch(spot, async () => {
    if (spot.value) hasAlerts.value = await queryMeteorologicalAlertStatus(place()).catch(() => false)
  })

  async function read() {
    const endLoading = showLoading('加载中')
    try {
      alerts.value = await queryMeteorologicalAlertList(place())
    } finally {
      endLoading()
    }
  }

  const { run: open } = useGuardedAction(async () => {
    if (!alerts.value) await read()
    isOpen.value = true
  })

  return { hasAlerts, alerts, isOpen, open }
}
