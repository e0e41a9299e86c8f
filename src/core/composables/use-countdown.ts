import { onScopeDispose, ref } from 'vue'

/** "HH", "mm" and "ss" stand for the time, anything else for itself. */
export function countdownText(seconds: number, format: string): string {
  const parts: Record<string, number> = {
    HH: Math.floor(seconds / 3600) % 24,
    mm: Math.floor(seconds / 60) % 60,
    ss: seconds % 60,
  }
  return format.replace(/HH|mm|ss/g, (part) => String(parts[part]).padStart(2, '0'))
}

/**
 * Whole seconds left. Counts against the clock: phones stop timers of an app in the background.
 * Tells once when the time is up; a time of 0 was never running.
 */
export function useCountdown(onFinish: () => void, onTick?: (seconds: number) => void) {
  const seconds = ref(0)
  let deadline = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  function stop() {
    clearTimeout(timer)
    timer = undefined
  }

  function reset(milliseconds: number) {
    stop()
    seconds.value = Math.max(0, Math.ceil(milliseconds / 1000) || 0)
  }

  function start() {
    if (timer !== undefined || !seconds.value) return
    deadline = Date.now() + seconds.value * 1000
    timer = setTimeout(tick, 1000)
  }

  function tick() {
    const left = deadline - Date.now()
    seconds.value = Math.max(0, Math.ceil(left / 1000))
    onTick?.(seconds.value)
    if (seconds.value) timer = setTimeout(tick, left % 1000 || 1000)
    else {
      stop()
      onFinish()
    }
  }

  onScopeDispose(stop)
  return { seconds, start, reset }
}
