import { storeToRefs } from 'pinia'
import { watch } from 'vue'
import { getCurrentPages, navigateTo, pageUrl } from '@/platform/pages'
import { getUserInfo } from '@/core/apis/account-settings'
import { onSessionRefused } from '@/core/apis/session-refused'
import { pagePaths } from '@/core/config/page-paths'
import { getStorage, StorageKey } from '@/core/storage'
import { useLocationRefs } from '@/core/stores/location'
import { useSignRefs, useSignStore } from '@/core/stores/sign'
import { useUserStore } from '@/core/stores/user'
import { checkToken, isLoggedIn } from './auth'

/** How pages see the session: who is signed in, and the way to the sign-in page. */
const attempts = 4
/** Between later attempts, and for their answers. */
const pause = 3000
const patience = 10_000
const resultStays = 800

/**
 * Once at start. A token that can't be checked now is kept, and asked about until somebody
 * answers: a weak network at the gate must not cost anybody a fresh sign-in.
 */
export async function checkSession(): Promise<void> {
  const token = getStorage(StorageKey.token)
  const known = await askRepeatedly()
  if (known === undefined) void askLater(token)
  else settle(token, known)
  useUserStore().setChecked(true)
}

/** Who signed in or out meanwhile has already settled it. */
function settle(token: unknown, known: boolean) {
  if (getStorage(StorageKey.token) !== token) return
  const user = useUserStore()
  if (known) return user.setAuth(true)
  useSignStore().setAtSignIn(false)
  user.clearLoginInfo()
}

async function askLater(token: unknown) {
  while (getStorage(StorageKey.token) === token) {
    await new Promise((resolve) => setTimeout(resolve, pause))
    const known = await checkToken(patience).catch(() => undefined)
    if (known !== undefined) return settle(token, known)
  }
}

/** Nothing when no attempt was answered. */
async function askRepeatedly(): Promise<boolean | undefined> {
  for (let attempt = 0; attempt < attempts; attempt++) {
    if (!isLoggedIn()) return false
    try {
      return await checkToken()
    } catch {
      // Asked again at once.
    }
  }
  return undefined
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

const signInPages: string[] = [pagePaths.signIn, pagePaths.signInByMobile, pagePaths.signInByPassword]

/** Opens the sign-in page, once. It goes back `delta` pages when it has finished. */
export function goSignIn(delta?: number): void {
  const { enter, exit } = useSignIn()
  // The mark alone may outlive a page that was left before its code had come.
  if (getCurrentPages().some(({ path }) => signInPages.includes(path))) return
  enter()
  navigateTo(pageUrl(pagePaths.signInByMobile, { delta: delta || undefined })).catch(() => exit())
}

/** The session and the position as pages read them; `completed` is called once the start's check is done. */
export function useUser(options: { completed?: (auth: boolean) => void } = {}) {
  const userStore = useUserStore()
  const { userInfo, auth, recommend, checked } = storeToRefs(userStore)
  const { completed } = options
  if (completed) {
    if (checked.value) completed(auth.value)
    else {
      const stop = watch(checked, () => {
        stop()
        completed(auth.value)
      })
    }
  }
  return { userStore, userInfo, auth, recommend, ...useLocationRefs() }
}

/** Reads the user's record anew. What comes after the session has changed belongs to nobody. */
export async function refreshUserInfo(): Promise<void> {
  const user = useUserStore()
  const { userInfo } = user
  const info = await getUserInfo()
  if (user.auth && user.userInfo?.userId === userInfo?.userId) user.setUserinfo(info)
}

/** From now on a refused token ends the session and asks for a new one. */
export function guardSession(): void {
  onSessionRefused(() => {
    void useUserStore().loggout()
    goSignIn()
  })
}
