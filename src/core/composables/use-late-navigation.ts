import { usePage } from '@/platform/pages'

/**
 * For a move that follows an answer. It waits while another page lies over this one, and never
 * comes once this page has closed: the user has gone elsewhere.
 */
export function useLateNavigation() {
  const page = usePage()
  const shown = () =>
    new Promise<void>((resolve) => {
      const stop = page.on('show', () => {
        stop()
        resolve()
      })
    })

  return async (move: () => unknown): Promise<void> => {
    while (!page.shown) await shown()
    await move()
  }
}
