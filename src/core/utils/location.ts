import { getDevicePosition, type DevicePosition } from '@/platform/device/position'
import { appConstants } from '@/core/config/app-constants'
import { LocationKey, setStorage, StorageDomain } from '@/core/storage'
import { recordLocationPermission } from './location-permission'

export { hasLocationPermission, recordLocationPermission } from './location-permission'

export function savePosition({ latitude, longitude }: { latitude: number; longitude: number }): void {
  setStorage(LocationKey.latitude, latitude, StorageDomain.location)
  setStorage(LocationKey.longitude, longitude, StorageDomain.location)
}

/** Finds the phone, exactly if it can. After a failure the stored position is the province's default. */
export async function locateDevice(): Promise<DevicePosition> {
  try {
    const position = await getDevicePosition({ precise: true }).catch(() => getDevicePosition({ precise: false }))
    savePosition(position)
    recordLocationPermission(true)
    return position
  } catch (error) {
    recordLocationPermission(false)
    savePosition(appConstants.location)
    throw error
  }
}
