import { computed, ref } from 'vue'
import { onShow } from '@/platform/pages'
import { queryCurrentWeatherCity } from '@/core/apis/weather'
import { useLocationRefs, useLocationStore } from '@/core/stores/location'
import { locateOrDefault } from '@/core/utils/location'

/** Temperatures are those of an hour. */
const hour = 3_600_000

/** The cities for an area picker, and the place of the one that the user looks at. */
export function useWeatherCities() {
  const { setCityList } = useLocationStore()
  const { cityList, cityListTime, cityIndex } = useLocationRefs()
  const isCurrent = () => Date.now() - (cityListTime.value ?? 0) < hour

  /** For a user who came by a link and has chosen no city yet. */
  const nearest = ref(0)
  // The home asks, too, but not everybody has been there today.
  onShow(async () => {
    if (isCurrent()) return
    const list = await queryCurrentWeatherCity(await locateOrDefault())
    if (!list) return
    nearest.value = list.currentIndex
    setCityList(list.citys)
  })

  return {
    cities: computed(() => cityList.value ?? []),
    index: computed(() => cityIndex.value ?? nearest.value),
    /** Nothing rather than the weather of an earlier day. */
    weatherOf: (city?: string) => (isCurrent() ? cityList.value?.find(({ regionCode }) => regionCode === city) : undefined),
  }
}
