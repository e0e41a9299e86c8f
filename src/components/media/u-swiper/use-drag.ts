/** Follows one finger along an axis. Positions count in slides; a drag that the page scrolls with ends without a move. */
export interface DragOptions {
  isVertical: () => boolean
  /** The length of a slide in px, asked once for each drag; without one there is no drag. */
  begin: () => number | undefined
  move: (travelled: number) => void
  /** `speed` in slides a millisecond. */
  end: (travelled: number, speed: number) => void
}

/** A swiper inside another takes the gesture for itself. */
const taken = new WeakSet<Event>()

/** What a finger may tremble while it taps, in px. */
const tremble = 6

export function useDrag({ isVertical, begin, move, end }: DragOptions) {
  let start: { at: number; time: number; length: number } | undefined
  let travelled = 0
  let isDrag = false
  const at = (event: PointerEvent) => (isVertical() ? event.clientY : event.clientX)

  function finish(event: PointerEvent) {
    if (!start) return
    const { time } = start
    start = undefined
    end(isDrag ? travelled : 0, travelled / Math.max(1, event.timeStamp - time))
  }

  return {
    pointerdown(event: PointerEvent) {
      if (taken.has(event) || !event.isPrimary || event.button) return
      const length = begin()
      if (!length) return
      taken.add(event)
      start = { at: at(event), time: event.timeStamp, length }
      travelled = 0
      isDrag = false
    },
    pointermove(event: PointerEvent) {
      if (!start) return
      const distance = start.at - at(event)
      if (!isDrag) {
        if (Math.abs(distance) < tremble) return
        isDrag = true
        if (event.currentTarget instanceof Element) event.currentTarget.setPointerCapture(event.pointerId)
      }
      travelled = distance / start.length
      move(travelled)
    },
    pointerup: finish,
    pointercancel(event: PointerEvent) {
      isDrag = false
      finish(event)
    },
    /** The end of a drag is no tap. */
    clickCapture(event: Event) {
      if (isDrag) event.stopPropagation()
      isDrag = false
    },
  }
}
