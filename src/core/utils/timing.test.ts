/*
 * Replays calls at set times on a fake clock, which also drives the `Date.now()` that `throttle`
 * reads, and compares when the wrapped function ran.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { debounce, throttle } from './timing'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** The times at which a function ran that was called at the given ones. */
function runsOf(wrap: (run: () => void) => () => void, calls: number[]): number[] {
  const start = Date.now()
  const runs: number[] = []
  const call = wrap(() => runs.push(Date.now() - start))
  for (const at of calls) setTimeout(call, at)
  // Also runs the timers that `debounce` sets along the way, which end after the last call.
  vi.runAllTimers()
  return runs
}

// With a wait of 300, the burst ending at 200 runs at 500 and the call at 900 runs at 1200.
test.each([
  ['throttle', (run: () => void) => throttle(run, 500), [0, 200, 600], [0, 600]],
  ['debounce', (run: () => void) => debounce(run, 300), [0, 100, 200, 900], [500, 1200]],
  ['immediate debounce', (run: () => void) => debounce(run, 300, true), [0, 100, 200, 900], [0, 900]],
])('%s', (_, wrap, calls, expected) => {
  expect(runsOf(wrap, calls)).toEqual(expected)
})
