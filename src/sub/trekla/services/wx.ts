import { getAuthorizations, openAppSettings, type AuthorizedDevice } from '@/platform/device/permissions'
import { onAppVisibility } from '@/platform/device/visibility'
import { showModal, type ModalOptions } from '@/platform/feedback'
import type { PermissionGateKey } from '@/core/config/permission-texts'
import { AuthScope } from '@/core/enums/trekla'
import { askPermission } from '@/core/utils/permission-gate'

/** Steps have no permission here: WeChat alone counts them. */
const gates: Readonly<Record<string, { key: PermissionGateKey; device: AuthorizedDevice } | undefined>> = {
  [AuthScope.UserLocation]: { key: 'locationAccuracy', device: 'location' },
  [AuthScope.WritePhotosAlbum]: { key: 'albumAuthorized', device: 'album' },
}

/** Whether the user allows it, asked where he hasn't said. */
export async function ensureAuthorized(scope: AuthScope): Promise<boolean> {
  const gate = gates[scope]
  if (!gate || !(await askPermission(gate.key, { offersSettings: false }))) return false
  // iOS asks when the phone is located, and remembers a no.
  return (await getAuthorizations())[gate.device] !== 'denied'
}

const returned = () =>
  new Promise<void>((resolve) => {
    const stop = onAppVisibility((visible) => {
      if (!visible) return
      stop()
      resolve()
    })
  })

/** Leads a user who refused to the settings; answers whether he allows it when he comes back. */
export async function confirmOpenSetting(scope: AuthScope, question: ModalOptions): Promise<boolean> {
  if (!(await showModal({ title: '提示', ...question }))) return false
  try {
    const back = returned()
    await openAppSettings()
    await back
    return await ensureAuthorized(scope)
  } catch (error) {
    console.warn('the settings did not open', error)
    return false
  }
}

export interface StepContext {
  longitude: number
  latitude: number
  isWithinProvince?: boolean
  activityId: string
  userActivityId?: string
  userClockRecordId?: string
}

/** The mini-program adds the steps of the day; here there are none to add. */
export const syncWeChatSteps = async (_context: StepContext): Promise<void> => console.warn('当前平台不支持微信步数获取')
