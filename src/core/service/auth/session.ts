import { storeToRefs } from 'pinia'
import { watch } from 'vue'
import { getCurrentPages, navigateTo, pageUrl, reLaunch, whenDrawn } from '@/platform/pages'
import { onChangeElsewhere } from '@/platform/storage'
import { getUserInfo } from '@/core/apis/account-settings'
import { onSessionRefused } from '@/core/apis/session-refused'
import { sessionToken } from '@/core/session-token'
import { StorageDomain } from '@/core/storage'
import { useLocationRefs } from '@/core/stores/location'
import { useSignRefs, useSignStore } from '@/core/stores/sign'
import { useUserStore } from '@/core/stores/user'
import { checkToken, isLoggedIn } from './auth'

/** How pages see the session: who is signed in, and the way to the sign-in page. */
const eagerAttempts = 4
/** Between later attempts; each is twice as long as the one before. */
const shortestPause = 3000
const longestPause = 60_000
const patience = 10_000
const resultStays = 800

/**
 * Once at start. A token that can't be checked now is kept, and asked about until somebody
 * answers for it: neither a weak network at the gate nor a busy service costs anybody a fresh sign-in.
 */
export async function checkSession(): Promise<void> {
  const user = useUserStore()
  if (user.session === 'guest') return user.clearLoginInfo()
  let pause = shortestPause
  for (let attempt = 1; user.session === 'unconfirmed'; attempt++) {
    const token = sessionToken()
    const known = await checkToken(attempt <= eagerAttempts ? undefined : patience).catch(() => undefined)
    // If the user has signed in or out meanwhile, that has settled it.
    if (known && isLoggedIn()) {
      user.setAuth(true)
      // The phone has kept the least of it.
      void refreshUserInfo().catch(() => undefined)
    } else if (known === false && sessionToken() === token) user.clearLoginInfo()
    else if (attempt >= eagerAttempts) {
      await new Promise((resolve) => setTimeout(resolve, pause))
      pause = Math.min(2 * pause, longestPause)
    }
  }
}

/** Marks that a sign-in page is open, and hands back its result when it closes. */
export function useSignIn() {
  const sign = useSignStore()
  const { signBackParam, atSignIn } = useSignRefs()
  return {
    enter: () => sign.setAtSignIn(true),
    exit(result?: { token?: string }) {
      sign.setAtSignIn(false)
      sign.setSignBackParam(result)
      setTimeout(() => sign.setSignBackParam(undefined), resultStays)
    },
    signBackParam,
    atSignIn,
  }
}

const signInPages: string[] = ['/sub/sign-in/pages/index', '/sub/sign-in/pages/by-mobile/index', '/sub/sign-in/pages/by-password/index']

/** Opens the sign-in page, once. It goes back `delta` pages when it has finished. */
export function goSignIn(delta?: number): void {
  const { enter, exit } = useSignIn()
  // The mark alone may outlive a page that was left before its code had come.
  if (getCurrentPages().some(({ path }) => signInPages.includes(path))) return
  enter()
  navigateTo(pageUrl('/sub/sign-in/pages/by-mobile/index', { delta: delta || undefined })).catch(() => exit())
}

/** The session and the position as pages read them. */
export function useUser() {
  const userStore = useUserStore()
  const { userInfo, session, recommend } = storeToRefs(userStore)
  return { userStore, userInfo, session, recommend, ...useLocationRefs() }
}

/** Reads the user's record anew. What comes after the session has changed belongs to nobody. */
export async function refreshUserInfo(): Promise<void> {
  const user = useUserStore()
  const { userInfo } = user
  const info = await getUserInfo()
  if (user.session !== 'guest' && user.userInfo?.userId === userInfo?.userId) user.setUserinfo(info)
}

/** The pages that were open when a user's session ended: they hold what he has typed and chosen. */
let left: { userId: string; pages: number[] } | undefined

/** The tab to begin at when pages that another user has left are still open below the sign-in page. */
export function tabInPlaceOfAnothers(): string | undefined {
  const { userInfo } = useUserStore()
  if (!userInfo || !left || left.userId === userInfo.userId) return undefined
  const below = getCurrentPages().slice(0, -1)
  if (!below.some(({ id, isTab }) => !isTab && left?.pages.includes(id))) return undefined
  return below[0]?.isTab ? below[0].path : '/pages/index/index'
}

/** From now on a refused token ends the session and asks for a new one. */
export function guardSession(): void {
  const user = useUserStore()
  watch(
    () => user.userInfo?.userId,
    (_, userId) => userId && (left = { userId, pages: getCurrentPages().map(({ id }) => id) }),
    { flush: 'sync' },
  )
  onChangeElsewhere(StorageDomain.user, () => {
    if (!user.adoptSession() || !user.userInfo) return
    if (left && left.userId !== user.userInfo.userId) void reLaunch('/pages/index/index')
    void checkSession()
  })
  const refused = () => {
    void user.loggout()
    // The services have ended it themselves: nobody waits for them.
    user.clearLoginInfo()
    goSignIn()
    return whenDrawn()
  }
  let doubtful: string | undefined
  /** The account service decides, and is asked once in a while, however many requests fail. */
  async function doubted(token: string) {
    if (doubtful === token) return
    doubtful = token
    setTimeout(() => (doubtful = undefined), longestPause)
    const known = await checkToken(patience).catch(() => undefined)
    if (known === false && sessionToken() === token) void refused()
  }
  onSessionRefused({ refused, doubted: (token) => void doubted(token) })
}
