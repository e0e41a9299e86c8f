import { doubleTap } from '../double-tap'
import { afterPaint } from '../paint'
import type { Page } from './page'

/** Milliseconds without a tap before the next one may be meant: longer than the beat of a hammering thumb. */
const calm = 800
/** What a page brings later than this has been waited for. */
const arrival = 3000

let tap: { x: number; y: number; at: number } | undefined
let release = () => {}

let pane: HTMLElement

/** Once, at start. */
export function followTaps() {
  // A tap that it has taken is no tap beside an open panel either.
  pane ??= Object.assign(document.createElement('i'), { className: 'opening-tap', onclick: (taken: Event) => taken.stopPropagation() })
  document.addEventListener('pointerdown', follow, { capture: true, passive: true })
}

function follow({ target, clientX: x, clientY: y }: PointerEvent) {
  if (target === pane) return hold()
  tap = { x, y, at: Date.now() }
  release()
  pane.remove()
}

let timer: ReturnType<typeof setTimeout> | undefined
let pause = calm
let end = 0
function hold(time = pause) {
  pause = time
  end = Math.max(pane.isConnected ? end : 0, Date.now() + time)
  document.body.append(pane)
  clearTimeout(timer)
  timer = setTimeout(() => pane.remove(), end - Date.now())
}

/** Lays the pane where the last tap was, unless that is long ago. */
function cover(time: number) {
  if (!tap || Date.now() - tap.at > arrival) return undefined
  pane.style.left = `${tap.x}px`
  pane.style.top = `${tap.y}px`
  hold(time)
  return tap
}

/**
 * For what opens over a page, and for what it covered once it closes: the second half of a double
 * tap is no answer to a question that nobody has read yet.
 */
export const takeSecondTap = (): void => void cover(doubleTap)

/**
 * The second half of a double tap, or of a thumb that thinks itself unheard, isn't meant for what
 * the page that comes to the front, new or again, brings under it. A small pane where the opening tap was takes it; elsewhere taps count at once.
 */
export function takeRestOfTap(page: Page, screen: HTMLElement): void {
  release()
  const opening = cover(calm)
  if (!opening) return
  const { x, y } = opening

  const lookBelow = () => document.elementsFromPoint(x, y).find((element) => element !== pane)
  let below: Element | undefined
  // The button of an order often comes with an answer, after the page.
  const changes = new MutationObserver(() => {
    const present = lookBelow()
    if (present !== below) hold(calm)
    below = present
  })
  const arrived = setTimeout(() => changes.disconnect(), arrival)

  let isOver = false
  // What lies at a point needs a layout: the first frame doesn't wait for one.
  void afterPaint().then(() => {
    if (isOver) return
    below = lookBelow()
    changes.observe(screen, { childList: true, subtree: true })
  })
  const stops = [page.on('hide', () => release()), page.on('unload', () => release())]
  release = () => {
    release = () => {}
    isOver = true
    stops.forEach((stop) => stop())
    changes.disconnect()
    clearTimeout(arrived)
    clearTimeout(timer)
    pane.remove()
  }
}
