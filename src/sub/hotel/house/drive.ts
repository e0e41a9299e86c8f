import { onLoad } from '@/platform/pages'
import { appConstants } from '@/core/config/app-constants'
import { useLocationStore } from '@/core/stores/location'
import { findPhoneUnasked } from '../phone-place'

/** Where drives begin: the place that the phone knows of. It looks again once for each page, for the next one. */
export function useStartOfDrive() {
  const store = useLocationStore()
  onLoad(() => void findPhoneUnasked())
  return () => {
    const { latitude = appConstants.location.latitude, longitude = appConstants.location.longitude } = store
    return { latitude, longitude }
  }
}

/** Nothing where the service doesn't know the way. */
export const driveText = (metres = 0, seconds = 0) =>
  metres && `距您驾车${(Math.round(metres / 100) / 10).toFixed(1)}公里，约${Math.round(seconds / 60)}分钟`
