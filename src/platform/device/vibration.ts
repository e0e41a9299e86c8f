/** A touch that can be felt, where the phone has that. */
export function vibrate(): void {
  if ('vibrate' in navigator) navigator.vibrate(15)
}
