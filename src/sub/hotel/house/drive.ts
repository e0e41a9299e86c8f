import { onLoad } from '@/platform/pages'
import { appConstants } from '@/core/config/app-constants'
import { useLocationStore, type Position } from '@/core/stores/location'
import { distanceInMeters } from '@/core/utils/distance'
import { findPhoneUnasked } from '../phone-place'

/** Metres that change what the page says of a drive. */
const noticeable = 500

/**
 * Where drives begin: the place that the phone knows of. It looks for a newer one beside the page, which is read
 * `again` from there where that is another: the user may only now have allowed it, or have travelled on.
 */
export function useStartOfDrive(again: () => unknown) {
  const store = useLocationStore()
  let start: Position | undefined
  onLoad(async () => {
    const here = await findPhoneUnasked()
    if (here && start && distanceInMeters(here, start) > noticeable) again()
  })
  return () => {
    const { latitude = appConstants.location.latitude, longitude = appConstants.location.longitude } = store
    return (start = { latitude, longitude })
  }
}

/** Nothing where the service doesn't know the way. */
export const driveText = (metres = 0, seconds = 0) =>
  metres && `距您驾车${(Math.round(metres / 100) / 10).toFixed(1)}公里，约${Math.round(seconds / 60)}分钟`
