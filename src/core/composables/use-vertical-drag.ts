import { computed, ref } from 'vue'

/** Pixels that a finger may tremble during a tap. */
const tremble = 5
/** How far a flick carries on, in milliseconds of its speed. */
const carry = 180

/** Moves an element up and down with the finger, and a little further when it lets go. */
export function useVerticalDrag({ start, end }: { start: number; end: () => number }) {
  const offset = ref(start)
  const isHeld = ref(false)
  let grip = 0
  let from = 0
  let last = { y: 0, time: 0 }
  let speed = 0
  let dragged = false

  const moveTo = (target: number) => (offset.value = Math.min(Math.max(target, 0), end()))
  const release = () => {
    if (!isHeld.value) return
    isHeld.value = false
    if (dragged) moveTo(offset.value + speed * carry)
  }

  const handlers = {
    pointerdown(event: PointerEvent) {
      if (event.currentTarget instanceof Element) event.currentTarget.setPointerCapture(event.pointerId)
      isHeld.value = true
      dragged = false
      speed = 0
      from = event.clientY
      grip = event.clientY - offset.value
      last = { y: event.clientY, time: event.timeStamp }
    },
    pointermove({ clientY, timeStamp }: PointerEvent) {
      if (!isHeld.value) return
      dragged ||= Math.abs(clientY - from) > tremble
      if (!dragged) return
      speed = (clientY - last.y) / Math.max(timeStamp - last.time, 1)
      last = { y: clientY, time: timeStamp }
      moveTo(clientY - grip)
    },
    pointerup: release,
    pointercancel: release,
  }

  const style = computed(() => ({
    transform: `translateY(${offset.value}px)`,
    transition: isHeld.value ? 'none' : 'transform 0.4s cubic-bezier(0.2, 0.8, 0.3, 1)',
  }))

  /** Whether the last touch was a drag, not a tap. */
  return { style, handlers, wasDragged: () => dragged }
}
