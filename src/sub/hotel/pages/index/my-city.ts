import { showToast } from '@/platform/feedback'
import { dataOrNothing } from '@/core/apis/answers'
import { queryAreaInfo } from '@/core/apis/weather'
import { province } from '@/core/config/province'
import { useHotelSearchAreaStore } from '@/core/stores/hotel-search-area'
import { hasLocationPermission, locateDevice } from '@/core/utils/location'

/** Makes the city that the phone is in the one to search; outside the province all stays as it is. */
export async function takeMyCity(): Promise<void> {
  const position = await locateDevice().catch(() => undefined)
  if (!position) return
  const area = useHotelSearchAreaStore()
  try {
    const found = dataOrNothing(await queryAreaInfo(position))
    if (found?.province?.includes(province.name)) area.updateData({ ...area.locationInfo, ...found })
  } catch {
    showToast('获取城市信息失败')
  }
}

let wasAsked = false

/** For the home, which is built anew again and again: who has refused is left alone until he asks himself. */
export async function beginWithMyCity(): Promise<void> {
  const mayAsk = !wasAsked || hasLocationPermission()
  wasAsked = true
  if (mayAsk) await takeMyCity()
}
