// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { createApp } from 'vue'
import { navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { getUserInfo } from '@/core/apis/account-settings'
import { routes } from '@/core/config/routes'
import { exchangeTicket } from '@/core/service/auth/auth'
import { beginSession } from '@/core/session-token'
import { useUserStore } from '@/core/stores/user'
import { useSignInFlow } from './use-sign-in-flow'

vi.mock('@/core/apis/account-settings')
vi.mock('@/core/apis/sign-in', () => ({ querySignInSession: async () => 'visit' }))
// Only the exchange is replaced; `isLoggedIn` stays real, because the flow asks it whether the
// session has outlived the reading of the record.
vi.mock('@/core/service/auth/auth', async (original) => ({ ...(await original<object>()), exchangeTicket: vi.fn() }))

it('signs a user in though his record is late, but nobody whose new session is refused at once', async () => {
  setActivePinia(createPinia())
  const user = useUserStore()
  const stack = startPages({ routes })
  await navigateTo('/sub/sign-in/pages/by-mobile/index')
  const page = stack.top.value!
  let flow!: ReturnType<typeof useSignInFlow>
  const setup = () => {
    flow = useSignInFlow()
    return () => null
  }
  // The flow's hooks need a running setup and the page provided to it. `load` comes after the
  // mount, since setup is what registers the `onLoad` handler.
  createApp({ setup }).provide(pageKey, page).mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)
  // Starts a real session before it answers true, as the flow checks the login state again
  // afterwards.
  vi.mocked(exchangeTicket).mockImplementation(async () => (beginSession('new'), true))

  // The session is cleared before the rejection, so `finish` finds nobody logged in and returns
  // without leaving the page.
  vi.mocked(getUserInfo).mockImplementationOnce(() => (user.clearLoginInfo(), Promise.reject(new Error('refused'))))
  await flow.finish('ticket')
  expect(user.session).toBe('guest')
  expect(page.closed).toBe(false)

  // Here only the record fails and the session lives on: `finish` falls back to `setAuth(true)`
  // and goes back, which closes the page.
  vi.mocked(getUserInfo).mockRejectedValueOnce(new Error('busy'))
  await flow.finish('ticket')
  expect(user.session).toBe('confirmed')
  expect(page.closed).toBe(true)
})
