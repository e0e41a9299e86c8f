/*
 * Drives the countdown with a faked clock and timers, so that minutes pass at once and a sleeping
 * phone can be imitated.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { useCountdown } from './use-countdown'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * The scope gives the countdown's disposal hook an owner, as no component is mounted here.
 */
function countdown() {
  const finish = vi.fn()
  return { finish, ...effectScope().run(() => useCountdown(finish))! }
}

it('counts started seconds whole and finishes once', () => {
  const { seconds, reset, start, finish } = countdown()
  reset(1500)
  start()
  expect(seconds.value).toBe(2)
  vi.advanceTimersByTime(1000)
  expect(seconds.value).toBe(1)
  vi.advanceTimersByTime(60_000)
  expect([seconds.value, finish.mock.calls.length]).toEqual([0, 1])
})

it('knows the time after a rest in the background', () => {
  const { seconds, reset, start } = countdown()
  reset(600_000)
  start()
  // Moves the clock without firing timers. The tick a second later finds 600 - 301 = 299 seconds
  // left.
  vi.setSystemTime(Date.now() + 300_000)
  vi.advanceTimersByTime(1000)
  expect(seconds.value).toBe(299)
})

it('never finishes what did not run', () => {
  const { reset, start, finish } = countdown()
  reset(-5)
  start()
  vi.advanceTimersByTime(5000)
  expect(finish).not.toHaveBeenCalled()
})
