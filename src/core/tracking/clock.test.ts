/*
 * Checks the offset that a clock derives from good, refused and missing server times, with the
 * phone's time held still so that the differences are exact.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createClock } from './clock'

const now = new Date(2026, 2, 3, 9).getTime()
beforeEach(() => vi.useFakeTimers({ now }))
afterEach(() => vi.useRealTimers())

// 1500 lies within the tolerance of 2000 and gives 0; 2500 exceeds it and counts in full.
test.each<[string, () => unknown, number]>([
  ['nearly right', () => ({ code: 200, time: now + 1500 }), 0],
  ['ahead', () => ({ code: 200, time: now + 2500 }), 2500],
  ['behind, between stray characters', () => `\uFEFF{"code":200,"time":${now - 9000}}\u0000`, -9000],
  ['refused', () => ({ code: 500, time: now + 9000 }), 0],
  ['no time', () => ({ code: 200, time: 'soon' }), 0],
  ['not to be had', () => Promise.reject(new Error('no network')), 0],
])('a server time that is %s', async (_, ask, offset) => {
  // Each row needs a new clock, since one keeps its result for an hour.
  expect(await createClock(async () => ask())()).toBe(offset)
})
