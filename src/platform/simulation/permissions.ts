/*
 * Plays the system's permission dialogs and keeps their answers. Permission names are matched to
 * devices, and decisions are kept per device, so several names can share one answer. Requests go
 * through `requestDevice`, which asks only while the answer is open; the other checks just read
 * what is stored.
 */
import type { Authorization, AuthorizedDevice, PermissionAnswer, PhonePermissions } from '../device/permissions'
import { store } from '../storage'
import { ask } from './sheets'

/**
 * What the person allowed is kept under "simulated-permissions" in local storage, as in
 * {"location":"granted","camera":"refused"}. Refused twice is refused for good.
 */
type Decision = 'granted' | 'refused' | 'refused-for-good'
type Decisions = Partial<Record<AuthorizedDevice, Decision>>

const key = 'simulated-permissions'
/**
 * Read anew on each call, so a change in storage counts at once; with nothing stored, no device is
 * decided.
 */
const decisions = (): Decisions => JSON.parse(store.get(key) ?? '{}')
const decide = (device: AuthorizedDevice, decision: Decision) =>
  store.set(key, JSON.stringify({ ...decisions(), [device]: decision }))

const devices: Record<AuthorizedDevice, { label: string; permissions: RegExp }> = {
  location: { label: '获取此设备的位置信息', permissions: /LOCATION/ },
  camera: { label: '拍摄照片和录制视频', permissions: /CAMERA/ },
  microphone: { label: '录音', permissions: /RECORD_AUDIO/ },
  album: { label: '访问设备上的照片和视频', permissions: /STORAGE|MEDIA/ },
}
const deviceNames = Object.keys(devices) as AuthorizedDevice[]
/**
 * The first device whose pattern fits wins; a name that fits none gives undefined.
 */
const deviceOf = (permission: string) => deviceNames.find((name) => devices[name].permissions.test(permission))

export const isDecided = (device: AuthorizedDevice) => Boolean(decisions()[device])
export const isAllowed = (device: AuthorizedDevice) => decisions()[device] === 'granted'

/** Asks as the system does: not again where the answer is final. */
export async function requestDevice(device: AuthorizedDevice): Promise<Decision> {
  const before = decisions()[device]
  if (before === 'granted' || before === 'refused-for-good') return before
  const answer = await ask({ title: `允许“Varnelo”${devices[device].label}吗？`, buttons: ['允许', '拒绝'] })
  // A first refusal stores "refused", so the next request asks again; refusing then stores
  // "refused-for-good", and later requests return that without a sheet.
  const decision = answer === '允许' ? 'granted' : before ? 'refused-for-good' : 'refused'
  decide(device, decision)
  return decision
}

/**
 * Both kinds of refusal read as "denied" here; only `requestPermissions` tells them apart.
 */
const authorizationOf = (decision?: Decision): Authorization =>
  decision ? (decision === 'granted' ? 'authorized' : 'denied') : 'not determined'

export const permissions: PhonePermissions = {
  // One name without a device or without a grant makes the whole answer false; an empty list gives
  // true.
  hasPermissions: async (names) =>
    names.every((name) => {
      const device = deviceOf(name)
      return device && isAllowed(device)
    }),

  async requestPermissions(names) {
    const answer: PermissionAnswer = { granted: [], refused: [], refusedForGood: [] }
    // The same arrays as in the answer, keyed by decision: pushing here fills what is returned.
    const lists = { granted: answer.granted, refused: answer.refused, 'refused-for-good': answer.refusedForGood }
    // One device after another, so that sheets don't overlap. Two names of the same device cause
    // one question and land in the same list.
    for (const device of deviceNames) {
      const asked = names.filter((name) => deviceOf(name) === device)
      if (asked.length) lists[await requestDevice(device)].push(...asked)
    }
    return answer
  },

  authorizations: async () => {
    const { camera, album, location, microphone } = decisions()
    return {
      camera: authorizationOf(camera),
      album: authorizationOf(album),
      location: authorizationOf(location),
      microphone: authorizationOf(microphone),
    }
  },

  async openAppSettings() {
    // Not awaited: the caller goes on while the sheet is still open. Allowing all also overrides
    // what was refused for good.
    void ask({ title: '系统设置 · Varnelo', text: '位置、相机、照片、麦克风', buttons: ['全部允许', '返回 Varnelo'] }).then((answer) => {
      if (answer === '全部允许') for (const device of deviceNames) decide(device, 'granted')
      // The system's settings had covered the app.
      document.dispatchEvent(new Event('visibilitychange'))
    })
  },
}
