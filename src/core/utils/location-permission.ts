import { ref } from 'vue'
import { getStorage, PermissionKey, removeStorage, setStorage, StorageDomain } from '@/core/storage'

/** Whether the app is known to hold the location permission. */
export const hasLocationPermission = () => getStorage(PermissionKey.location, StorageDomain.permission) === true

/** The same for watchers and templates; the location store shows it. */
export const locationPermission = ref(hasLocationPermission())

export function recordLocationPermission(granted: boolean): void {
  locationPermission.value = granted
  if (granted) setStorage(PermissionKey.location, true, StorageDomain.permission)
  else removeStorage({ key: PermissionKey.location, domain: StorageDomain.permission })
}
