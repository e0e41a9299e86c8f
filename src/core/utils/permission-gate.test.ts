// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import type { PermissionAnswer } from '@/platform/device/permissions'
import { feedback } from '@/platform/feedback'
import { askPermission, withPermission } from './permission-gate'

/**
 * Shared by all tests, and removing the global doesn't reset its mocks: each test sets the answers
 * it relies on.
 */
const phone = {
  info: { platform: 'android' },
  hasPermissions: vi.fn(async () => false),
  requestPermissions: vi.fn(async (): Promise<PermissionAnswer> => ({ granted: [], refused: [], refusedForGood: [] })),
  authorizations: vi.fn(async () => ({})),
  openAppSettings: vi.fn(async () => {}),
}

beforeEach(() => vi.stubGlobal('varneloPhone', phone))
afterEach(() => vi.unstubAllGlobals())

/** The callbacks that were called; a modal on the way is answered. */
async function pass(key: Parameters<typeof withPermission>[0], confirm = false) {
  const calls: string[] = []
  withPermission(key, () => calls.push('granted'), () => calls.push('denied'))
  // The expectation is also the loop's condition: waitFor tries again until a callback has been
  // called, and each try answers a modal that has opened meanwhile. Most cases open none.
  const settled = vi.waitFor(() => {
    feedback.modals[0]?.answer(confirm)
    expect(calls).not.toEqual([])
  })
  await settled
  return calls
}

const read = 'android.permission.READ_EXTERNAL_STORAGE'
const images = 'android.permission.READ_MEDIA_IMAGES'
const nothing: PermissionAnswer = { granted: [], refused: [], refusedForGood: [] }

// One granted name outweighs a refused one. A single refusal for now, even beside one for good,
// means the system can ask again, so no modal leads to the settings. Only refusals for good alone
// do that.
it.each<{ name: string; answer: PermissionAnswer | Error; outcome: string; settings?: 'opened' | 'failing' | 'declined' }>([
  { name: 'one of several is enough', answer: { ...nothing, granted: [images], refused: [read] }, outcome: 'granted' },
  { name: 'refused for now', answer: { ...nothing, refused: [read], refusedForGood: [images] }, outcome: 'denied' },
  { name: 'refused for good, to the settings', answer: { ...nothing, refusedForGood: [read] }, outcome: 'denied', settings: 'opened' },
  { name: 'settings that do not open', answer: { ...nothing, refusedForGood: [read] }, outcome: 'denied', settings: 'failing' },
  { name: 'refused for good, not now', answer: { ...nothing, refusedForGood: [read] }, outcome: 'denied', settings: 'declined' },
  { name: 'no answer at all', answer: nothing, outcome: 'denied' },
  { name: 'a failing request', answer: new Error('busy'), outcome: 'denied' },
])('android: $name', async ({ answer, outcome, settings }) => {
  phone.hasPermissions.mockResolvedValue(false)
  phone.requestPermissions.mockImplementation(async () => {
    // Looked at during the request, because the explanation is gone again by the time the
    // callbacks run.
    expect(feedback.explanation?.title).toBe('相册权限说明')
    if (answer instanceof Error) throw answer
    return answer
  })
  phone.openAppSettings.mockImplementation(async () => {
    // The error passes through the gate's finally, which closes the explanation, and ends as a
    // plain denial.
    if (settings === 'failing') throw new Error('no settings')
  })
  // Forgets the calls of earlier rows but keeps the behaviour set just above.
  phone.openAppSettings.mockClear()

  expect(await pass('albumAuthorized', settings !== 'declined')).toEqual([outcome])
  expect(feedback.explanation).toBeUndefined()
  // Failing settings count as one call too: they were asked to open. Declined ones were never
  // reached.
  expect(phone.openAppSettings).toHaveBeenCalledTimes(settings && settings !== 'declined' ? 1 : 0)
})

it('asks no second question where the caller leads to the settings himself', async () => {
  phone.hasPermissions.mockResolvedValue(false)
  // With the default options this answer would open a modal, and as nobody answers it here, the
  // promise would stay pending.
  phone.requestPermissions.mockResolvedValue({ ...nothing, refusedForGood: ['x'] })
  expect(await askPermission('locationAccuracy', { offersSettings: false })).toBe(false)
})

it('asks nothing that is granted, and once for all who ask together', async () => {
  phone.requestPermissions.mockClear()
  phone.hasPermissions.mockResolvedValue(true)
  expect(await pass('locationAccuracy')).toEqual(['granted'])
  expect(phone.requestPermissions).not.toHaveBeenCalled()

  phone.hasPermissions.mockResolvedValue(false)
  phone.requestPermissions.mockResolvedValue({ ...nothing, refused: ['x'] })
  // Both calls start before either is answered, so the second finds the first one's promise and
  // shares it. The entry goes once answered, which is why the granted question above doesn't
  // decide this one.
  expect(await Promise.all([pass('locationAccuracy'), pass('locationAccuracy')])).toEqual([['denied'], ['denied']])
  expect(phone.requestPermissions).toHaveBeenCalledTimes(1)
})

// Only a denied camera or album stops the app on iOS. An undecided one passes, since the system
// asks on use, and the microphone isn't looked up at all.
it.each([
  ['cameraAuthorized', 'denied', 'denied'],
  ['cameraAuthorized', 'not determined', 'granted'],
  ['albumAuthorized', 'denied', 'denied'],
  ['microphoneAuthorized', 'denied', 'granted'],
] as const)('ios: %s %s is %s', async (key, authorization, outcome) => {
  vi.stubGlobal('varneloPhone', { ...phone, info: { platform: 'ios' } })
  phone.authorizations.mockResolvedValue({ camera: authorization, album: authorization, microphone: authorization })
  // The modal of a denied device is declined here, as confirm is false by default.
  expect(await pass(key)).toEqual([outcome])
})
