import { watch } from 'vue'
import { isLoggedIn } from '@/core/service/auth/auth'
import { useLatest } from './use-latest'

/** `useLatest` for what is the user's own: it loads once somebody is signed in. */
export function useOwnData<T>(loader: () => Promise<T | null | undefined>) {
  const latest = useLatest(loader)
  watch(isLoggedIn, (isIn) => (isIn ? void latest.read() : latest.clear()), { immediate: true })
  return latest
}
