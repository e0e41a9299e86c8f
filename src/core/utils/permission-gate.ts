import {
  getAuthorizations,
  hasPermissions,
  openAppSettings,
  requestPermissions,
  type AuthorizedDevice,
} from '@/platform/device/permissions'
import { getSystemInfo } from '@/platform/device/system-info'
import { feedback, showModal } from '@/platform/feedback'
import { permissionTexts, type PermissionGateKey, type PermissionText } from '@/core/config/permission-texts'
import { OsPlatform } from '@/core/enums/platform'

/** Calls exactly one of the two, once the user has decided. */
export const withPermission = (key: PermissionGateKey, onGranted: () => void, onDenied: () => void): void =>
  void askPermission(key).then((granted) => (granted ? onGranted() : onDenied()))

export interface PermissionQuestion {
  /** Leads a user who has refused for good to the settings; false where the caller does that with words of its own. */
  offersSettings?: boolean
}

const asking = new Map<PermissionGateKey, Promise<boolean>>()

/**
 * Says what a permission is for, then lets the system ask; whether the app may go on. Never rejects.
 * Calls for the same permission that come meanwhile get the same answer.
 */
export function askPermission(key: PermissionGateKey, { offersSettings = true }: PermissionQuestion = {}): Promise<boolean> {
  const open = asking.get(key)
  if (open) return open
  const gate = getSystemInfo().platform === OsPlatform.ios ? askOnIos(key, offersSettings) : askBySystem(permissionTexts[key], offersSettings)
  const answer = gate.catch(() => false).finally(() => asking.delete(key))
  asking.set(key, answer)
  return answer
}

/** iOS asks by itself when a device is used, once; afterwards only its settings help. */
const refusable: Partial<Record<PermissionGateKey, AuthorizedDevice>> = { cameraAuthorized: 'camera', albumAuthorized: 'album' }

async function askOnIos(key: PermissionGateKey, offersSettings: boolean): Promise<boolean> {
  const device = refusable[key]
  if (!device || (await getAuthorizations())[device] !== 'denied') return true
  const { title, value } = permissionTexts[key]
  if (offersSettings && (await showModal({ title, content: value }))) await openAppSettings()
  return false
}

async function askBySystem(text: PermissionText, offersSettings: boolean): Promise<boolean> {
  const names = [...text.permissionId]
  if (await hasPermissions(names)) return true
  showPermissionOverlay(text)
  try {
    const { granted, refused, refusedForGood } = await requestPermissions(names)
    if (granted.length) return true
    if (refused.length || !refusedForGood.length || !offersSettings) return false
    const goes = await showModal({ title: '提示', content: text.denied, confirmText: '去设置' })
    closePermissionOverlay()
    if (goes) await openAppSettings()
    return false
  } finally {
    closePermissionOverlay()
  }
}

/** One at a time: a new one takes the place of the old. */
export function showPermissionOverlay({ title, value }: Pick<PermissionText, 'title' | 'value'>): void {
  feedback.explanation = { title, text: value }
}

export function closePermissionOverlay(): void {
  feedback.explanation = undefined
}
