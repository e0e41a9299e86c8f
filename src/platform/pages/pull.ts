import { onScopeDispose, reactive, watchEffect } from 'vue'

export type PullPhase = 'idle' | 'pulling' | 'releasing' | 'refreshing'

export interface PullOptions {
  scroller: () => HTMLElement | undefined
  /** How far, in px, the finger's pull has to bring the content down. */
  threshold?: number
  /** The refresh runs until the answer settles. */
  refresh: () => unknown
}

/** Pulling a scroll area down at its top: follows the finger, refreshes past the threshold. */
export function usePull({ scroller, threshold = 56, refresh }: PullOptions) {
  const pull = reactive<{ phase: PullPhase; distance: number }>({ phase: 'idle', distance: 0 })
  let startY = 0
  let follows = false

  async function start() {
    if (pull.phase === 'refreshing') return
    pull.phase = 'refreshing'
    pull.distance = threshold
    try {
      await refresh()
    } finally {
      pull.phase = 'idle'
      pull.distance = 0
    }
  }

  const down = (event: TouchEvent) => {
    follows = pull.phase === 'idle' && event.touches.length === 1 && (scroller()?.scrollTop ?? 1) <= 0
    startY = event.touches[0].clientY
  }
  const move = (event: TouchEvent) => {
    if (!follows) return
    const travel = event.touches[0].clientY - startY
    if (travel <= 0 || (scroller()?.scrollTop ?? 1) > 0) {
      follows = travel > 0
      pull.phase = 'idle'
      pull.distance = 0
      return
    }
    if (event.cancelable) event.preventDefault()
    pull.distance = travel / (1 + travel / 240)
    pull.phase = pull.distance >= threshold ? 'releasing' : 'pulling'
  }
  const up = () => {
    if (!follows) return
    follows = false
    if (pull.phase === 'releasing') start().catch((error) => console.warn('refresh failed', error))
    else {
      pull.phase = 'idle'
      pull.distance = 0
    }
  }

  let stop = () => {}
  watchEffect(() => {
    stop()
    const area = scroller()
    if (!area) return
    area.addEventListener('touchstart', down, { passive: true })
    area.addEventListener('touchmove', move, { passive: false })
    area.addEventListener('touchend', up)
    area.addEventListener('touchcancel', up)
    stop = () => {
      area.removeEventListener('touchstart', down)
      area.removeEventListener('touchmove', move)
      area.removeEventListener('touchend', up)
      area.removeEventListener('touchcancel', up)
    }
  })
  onScopeDispose(() => stop())

  return { pull, start }
}
