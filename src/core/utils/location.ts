import { openAppSettings } from '@/platform/device/permissions'
import { getDevicePosition, type DevicePosition } from '@/platform/device/position'
import { getSystemInfo } from '@/platform/device/system-info'
import { showModal } from '@/platform/feedback'
import { appConstants } from '@/core/config/app-constants'
import { OsPlatform } from '@/core/enums/platform'
import { getStorage, setStorage, setStorageFields, StorageDomain, StorageKey } from '@/core/storage'
import { hasLocationPermission, recordLocationPermission } from './location-permission'
import { askPermission, type PermissionQuestion } from './permission-gate'

export { hasLocationPermission, recordLocationPermission } from './location-permission'

export type PositionRecord = DevicePosition

export function savePosition({ latitude, longitude }: { latitude: number; longitude: number }): void {
  setStorageFields({ latitude, longitude }, StorageDomain.location)
}

/**
 * Finds the phone, exactly if it can; asks the user for the permission where it is missing.
 * After a failure the stored position is the province's default.
 */
export async function locateDevice(question?: PermissionQuestion): Promise<PositionRecord> {
  if (!(await askPermission('locationAccuracy', question))) {
    recordLocationPermission(false)
    throw new Error('定位权限检验弹窗失败')
  }
  try {
    const position = await getDevicePosition({ precise: true }).catch(() => getDevicePosition({ precise: false }))
    savePosition(position)
    recordLocationPermission(true)
    return position
  } catch (error) {
    console.warn('getLocation error: 当前端暂不支持！', error)
    recordLocationPermission(false)
    savePosition(appConstants.location)
    if (!isRefusedOnIos(error)) throw error
    if (question?.offersSettings !== false) void offerSettings()
    throw new Error('未开启定位权限')
  }
}

const isRefusedOnIos = (error: unknown) =>
  getSystemInfo().platform === OsPlatform.ios && error instanceof Error && error.message.includes('权限验证失败')

async function offerSettings() {
  const goes = await showModal({ title: '定位权限开启提醒', content: '您未开启定位权限，无法定位，请前往设置！' })
  if (goes) await openAppSettings().catch(() => undefined)
}

interface LocatedPosition extends Partial<PositionRecord> {
  latitude: number
  longitude: number
  /** False for the province's default. */
  located: boolean
}

/** Never rejects, and asks the user nothing: without the permission the answer is the default. */
export async function locateOrDefault(): Promise<LocatedPosition> {
  const position = hasLocationPermission() ? await locateDevice().catch(() => undefined) : undefined
  return position ? { ...position, located: true } : { ...appConstants.location, located: false }
}

/** Where the phone was at most so many seconds ago; like `locateOrDefault` otherwise. */
export async function getCachedLocation(maxAge = 300): Promise<LocatedPosition> {
  // `expireTime` is when the entry was stored.
  const cached = getStorage<LocatedPosition & { expireTime: number }>(StorageKey.locationWithCache, StorageDomain.location)
  if (cached && Date.now() < cached.expireTime + maxAge * 1000) {
    const { expireTime: _stored, ...position } = cached
    return position
  }
  const position = await locateOrDefault()
  if (position.located) {
    setStorage(StorageKey.locationWithCache, { ...position, expireTime: Date.now() }, StorageDomain.location)
  }
  return position
}
