import { computed, watch } from 'vue'
import { onShow, usePage } from '@/platform/pages'
import { queryLinkageListByScenicId } from '@/core/apis/destination'
import { useLatest } from '@/core/composables/use-latest'
import { useWeatherCities } from '@/core/composables/use-weather-cities'
import { keepDestinationInfo, spotOfEntry } from '@/core/service/destination-info'
import { loadSpot, visitOf } from '../../spot'

/** The spot of a name card, with the weather over it and the ways on. It becomes the spot that the user visits. */
export function useDestinationCard() {
  const { query } = usePage()
  const entry = spotOfEntry({ ...query, scenicId: query.id ?? query.scenicId ?? '' })

  const spot = useLatest(() => loadSpot(entry))
  const visited = computed(() => spot.data.value && visitOf(spot.data.value, entry))
  const visit = () => visited.value && keepDestinationInfo(visited.value)
  watch(visited, visit)
  // Another card may have been open above this one.
  onShow(visit)

  const load = () => spot.read()
  const linkages = useLatest(() => queryLinkageListByScenicId(entry.scenicId))

  const isNamed = Boolean(entry.scenicId || entry.reservationId)
  if (isNamed) {
    void load()
    void linkages.read()
  }

  const { weatherOf } = useWeatherCities()
  const weather = computed(() => weatherOf(spot.data.value?.cityCode))

  return { entry, isNamed, spot: spot.data, visited, failed: spot.failed, refusal: spot.refusal, load, linkages: linkages.data, weather }
}
