// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp, nextTick } from 'vue'
import { getCurrentPages, navigateBack, navigateTo, startPages } from '@/platform/pages'
import { pageKey } from '@/platform/pages/hooks'
import { routes } from '@/core/config/routes'
import { useSignIn } from '@/core/service/auth/session'
import { keepTokens, removeSession } from '@/core/session-token'
import { useUserStore } from '@/core/stores/user'
import { useSessionGate } from './use-session-gate'

const gated = '/sub/ticket-wallet/pages/index/index'

// Tokens and stores outlive a test, so a user signed in by one would pass the gate in the next.
beforeEach(() => {
  removeSession()
  setActivePinia(createPinia())
})

/** Opens a page with a gate; answers what the gate lets through. */
async function openGated() {
  const enter = vi.fn()
  const stack = startPages({ routes })
  await navigateTo(gated)
  const page = stack.top.value!
  // The gate has to run inside a component's setup, with the page provided to it as the page stack
  // would; the component renders nothing.
  createApp({ setup: () => (useSessionGate(enter), () => null) }).provide(pageKey, page).mount(document.createElement('div'))
  page.load()
  page.becomeReady(true)
  // Lets watchers run before a test looks at which page is on top.
  await nextTick()
  return { enter, page }
}

const shownPath = () => getCurrentPages().at(-1)!.path

/**
 * Leaves the sign-in page as a user does who goes back; whether he is signed in depends on what
 * the test stored before.
 */
async function backFromSignIn() {
  useSignIn().exit()
  await navigateBack()
  await nextTick()
}

test('a guest is asked once, and leaves the page with his no', async () => {
  const { enter, page } = await openGated()
  expect(shownPath()).toBe('/sub/sign-in/pages/by-mobile/index')
  await backFromSignIn()
  // Going back closes the gated page too, instead of asking the guest again.
  expect(page.closed).toBe(true)
  expect(shownPath()).toBe('/pages/index/index')
  expect(enter).not.toHaveBeenCalled()
})

test('a user who signs in goes on; a session that ends later is asked for anew', async () => {
  const { enter, page } = await openGated()
  // Stored while the sign-in page is still on top, so the gate finds a user on the return.
  useUserStore().setUserinfo({ userId: '7', birthday: '' })
  await backFromSignIn()
  expect(enter).toHaveBeenCalledOnce()
  // The gated page is on top now; the gate must react to the session's end without the page being
  // opened anew.
  useUserStore().clearLoginInfo()
  await nextTick()
  expect(shownPath()).toBe('/sub/sign-in/pages/by-mobile/index')
  await backFromSignIn()
  // Having been let in once doesn't keep the page open after a later no.
  expect(page.closed).toBe(true)
})

test('an earlier session waits for the start-up check and sees no sign-in page', async () => {
  // A token is there before the page opens, but nothing has confirmed it yet: the gate neither
  // enters nor asks.
  keepTokens('stored')
  const { enter, page } = await openGated()
  expect(page.shown).toBe(true)
  expect(enter).not.toHaveBeenCalled()
  // Plays the outcome of the start-up check, which lets the waiting page go on.
  useUserStore().setAuth(true)
  await nextTick()
  expect(enter).toHaveBeenCalledOnce()
})
