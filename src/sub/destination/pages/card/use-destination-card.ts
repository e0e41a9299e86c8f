import { computed, watch } from 'vue'
import { onShow, usePage } from '@/platform/pages'
import { dataOrReject } from '@/core/apis/answers'
import { queryDestinationScenicInfo, queryLinkageListByScenicId, type DestinationScenicRecord } from '@/core/apis/destination'
import { queryReservationDetail } from '@/core/apis/ticket/spots'
import { useLatest } from '@/core/composables/use-latest'
import { useWeatherCities } from '@/core/composables/use-weather-cities'
import { keepDestinationInfo, spotOfEntry, type DestinationInfo } from '@/core/service/destination-info'

/** The spot of a name card, with the weather over it and the ways on. It becomes the spot that the user visits. */
export function useDestinationCard() {
  const { query } = usePage()
  const entry = spotOfEntry({ ...query, scenicId: query.id ?? query.scenicId ?? '' })

  const spot = useLatest(async (): Promise<DestinationScenicRecord | undefined> => {
    const { isOld, scenicId, reservationId } = entry
    const record = isOld ? await queryDestinationScenicInfo(scenicId) : dataOrReject(await queryReservationDetail(reservationId))
    if (!record?.scenicId) return undefined
    return record
  })

  const visited = computed((): DestinationInfo | undefined => {
    if (!spot.data.value) return undefined
    const { scenicId, reservationId, cityCode, areaCode, areaName, latitude, longitude } = spot.data.value
    return { isOld: entry.isOld, scenicId, reservationId, cityCode, areaCode, areaName, latitude, longitude }
  })
  const visit = () => visited.value && keepDestinationInfo(visited.value)
  watch(visited, visit)
  // Another card may have been open above this one.
  onShow(visit)

  const load = () => spot.load().catch(() => undefined)
  const linkages = useLatest(() => queryLinkageListByScenicId(entry.scenicId))

  const isNamed = Boolean(entry.scenicId || entry.reservationId)
  if (isNamed) {
    void load()
    linkages.load().catch(() => undefined)
  }

  const { weatherOf } = useWeatherCities()
  const weather = computed(() => weatherOf(spot.data.value?.cityCode))

  return { entry, isNamed, spot: spot.data, visited, failed: spot.failed, refusal: spot.refusal, load, linkages: linkages.data, weather }
}
