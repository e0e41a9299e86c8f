import { afterPaint } from '../paint'
import type { Page } from './page'

/** Milliseconds without a tap before the next one may be meant: longer than the beat of a hammering thumb. */
const calm = 800
/** What a page brings later than this has been waited for. */
const arrival = 3000

let tap: { x: number; y: number; at: number } | undefined
let release = () => {}

document.addEventListener(
  'pointerdown',
  ({ target, clientX: x, clientY: y }) => {
    if (target === pane) return hold()
    tap = { x, y, at: Date.now() }
    release()
  },
  { capture: true, passive: true },
)

const pane = document.createElement('i')
pane.className = 'opening-tap'

let timer: ReturnType<typeof setTimeout> | undefined
function hold() {
  document.body.append(pane)
  clearTimeout(timer)
  timer = setTimeout(() => pane.remove(), calm)
}

/**
 * The second half of a double tap, or of a thumb that thinks itself unheard, isn't meant for what
 * the page that comes to the front, new or again, brings under it. A small pane where the opening tap was takes it; elsewhere taps count at once.
 */
export function takeRestOfTap(page: Page, screen: HTMLElement): void {
  release()
  if (!tap || Date.now() - tap.at > arrival) return
  const { x, y } = tap
  pane.style.left = `${x}px`
  pane.style.top = `${y}px`

  const lookBelow = () => document.elementsFromPoint(x, y).find((element) => element !== pane)
  let below: Element | undefined
  // The button of an order often comes with an answer, after the page.
  const changes = new MutationObserver(() => {
    const present = lookBelow()
    if (present !== below) hold()
    below = present
  })
  const end = setTimeout(() => changes.disconnect(), arrival)

  hold()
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
    clearTimeout(end)
    clearTimeout(timer)
    pane.remove()
  }
}
