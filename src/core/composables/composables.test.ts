/*
 * Checks the interval and the tap counter on fake timers, so that periods and pauses pass at once
 * and exactly. The interval runs in an effect scope, which stands in for a component and can be
 * stopped like one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { effectScope, nextTick, ref } from 'vue'
import { useInterval } from './use-interval'
import { useTapCounter } from './use-tap-counter'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a countdown keeps its first period and ends with its delay, or with its component', async () => {
  const tick = vi.fn()
  const delay = ref<number | undefined>(1000)
  const scope = effectScope()
  scope.run(() => useInterval(tick, delay))

  // Two ticks in 2000 ms show that the period is still 1000; a new one of 2000 would give one.
  delay.value = 2000
  await nextTick()
  vi.advanceTimersByTime(2000)
  expect(tick).toHaveBeenCalledTimes(2)

  delay.value = undefined
  await nextTick()
  vi.advanceTimersByTime(5000)
  expect(tick).toHaveBeenCalledTimes(2)

  delay.value = 1000
  await nextTick()
  scope.stop()
  vi.advanceTimersByTime(5000)
  expect(tick).toHaveBeenCalledTimes(2)
})

test('only quick taps add up', () => {
  const counts: number[] = []
  const tap = useTapCounter((count) => counts.push(count), 5)
  const tapAfter = (pauses: number[]) =>
    pauses.forEach((pause) => {
      vi.advanceTimersByTime(pause)
      tap()
    })

  // The sixth quick tap passes the limit of 5 and counts as 1 again. After that 200 ms still adds
  // up to 2, while a pause of 300 ms starts over.
  tapAfter([0, 200, 200, 200, 200, 200])
  expect(counts).toEqual([1, 2, 3, 4, 5, 1])
  tapAfter([200, 300])
  expect(counts.slice(6)).toEqual([2, 1])
})
