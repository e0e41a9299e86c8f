import { showToast } from '@/platform/feedback'
import { dataOrNothing } from '@/core/apis/answers'
import { queryAreaInfo } from '@/core/apis/weather'
import { province } from '@/core/config/province'
import { useHotelSearchAreaStore } from '@/core/stores/hotel-search-area'
import { useLocationStore, type Position } from '@/core/stores/location'
import { findPhoneUnasked } from '../../phone-place'

/** Makes the city that the phone is in the one to search; outside the province all stays as it is. */
async function takeCityAt(position?: Position): Promise<void> {
  if (!position) return
  const area = useHotelSearchAreaStore()
  try {
    const found = dataOrNothing(await queryAreaInfo(position))
    if (found?.province?.includes(province.name)) area.updateData({ ...area.locationInfo, ...found })
  } catch {
    showToast('获取城市信息失败')
  }
}

export const takeMyCity = async () => takeCityAt(await useLocationStore().setLocation())

/** For the home, which is built anew again and again. */
export const beginWithMyCity = async () => takeCityAt(await findPhoneUnasked())
