/** Calls at most once in the interval; calls between are dropped. */
export function throttle<A extends unknown[]>(run: (...args: A) => void, interval: number): (...args: A) => void {
  let last = -Infinity
  return (...args) => {
    const now = Date.now()
    if (now - last <= interval) return
    last = now
    run(...args)
  }
}

/** Calls once the calls have paused for the wait; with `immediate` at the first of them instead. */
export function debounce<A extends unknown[]>(
  run: (...args: A) => void,
  wait: number,
  immediate = false,
): (...args: A) => void {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...args) => {
    if (immediate && timer === undefined) run(...args)
    clearTimeout(timer)
    timer = setTimeout(() => {
      timer = undefined
      if (!immediate) run(...args)
    }, wait)
  }
}
