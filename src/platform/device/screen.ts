import { nativePhone } from './phone'

export interface PhoneScreen {
  /** As bright as it gets, and without going dark by itself; false gives it back to the user's settings. */
  setScreenBright(bright: boolean): void
}

/** A page and what opens over it may both want it. */
let wishes = 0

/** For a code that is to be scanned; the answer ends it. A browser can only keep its screen from going dark. */
export function brightenScreen(): () => void {
  const phone = nativePhone()
  if (phone) {
    if (!wishes++) phone.setScreenBright(true)
    return () => void (--wishes || phone.setScreenBright(false))
  }
  // Refused on a low battery, and unknown to older browsers.
  const lock = 'wakeLock' in navigator ? navigator.wakeLock.request('screen').catch(() => undefined) : undefined
  return () => void lock?.then((held) => held?.release())
}
