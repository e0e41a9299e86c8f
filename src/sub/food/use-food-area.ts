import { computed, shallowRef } from 'vue'
import { showModal } from '@/platform/feedback'
import { ServerError } from '@/core/apis/answers'
import type { FoodDistrict } from '@/core/apis/food'
import { queryCurrentWeatherCity } from '@/core/apis/weather'
import { province } from '@/core/config/province'
import { tellMissingAnswer } from '@/core/service/missing-answer'
import { showServerMessage } from '@/core/service/server-message'
import { useFoodRefs, useFoodStore } from '@/core/stores/food'
import { useLocationStore } from '@/core/stores/location'
import { watchStay } from '@/core/utils/current-page'
import { getCachedLocation } from '@/core/utils/location'

interface Region {
  regionCode?: string
  regionName?: string
}

let search = Promise.resolve()
/** What was chosen, until its food station is known. */
const coming = shallowRef<Region>()

/** Once in a run: lists show the city where the user is, or he is asked whether they shall follow the home. */
async function findArea(): Promise<void> {
  const food = useFoodStore()
  const location = useLocationStore()
  const stays = watchStay()
  food.setFirst(true)
  const here = await getCachedLocation()
  const city = (await queryCurrentWeatherCity(here))?.city
  // He has chosen meanwhile.
  if (food.loaded || coming.value) return
  // The next page looks again.
  if (!city) return food.setFirst(false)
  if (!food.area || location.regionCode === province.code) {
    const { regionCode, regionName, latitude, longitude } = city
    const place = { latitude: Number(latitude), longitude: Number(longitude) }
    void location.setLocation(here.located ? here : place)
    await food.setFoodArea({ regionCode, regionName, ...place })
  } else if (!stays()) food.setFirst(false)
  else void offerHomeRegion(food.area.regionCode ?? city.regionCode)
}

async function offerHomeRegion(shown: string): Promise<void> {
  const food = useFoodStore()
  const { regionCode, regionName } = useLocationStore()
  if (regionName && regionCode !== shown && !food.areaTips) {
    const content = `当前位置显示您在${regionName}\r\n是否切换到${regionName}?`
    if (await showModal({ title: '提示', content, confirmText: '切换' })) await showArea({ regionCode, regionName })
    food.setAreaTips(true)
  }
  food.setLoaded(true)
}

/** False, and told, when no answer came. */
async function showArea(region: Region): Promise<boolean> {
  const { latitude, longitude } = useLocationStore()
  coming.value = region
  useFoodStore().setAreaTips(true)
  const isShown = await useFoodStore()
    .setFoodArea({ latitude, longitude, ...region })
    .then(() => true)
    .catch((error: unknown) => {
      if (error instanceof ServerError) showServerMessage(error.message)
      else tellMissingAnswer(error)
      return false
    })
  if (coming.value === region) coming.value = undefined
  return isShown
}

/** The area that lists of food show. */
export function useFoodArea() {
  const food = useFoodStore()
  if (!food.first && !food.loaded) {
    search = findArea().catch(() => food.setFirst(false))
  }
  const { area } = useFoodRefs()
  return {
    area,
    /** Also of the one that is on its way. */
    areaName: computed(() => (coming.value ?? area.value)?.regionName),
    isComing: computed(() => Boolean(coming.value)),
    /** Waits for the first area there ever is; one of an earlier run shows at once. */
    found: () => (area.value ? Promise.resolve() : search),
    choose: ({ adCode, name }: FoodDistrict) => showArea({ regionCode: String(adCode), regionName: name }),
  }
}
