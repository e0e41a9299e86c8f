import { reactive, watchEffect } from 'vue'

/** `idle`, `completed` and `failed` (let go too early, or rejected) rest until the next pull. */
export type RefresherState = 'idle' | 'ready' | 'refreshing' | 'completed' | 'failed'

export interface PullOptions {
  scroller: () => HTMLElement | undefined | null
  /** How far, in px, the finger's pull has to bring the content down. */
  threshold?: number
  /** The refresh runs until the answer settles. */
  refresh: () => unknown
}

/** Pulling a scroll area down at its top: follows the finger, refreshes past the threshold. */
export function usePull({ scroller, threshold = 60, refresh }: PullOptions) {
  const pull = reactive<{ state: RefresherState; distance: number }>({ state: 'idle', distance: 0 })
  let from: { x: number; y: number } | undefined

  function rest(state: RefresherState) {
    pull.state = state
    pull.distance = 0
  }

  async function start() {
    if (pull.state === 'refreshing') return
    pull.state = 'refreshing'
    pull.distance = threshold
    try {
      await refresh()
      rest('completed')
    } catch (error) {
      rest('failed')
      console.warn('refresh failed', error)
    }
  }

  function down({ touches, target }: TouchEvent) {
    const [{ clientX: x, clientY: y }] = touches
    const mayPull = pull.state !== 'refreshing' && touches.length === 1 && isAtTop(target, scroller())
    from = mayPull ? { x, y } : undefined
  }

  function move(event: TouchEvent) {
    if (!from) return
    const [{ clientX, clientY }] = event.touches
    const travel = clientY - from.y
    const isPulling = pull.state === 'ready'
    // An area inside this one has taken the finger, or it goes up or sideways.
    if (event.defaultPrevented || travel <= 0 || (!isPulling && Math.abs(clientX - from.x) > travel)) {
      from = undefined
      if (isPulling) rest('failed')
      return
    }
    if (event.cancelable) event.preventDefault()
    pull.state = 'ready'
    pull.distance = travel / (1 + travel / 240)
  }

  function up() {
    if (from && pull.state === 'ready') {
      if (pull.distance >= threshold) void start()
      else rest('failed')
    }
    from = undefined
  }

  watchEffect((onCleanup) => {
    const area = scroller()
    if (!area) return
    area.addEventListener('touchstart', down, { passive: true })
    area.addEventListener('touchmove', move, { passive: false })
    area.addEventListener('touchend', up)
    area.addEventListener('touchcancel', up)
    onCleanup(() => {
      area.removeEventListener('touchstart', down)
      area.removeEventListener('touchmove', move)
      area.removeEventListener('touchend', up)
      area.removeEventListener('touchcancel', up)
    })
  })

  return { pull, start }
}

/** Whether nothing between the finger and the area, the area included, is scrolled down. */
function isAtTop(target: EventTarget | null, area?: HTMLElement | null): boolean {
  let element = target instanceof Element ? target : null
  while (element && element !== area) {
    if (element.scrollTop > 0) return false
    element = element.parentElement
  }
  return Boolean(area && area.scrollTop <= 0)
}
