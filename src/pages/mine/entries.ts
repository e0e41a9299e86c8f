import { inject, type InjectionKey } from 'vue'
import { toastComingSoon } from '@/platform/feedback'
import { openAddress } from '@/platform/pages'
import { apiPrefixes } from '@/core/config'
import { isLoggedIn } from '@/core/service/auth/auth'

/** One door of the mine tab. */
export interface MineEntry {
  title: string
  icon: string
  /** The page that it opens. */
  url?: string
  /** Needs a signed-in user. */
  auth?: boolean
  /** Runs before the page opens, or in place of one. */
  callback?: () => void
}

export const mineIcon = (path: string) => `${apiPrefixes.obs}${path}`

/** The page asks guests to sign in, for all its cards. */
export const askSignInKey: InjectionKey<() => void> = Symbol('askSignIn')

/** What a tap on any entry does. */
export function useEntryTap() {
  const askSignIn = inject(askSignInKey, () => undefined)
  return ({ auth, callback, url }: MineEntry) => {
    if (auth && !isLoggedIn()) return askSignIn()
    callback?.()
    if (url) openAddress(url)
    else if (url === '') toastComingSoon()
  }
}
