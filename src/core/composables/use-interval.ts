import { onScopeDispose, toValue, watch, type MaybeRefOrGetter } from 'vue'

/**
 * Ticks while the delay holds a number of milliseconds. Another number doesn't restart a running
 * timer; nothing or 0 stops it, and so does the end of the component.
 */
export function useInterval(tick: () => void, delay: MaybeRefOrGetter<number | null | undefined>) {
  let timer: ReturnType<typeof setInterval> | undefined

  function stop() {
    clearInterval(timer)
    timer = undefined
  }

  watch(
    () => toValue(delay),
    (period) => {
      if (!period) stop()
      else timer ??= setInterval(tick, period)
    },
    { immediate: true },
  )
  onScopeDispose(stop, true)
  return { stop }
}
