import { ref } from 'vue'
import { getCurrentPages, navigateBack, onLoad, onUnload, openAddress, switchTab, usePage } from '@/platform/pages'
import { getUserInfo } from '@/core/apis/account-settings'
import { querySignInSession } from '@/core/apis/sign-in'
import { useLateNavigation } from '@/core/composables/use-late-navigation'
import { exchangeTicket, isLoggedIn } from '@/core/service/auth/auth'
import { tabInPlaceOfAnothers, useSignIn } from '@/core/service/auth/session'
import { webViewUrl } from '@/core/service/links/web-view'
import { sessionToken } from '@/core/session-token'
import { useUserStore } from '@/core/stores/user'
import { isHttpUrl, plainAddress } from '@/core/utils/url'

/** What both sign-in pages do around their form: the session of the visit, and the way back to the page that asked for it. */
export function useSignInFlow() {
  const { enter, exit } = useSignIn()
  const user = useUserStore()
  const page = usePage()
  const whenShown = useLateNavigation()
  /** `delta` and `url` say where to go afterwards; the other way of signing in takes them along. */
  const delta = ref<string>()
  const url = ref<string>()
  let finished = false

  onLoad((query) => {
    enter()
    delta.value = query.delta
    url.value = query.url
  })
  onUnload(() => finished || exit())

  let visit: Promise<string | undefined> | undefined
  /** Asked for once; again only where that failed. */
  function signInSession(): Promise<string | undefined> {
    visit ??= querySignInSession().catch(() => undefined)
    return visit.then((rst) => {
      if (!rst) visit = undefined
      return rst
    })
  }
  void signInSession()

  async function leave() {
    const target = isLoggedIn() ? url.value : undefined
    const fresh = tabInPlaceOfAnothers()
    if (fresh) await switchTab(fresh)
    // The only page gives its own place to the target.
    else if (!target || getCurrentPages().length > 1) await navigateBack(Number(delta.value) || 1)
    if (target) openSignInTarget(target)
  }

  /** Makes the ticket a session. A user who left the page before has changed his mind. */
  async function finish(ticket: string | undefined) {
    if (!ticket || page.closed) return
    // Nothing of the user who was signed in until now goes over to the next.
    if (isLoggedIn()) user.clearLoginInfo()
    if (!(await exchangeTicket(ticket))) return
    // Signed in he is; what can't be read now is read when it is shown.
    const info = await getUserInfo().catch(() => undefined)
    // Unless that was refused: the session has ended already, and he tries again here.
    if (!isLoggedIn()) return
    if (info) user.setUserinfo(info)
    else user.setAuth(true)
    await whenShown(() => {
      finished = true
      exit({ token: sessionToken() })
      return leave()
    })
  }

  return { delta, url, signInSession, finish, leave }
}

/** Links from outside may bring the address encoded. */
function openSignInTarget(url: string) {
  const target = plainAddress(url)
  openAddress(isHttpUrl(target) ? webViewUrl(target) : target, { replace: true })
}
