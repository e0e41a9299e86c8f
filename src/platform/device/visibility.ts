/** Tells when the app comes to the front and when it leaves it; answers how to stop listening. */
export function onAppVisibility(handler: (visible: boolean) => void): () => void {
  const tell = () => handler(document.visibilityState !== 'hidden')
  document.addEventListener('visibilitychange', tell)
  return () => document.removeEventListener('visibilitychange', tell)
}
