import { nextTick, onScopeDispose, watch } from 'vue'
import { onHide, usePage, usePageTimeout } from '@/platform/pages'
import { useLateNavigation } from '@/core/composables/use-late-navigation'

interface Deadline {
  /** Milliseconds left to pay; nothing where nothing is to be paid, and as long as nobody knows. */
  left: () => number | undefined
  /** Reads the order again. */
  ask: () => unknown
  /** For services that leave it to the app: ends the order, unless its user has left the page meanwhile, perhaps to pay. */
  expire?: (stays: () => boolean) => Promise<unknown> | undefined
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
  /** How often the user has left the page, or a list this card, whose order may be another one by now. */
  let departures = 0
  const leave = () => void departures++
  onHide(leave)
  onScopeDispose(leave)

  const settle = (wasSeen: boolean) => {
    const before = departures
    const stays = () => page.shown && departures === before
    later(() => {
      void whenShown(async () => {
        await ask()
        await nextTick()
        if (!wasSeen || !stays() || !mayExpire || left() !== 0) return
        mayExpire = false
        if (await expire?.(stays)?.catch(() => undefined)) await ask()
      })
    }, settling)
  }
  watch(
    () => left() === 0,
    (isOver) => isOver && settle(false),
    { immediate: true },
  )
  return () => settle(page.shown)
}
