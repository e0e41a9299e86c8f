import { getSystemInfo } from '@/platform/device/system-info'
import { isApp } from '@/platform/device/phone'
import { getStorage, StorageDomain } from '@/core/storage'

/** What every request says of the phone; defaults until the start has copied the system information. */
export const deviceHeaders = () => ({
  device: getSystemInfo().platform,
  brand: stored('brand') || 'browser',
  osName: stored('osName'),
  osVersion: stored('osVersion'),
  platform: isApp() ? 'app' : 'other',
})

const stored = (key: string) => String(getStorage(key, StorageDomain.systemInfo) ?? '')
