import { storeToRefs } from 'pinia'
import { onBeforeMount } from 'vue'
import { isApp } from '@/platform/device/phone'
import { queryCurrentWeatherCity } from '@/core/apis/weather'
import { isInProvince } from '@/core/config/province'
import { RegionCode } from '@/core/enums/region'
import { useUser } from '@/core/service/auth/session'
import { useHomeStore } from '@/core/stores/home'
import { useLocationStore, type Position, type WeatherCity } from '@/core/stores/location'

/** The user looks at another city. */
export function chooseCity(index: number, city: WeatherCity) {
  const location = useLocationStore()
  location.setRegion(city, index)
  // Whether he'd like another one is answered.
  useHomeStore().setCheckTips(false)
  // Ways begin where the phone is. The city stands in for that only as long as nobody knows.
  if (!location.locationPermission) void location.setLocation({ latitude: Number(city.latitude), longitude: Number(city.longitude) })
}

/** Which region the home is for, and whether the phone is somewhere else. */
export function useCityCheck() {
  const location = useLocationStore()
  const home = useHomeStore()
  const { regionCode, cityIndex } = useUser()

  /** The entry at the index becomes the region; the list is kept for the picker. */
  function setCitys(citys: WeatherCity[], index: number) {
    const city = citys[index]
    if (city) {
      location.setRegion(city, index)
      home.setRegionName(city.regionName)
    }
    location.setCityList(citys)
  }

  /** Takes the given city, else the one that the phone is in. */
  async function checkLocation(found?: { location: Position; city: WeatherCity; index: number }) {
    const before = regionCode.value
    const position = await location.setLocation(found?.location)
    if (found) return location.setRegion(found.city, found.index)
    // The user has chosen meanwhile.
    if (regionCode.value !== before) return
    const list = await queryCurrentWeatherCity(position)
    if (list) setCitys(list.citys, list.currentIndex)
    home.setCheckTips(false)
  }

  /** Offers to switch when the phone is in another city than the chosen one. */
  async function setLocation() {
    const before = regionCode.value
    if (!before) {
      // A browser may wait long for the user's leave to locate; the first city stands in.
      const list = await queryCurrentWeatherCity()
      if (list) setCitys(list.citys, 0)
      return checkLocation()
    }
    const position = await location.getLocation().catch(() => undefined)
    if (!position) return
    // Whichever city he goes on looking at.
    void location.setLocation(position)
    const rounded = { latitude: Number(position.latitude.toFixed(6)), longitude: Number(position.longitude.toFixed(6)) }
    const list = await queryCurrentWeatherCity(rounded)
    const located = list?.city
    // The user has chosen meanwhile.
    if (!located || regionCode.value !== before) return
    const chosen = list.citys.find((city) => city.regionCode === regionCode.value)
    // He is in none of the cities, and plans for this one.
    if (chosen && !isInProvince(position)) location.setRegion(chosen, cityIndex.value ?? 0)
    else if (located.regionCode !== regionCode.value && located.regionCode !== RegionCode.guizhou) {
      if (chosen) location.setRegion(chosen, cityIndex.value ?? 0)
      home.setRegionName(located.regionName)
      home.setCheckTips(true)
    } else await checkLocation({ location: position, city: located, index: list.currentIndex })
    location.setCityList(list.citys)
  }

  // The app explains first what the position is for, and then decides itself.
  if (!isApp()) onBeforeMount(setLocation)

  return { ...storeToRefs(home), checkLocation, setLocation, setCitys }
}
