// @vitest-environment happy-dom
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getStorage, LocationKey, removeStorage, StorageDomain } from '@/core/storage'
import { distanceText } from './distance'
import { toGcj02 } from '@/platform/device/gcj02'
import { getCachedLocation, hasLocationPermission, locateDevice, recordLocationPermission } from './location'

const kaili = { latitude: 26.5669, longitude: 107.9811 }
const capital = { latitude: 26.598194, longitude: 106.70741 }
const getPosition = vi.fn(async (_options: { precise: boolean }) => kaili)
const hasPermissions = vi.fn(async () => true)

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.stubGlobal('varneloPhone', {
    info: { platform: 'android' },
    hasPermissions,
    requestPermissions: async (names: string[]) => ({ granted: [], refused: names, refusedForGood: [] }),
    getPosition,
  })
  removeStorage()
  getPosition.mockReset().mockResolvedValue(kaili)
  hasPermissions.mockReset().mockResolvedValue(true)
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it.each([
  { passed: 299, maxAge: undefined, asked: 1 },
  { passed: 300, maxAge: undefined, asked: 2 },
  { passed: 60, maxAge: 60, asked: 2 },
])('uses a position again after $passed s, asked $asked times', async ({ passed, maxAge, asked }) => {
  recordLocationPermission(true)
  expect(await getCachedLocation()).toEqual({ ...kaili, located: true })
  vi.setSystemTime(Date.now() + passed * 1000)
  expect(await getCachedLocation(maxAge)).toEqual({ ...kaili, located: true })
  expect(getPosition).toHaveBeenCalledTimes(asked)
})

it('falls back to the capital without asking, and asks again after a failure', async () => {
  expect(await getCachedLocation()).toEqual({ ...capital, located: false })
  expect(getPosition).not.toHaveBeenCalled()

  recordLocationPermission(true)
  getPosition.mockRejectedValue(new Error('no satellites'))
  expect(await getCachedLocation()).toEqual({ ...capital, located: false })
  expect(getPosition.mock.calls.map(([{ precise }]) => precise)).toEqual([true, false])
  expect(getStorage(LocationKey.latitude, StorageDomain.location)).toBe(capital.latitude)
  expect(hasLocationPermission()).toBe(false)

  recordLocationPermission(true)
  getPosition.mockResolvedValue(kaili)
  expect(await getCachedLocation()).toEqual({ ...kaili, located: true })
})

it('keeps a refusal, so that lists ask no more', async () => {
  recordLocationPermission(true)
  hasPermissions.mockResolvedValue(false)
  await expect(locateDevice()).rejects.toThrow('定位权限检验弹窗失败')
  expect(hasLocationPermission()).toBe(false)
  expect(getPosition).not.toHaveBeenCalled()
})

it.each([
  [0, '0m'],
  [999.4, '999m'],
  [999.6, '1000m'],
  [1040, '1km'],
  [1500, '1.5km'],
  [100_000, '100km'],
  [100_100, '>100km'],
])('writes %s m as %s', (metres, text) => {
  const north = { ...capital, latitude: capital.latitude + (metres / 6_378_137) * (180 / Math.PI) }
  expect(distanceText(capital, north)).toBe(text)
})

it('finds the place on maps of China, and leaves others where they are', () => {
  const { latitude, longitude } = toGcj02({ latitude: 39.915, longitude: 116.404 })
  expect([latitude, longitude]).toEqual([expect.closeTo(39.916404, 6), expect.closeTo(116.410244, 6)])
  expect(toGcj02({ latitude: 48.85, longitude: 2.35 })).toEqual({ latitude: 48.85, longitude: 2.35 })
})
