import { nextTick, watch } from 'vue'
import { usePage, usePageTimeout } from '@/platform/pages'
import { useLateNavigation } from '@/core/composables/use-late-navigation'

interface Deadline {
  /** Milliseconds left to pay; nothing where nothing is to be paid, and as long as nobody knows. */
  left: () => number | undefined
  /** Reads the order again. */
  ask: () => unknown
  /** For services that leave it to the app: ends the order. */
  expire?: () => Promise<unknown> | undefined
}

/** The services need a moment themselves. */
const settling = 2000

/**
 * When the time to pay is up, here or while nobody looked, the service is asked what has become of the order.
 * Only one that it still has unpaid is ended, once, and only where its countdown ran out before the user's eyes: never
 * behind a cashier. Answers what a countdown calls when it finishes.
 */
export function usePayDeadline({ left, ask, expire }: Deadline) {
  const page = usePage()
  const later = usePageTimeout()
  const whenShown = useLateNavigation()

  let mayExpire = true

  const settle = (wasSeen: boolean) =>
    void later(() => {
      const isSeen = wasSeen && page.shown
      void whenShown(async () => {
        await ask()
        await nextTick()
        if (!isSeen || !page.shown || !mayExpire || left() !== 0) return
        mayExpire = false
        if (await expire?.()?.catch(() => undefined)) await ask()
      })
    }, settling)
  watch(
    () => left() === 0,
    (isOver) => isOver && settle(false),
    { immediate: true },
  )
  return () => settle(page.shown)
}
