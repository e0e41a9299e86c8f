// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { getCurrentPages, navigateBack, navigateTo, startPages, switchTab } from '@/platform/pages'
import type { UserInfo } from '@/core/apis/account-settings'
import { routes } from '@/core/config/routes'
import { keepTokens } from '@/core/session-token'
import { useUserStore } from '@/core/stores/user'
import { checkSession, goSignIn, guardSession, refreshUserInfo, tabInPlaceOfAnothers } from './session'

/**
 * Made in `vi.hoisted` because vitest moves `vi.mock` above the imports: a plain constant would
 * not exist yet when the factory runs.
 */
const { getUserInfo } = vi.hoisted(() => ({ getUserInfo: vi.fn<() => Promise<UserInfo>>() }))
vi.mock('@/core/apis/account-settings', () => ({ getUserInfo }))

test('opens the sign-in page once, and again after it was left before its code had come', async () => {
  setActivePinia(createPinia())
  startPages({ routes })
  const depth = getCurrentPages().length
  goSignIn()
  goSignIn()
  expect(getCurrentPages()).toHaveLength(depth + 1)
  await navigateBack()
  // The mark that `enter` set still stands, as no page has called `exit`. `goSignIn` goes by the
  // open pages instead, or this call would open nothing.
  goSignIn(2)
  expect(getCurrentPages()[depth]).toMatchObject({ path: '/sub/sign-in/pages/by-mobile/index', query: { delta: '2' } })
})

test('drops what is read of a user who has signed out meanwhile', async () => {
  setActivePinia(createPinia())
  const user = useUserStore()
  const info = { userId: '7', birthday: '未设置' }
  user.setUserinfo(info)
  // Signs out while the record is on its way. `refreshUserInfo` noted user 7 before the call and
  // finds a guest after it; without that check the late answer would put him back.
  getUserInfo.mockImplementation(async () => {
    user.clearLoginInfo()
    return info
  })
  await refreshUserInfo()
  expect(user.$state).toMatchObject({ auth: false, userInfo: null })
})

test('closes what a user has left open once another signs in, and nothing else', async () => {
  setActivePinia(createPinia())
  startPages({ routes })
  // Has to run before the first sign-out: its watcher notes the former user and the open pages
  // whenever the user id changes, and `tabInPlaceOfAnothers` compares with that note.
  guardSession()
  const user = useUserStore()
  const [form, mine] = ['/sub/mine/pages/travel-certificate/travel-home/index', '/pages/mine/index']
  const signInAs = (userId: string) => {
    user.setUserinfo({ userId, birthday: '' })
    return tabInPlaceOfAnothers()
  }
  await switchTab(mine)
  expect(signInAs('7')).toBeUndefined()
  await navigateTo(form)
  user.clearLoginInfo()
  goSignIn()
  expect(signInAs('7')).toBeUndefined()
  user.clearLoginInfo()
  // User 8 finds the form of 7 below the sign-in page. The lowest page is a tab, so its path is
  // the answer.
  expect(signInAs('8')).toBe(mine)

  await switchTab(mine)
  user.clearLoginInfo()
  // Opened after 8 has left, so it isn't among the pages noted for him. The tab below is, but tabs
  // don't count, and 9 keeps what he opened as a guest.
  await navigateTo('/sub/ticket/pages/product/index')
  goSignIn()
  expect(signInAs('9')).toBeUndefined()
})

test('what another window does to the session holds here, and the next user finds no page of the former', async () => {
  setActivePinia(createPinia())
  startPages({ routes })
  guardSession()
  vi.stubGlobal('fetch', () => Promise.resolve(Response.json({ code: 200 })))
  getUserInfo.mockRejectedValue(new Error('not now'))
  const user = useUserStore()
  // Browsers send `storage` events to the other windows and not to the one that writes, so the
  // event is dispatched by hand. Without `fields` the other window has signed out.
  const elsewhere = (fields?: object) => {
    localStorage.removeItem('user')
    if (fields) localStorage.setItem('user', JSON.stringify(fields))
    window.dispatchEvent(new StorageEvent('storage', { key: 'user' }))
  }
  const signedIn = (userId: string, token: string) => ({ token, userInfo: { userId } })
  elsewhere(signedIn('7', 'first'))
  await vi.waitFor(() => expect(user.session).toBe('confirmed'))
  const form = '/sub/mine/pages/travel-certificate/travel-home/index'
  await navigateTo(form)
  elsewhere(signedIn('7', 'renewed'))
  expect(user.session).toBe('confirmed')

  elsewhere()
  expect(user.$state).toMatchObject({ auth: false, userInfo: null })
  expect(user.session).toBe('guest')
  elsewhere(signedIn('7', 'again'))
  expect(getCurrentPages().at(-1)?.path).toBe(form)
  // No sign-out lies between 7 and 8. The watcher is synchronous and has noted 7 before the
  // listener compares the two, so `reLaunch` closes the form.
  elsewhere(signedIn('8', 'second'))
  expect(user.userInfo?.userId).toBe('8')
  expect(getCurrentPages().map(({ path }) => path)).toEqual(['/pages/index/index'])
})

test('only the service itself ends a session at start: until it answers, the user is unconfirmed and stays', async () => {
  vi.useFakeTimers()
  vi.spyOn(console, 'warn').mockReturnValue()
  const hotelPage = () => new Response('<html>Wi-Fi</html>')
  // Has a numeric code like a real refusal has. Taken for a no, it would sign the user out.
  const busy = () => Response.json({ code: 500, msg: '当前访问人数较多，请稍后再试' })
  const noNetwork = () => Promise.reject(new Error('no network'))
  for (const [answer, session] of [[{ code: 200 }, 'confirmed'], [{ code: 401 }, 'guest']] as const) {
    setActivePinia(createPinia())
    keepTokens('stored')
    const fetch = vi.fn<() => Response | Promise<Response>>()
    for (const bad of [noNetwork, hotelPage, busy]) fetch.mockImplementationOnce(bad).mockImplementationOnce(bad)
    vi.stubGlobal('fetch', async () => fetch())
    const checked = checkSession()
    await vi.advanceTimersByTimeAsync(2000)
    // After its fourth failed attempt `checkSession` pauses for 3000 ms, longer than the 2000 that
    // have passed, so it is still undecided here.
    expect(useUserStore().session).toBe('unconfirmed')
    // Bad answers that are still queued come first; this one serves every request after them.
    fetch.mockImplementation(() => Response.json(answer))
    await vi.runAllTimersAsync()
    await checked
    expect(useUserStore().session).toBe(session)
  }
  vi.useRealTimers()
})

test('what a guest chose outlives each start, and what a user chose ends with his session', async () => {
  // A new pinia stands for a new start of the app: the stores are built again, while the phone's
  // storage stays.
  const restart = () => setActivePinia(createPinia())
  restart()
  useUserStore().setRecommend(false)
  await checkSession()
  restart()
  expect(useUserStore().$state).toMatchObject({ recommend: false, userInfo: null })
  keepTokens('any')
  useUserStore().setUserinfo({ userId: '7', birthday: '未设置' })
  useUserStore().clearLoginInfo()
  restart()
  expect(useUserStore().$state).toMatchObject({ recommend: true, userInfo: null })
  expect(useUserStore().session).toBe('guest')
})
