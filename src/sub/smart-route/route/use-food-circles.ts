import { shallowRef, watch } from 'vue'
import { locateFoodSite, queryFoodHomePage, type FoodCircle } from '@/core/apis/food'
import type { SmartRouteDay } from '@/core/apis/smart-route'
import { appConstants } from '@/core/config/app-constants'
import { useLocationStore } from '@/core/stores/location'

/** By the code of an area. */
export type FoodCircles = Readonly<Record<string, readonly FoodCircle[] | undefined>>

export const circleName = ({ circleName: name }: FoodCircle) => name || '未命名'

const shown = 5

/** Where the phone is, as far as it is known, or the city that stands in for it. */
export function herePosition() {
  const { latitude, longitude } = useLocationStore().around
  return latitude && longitude ? { latitude, longitude } : appConstants.location
}

async function circlesOf(areaCode: string): Promise<FoodCircle[]> {
  const { id } = await locateFoodSite(areaCode)
  const { latitude, longitude } = herePosition()
  const page = id ? await queryFoodHomePage(id, latitude, longitude) : undefined
  return page?.foodCircle?.slice(0, shown) ?? []
}

/** Where people eat in the areas of a route. They come after the route, all at once, so that it moves only once. */
export function useFoodCircles(days: () => readonly SmartRouteDay[] | undefined) {
  const circles = shallowRef<FoodCircles>({})
  watch(
    () => [...new Set(days()?.map(({ routeCode }) => routeCode))].join(),
    async (codes) => {
      const areas = codes.split(',').filter((code) => code && !circles.value[code])
      const found = await Promise.all(areas.map(async (code) => [code, await circlesOf(code).catch(() => undefined)] as const))
      circles.value = { ...circles.value, ...Object.fromEntries(found) }
    },
    { immediate: true },
  )
  return circles
}
