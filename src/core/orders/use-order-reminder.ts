import { onUnload } from '@/platform/pages'
import { remindOfOrder, type WaitingOrder } from './waiting-order'

/** For a form that has placed an order: says that it waits, when the user goes before the cashier has opened. */
export function useOrderReminder() {
  let waiting: WaitingOrder | undefined
  let isClosed = false

  function tell() {
    const order = waiting
    waiting = undefined
    // The page below is shown by then, and the question is its own.
    if (order) setTimeout(() => void remindOfOrder(order))
  }
  onUnload(() => {
    isClosed = true
    tell()
  })

  return {
    hold(order: WaitingOrder) {
      waiting = order
      // He went while it was still being placed.
      if (isClosed) tell()
    },
    release: () => void (waiting = undefined),
  }
}
