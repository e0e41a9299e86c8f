import { onScopeDispose } from 'vue'

const ticks = 5
const tickLength = 30
const topStep = 50
const frame = 16

/** Moves a scroll area step by step, also where the web view knows no smooth scrolling. */
export function useScrollSteps(scroller: () => HTMLElement | undefined | null) {
  let timer: ReturnType<typeof setInterval> | undefined
  let goesToTarget = false

  const put = (top: number) => {
    const area = scroller()
    if (area) area.scrollTop = top
  }

  function stop() {
    clearInterval(timer)
    goesToTarget = false
  }
  onScopeDispose(stop)

  /** Calls back on arrival, and at once when there is no way to go or another move is under way. */
  function setScrollTop(target: number, arrived?: () => void) {
    const start = scroller()?.scrollTop ?? 0
    if (goesToTarget || start === target) return arrived?.()
    stop()
    goesToTarget = true
    const step = Math.ceil((target - start) / ticks)
    let tick = 0
    timer = setInterval(() => {
      if (++tick <= ticks) return put(start + tick * step)
      clearInterval(timer)
      put(target)
      timer = setTimeout(() => {
        goesToTarget = false
        arrived?.()
      }, frame)
    }, tickLength)
  }

  function toTop() {
    stop()
    let top = scroller()?.scrollTop ?? 0
    if (top <= 0) return
    timer = setInterval(() => {
      top -= topStep
      put(top)
      if (top <= 0) stop()
    }, frame)
  }

  return { setScrollTop, toTop, isMoving: () => goesToTarget }
}
