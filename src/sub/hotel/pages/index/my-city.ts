import { showToast } from '@/platform/feedback'
import { dataOrNothing } from '@/core/apis/answers'
import { queryAreaInfo } from '@/core/apis/weather'
import { province } from '@/core/config/province'
import { useHotelSearchAreaStore } from '@/core/stores/hotel-search-area'
import { locateDevice } from '@/core/utils/location'
import { mayLocatePhone } from '../../phone-place'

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

/** For the home, which is built anew again and again. */
export async function beginWithMyCity(): Promise<void> {
  if (mayLocatePhone()) await takeMyCity()
}
