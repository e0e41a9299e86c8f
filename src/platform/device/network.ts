/** Tells when the phone has a network again; answers how to stop listening. */
export function onNetworkBack(handler: () => void): () => void {
  window.addEventListener('online', handler)
  return () => window.removeEventListener('online', handler)
}
