import { watch } from 'vue'
import { isLoggedIn } from '@/core/service/auth/auth'

/**
 * The orders from before this page, to tell its own from them after a lost answer: the user may want the
 * same once more. Read as soon as somebody is signed in, so never with an order of this page among them;
 * rejects where they couldn't be read, and nobody can tell then.
 */
export function useEarlierOrders<T>(load: () => Promise<T[]>): () => Promise<T[]> {
  let before: Promise<T[]> | undefined
  watch(
    isLoggedIn,
    (isIn) => {
      if (!isIn) return
      before = load()
      before.catch(() => undefined)
    },
    { immediate: true },
  )
  return () => before ?? Promise.reject(new Error('Nobody is signed in'))
}
