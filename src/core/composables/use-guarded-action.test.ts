/*
 * Taps twice with a set gap on a faked clock and counts how often the action ran.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { useGuardedAction } from './use-guarded-action'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

// The last two rows hold only while the double-tap pause is at least 250 and under 500 ms.
it.each([
  ['sends a form once a second at most', {}, 900, 1],
  ['turns a switch back at once', { repeats: true }, 500, 2],
  ['takes a double tap on a switch for one', { repeats: true }, 250, 1],
])('%s', async (_, options, secondTap, runs) => {
  const action = vi.fn()
  const { run } = effectScope().run(() => useGuardedAction(action, options))!
  await run()
  vi.advanceTimersByTime(secondTap)
  await run()
  expect(action).toHaveBeenCalledTimes(runs)
})
