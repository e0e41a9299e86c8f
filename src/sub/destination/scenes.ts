import { computed } from 'vue'
import { openPage } from '@/platform/pages'
import { DestinationTabType, queryDestinationScenic, type DestinationScenicRecord } from '@/core/apis/destination'
import { usePagedList } from '@/core/composables/use-paged-list'
import { appConstants } from '@/core/config/app-constants'
import { useUser } from '@/core/service/auth/session'
import { locationPermission } from '@/core/utils/location-permission'

/** Where the user was last seen or plans to go, or the province's default: the guide asks and waits for nothing. */
export function useLastPosition() {
  const { latitude, longitude, standIn } = useUser()
  const { location } = appConstants
  const position = computed(() => standIn.value ?? { latitude: latitude.value ?? location.latitude, longitude: longitude.value ?? location.longitude })
  /** Distances from the default would mislead, and so would those from a city that stands in for the phone. */
  const located = computed(
    () => locationPermission.value && !standIn.value && (position.value.latitude !== location.latitude || position.value.longitude !== location.longitude),
  )
  return { position, located }
}

/** Spots of a prefecture, or those of a name wherever they are; the nearest first. */
export function useDestinationScenes(choice: () => { cityCode: string } | { scenicName: string }) {
  const { position, located } = useLastPosition()
  const list = usePagedList<DestinationScenicRecord>(
    async ({ page: pageNo, size: pageSize }) => {
      const chosen = { cityCode: '', scenicName: '', ...choice() }
      const tabType = chosen.cityCode ? DestinationTabType.area : DestinationTabType.name
      const page = await queryDestinationScenic({ ...chosen, tabType, ...position.value, pageNo, pageSize })
      const { records, current = pageNo, pages = 0 } = page ?? {}
      return { records, hasNextPage: current < pages }
    },
    { accumulate: true, defaultSize: 15 },
  )
  return { ...list, located }
}

export const openNameCard = ({ isOld, scenicId, reservationId }: DestinationScenicRecord) =>
  openPage('/sub/destination/pages/card/index', { isOld, id: scenicId, reservationId })
