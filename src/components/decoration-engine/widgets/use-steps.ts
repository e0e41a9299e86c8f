import { ref, useTemplateRef } from 'vue'
import { useAwake } from '@/components/media/u-swiper/use-awake'
import { useInterval } from '@/core/composables/use-interval'

/** Px that a finger travels at least to turn the page. */
const threshold = 30

interface StepOptions {
  count: () => number
  /** Milliseconds; nothing where it doesn't move by itself. */
  period: () => number | undefined
  /** After the last comes the first. */
  wraps?: boolean
}

/**
 * Cards that change places step by step, by a swipe or by themselves. A touch ends the latter; a
 * swipe in a circle starts it again. The element is the template's ref "steps".
 */
export function useSteps({ count, period, wraps = false }: StepOptions) {
  const current = ref(0)
  const isMoving = ref(true)

  function step(by: 1 | -1) {
    const next = current.value + by
    if (wraps) current.value = (next + count()) % count()
    else if (next >= 0 && next < count()) current.value = next
  }

  const awake = useAwake(useTemplateRef<HTMLElement>('steps'))
  useInterval(
    () => step(1),
    () => (isMoving.value && awake.value && count() > 1 ? period() : undefined),
  )

  let start = 0
  return {
    current,
    touch: {
      touchstart: ({ changedTouches: [finger] }: TouchEvent) => (start = finger?.clientX ?? 0),
      touchend({ changedTouches: [finger] }: TouchEvent) {
        const travelled = (finger?.clientX ?? start) - start
        const isSwipe = Math.abs(travelled) > threshold
        isMoving.value = wraps && isSwipe
        if (isSwipe) step(travelled > 0 ? -1 : 1)
      },
    },
  }
}
