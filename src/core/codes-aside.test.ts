// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { watch } from 'vue'
import { codesBack, forgetCodesAside } from './codes-aside'
import { beginSession } from './session-token'
import { getStorage, setStorage, StorageKey } from './storage'
import { useUserStore } from './stores/user'

const codes = [{ of: 'order 7', code: '4711' }]
const found = () => getStorage(StorageKey.shownCodes)

function signIn(userId: string) {
  beginSession(`of ${userId}`)
  useUserStore().setUserinfo({ userId, birthday: '' })
}

// The codes must be stored while the user is still signed in, as his id is needed to seal them.
// Sealing goes on after this returns, hence the waits for `isAside`.
beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
  signIn('1')
  setStorage(StorageKey.shownCodes, codes)
  // The services refuse the session.
  useUserStore().clearLoginInfo()
})

const isAside = () => localStorage.getItem(StorageKey.codesAside) !== null

it('brings the codes back to a user who signs in again, and shows them to nobody meanwhile', async () => {
  await vi.waitUntil(isAside)
  // Looks through the whole storage, so a code left readable under another key fails as well.
  expect(JSON.stringify({ ...localStorage })).not.toContain('4711')
  signIn('1')
  await vi.waitUntil(found)
  expect(found()).toEqual(codes)
  expect(isAside()).toBe(false)
})

it('keeps what was shown since the return', async () => {
  // `codesBack` never changes its value, it is merely triggered; the sync watcher settles the
  // promise at that moment.
  const returned = new Promise((resolve) => void watch(codesBack, resolve, { flush: 'sync' }))
  signIn('1')
  // Order 7 is in both lists, so its newer 4712 stays and the 4711 set aside is dropped. Order 8
  // has no code and stays, too.
  const newer = [{ of: 'order 7', code: '4712' }, { of: 'order 8' }]
  setStorage(StorageKey.shownCodes, newer)
  await returned
  expect(isAside()).toBe(false)
  expect(found()).toEqual(newer)
})

it.each([
  ['somebody else signs in', () => signIn('2')],
  ['he has signed out himself', forgetCodesAside],
])('forgets the codes when %s', async (_, end) => {
  await vi.waitUntil(isAside)
  end()
  await vi.waitUntil(() => !isAside())
  signIn('1')
  // That nothing returns can't be waited for, so a wrong return gets 50 ms to show itself.
  await new Promise((resolve) => setTimeout(resolve, 50))
  expect(found()).toBeUndefined()
})
