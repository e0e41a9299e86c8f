import { computed, shallowRef } from 'vue'
import { queryCurrentWeatherCity, type CityList } from '@/core/apis/weather'
import { useLocationRefs } from '@/core/stores/location'
import { locateOrDefault } from '@/core/utils/location'

/** The cities for an area picker, and the place of the one that the user looks at. */
export function useWeatherCities() {
  const { cityList, cityIndex } = useLocationRefs()

  /** Who came by a link hasn't seen the home, which knows the cities. */
  const found = shallowRef<CityList>()
  if (!cityList.value?.length) void locateOrDefault().then(queryCurrentWeatherCity).then((list) => (found.value = list))

  return {
    cities: computed(() => (cityList.value?.length ? cityList.value : found.value?.citys) ?? []),
    index: computed(() => cityIndex.value ?? found.value?.currentIndex ?? 0),
  }
}
