// @vitest-environment happy-dom
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { getStorage, setStorage, StorageDomain, StorageKey } from '@/core/storage'
import { useUserStore } from './user'

/**
 * Hoisted because `vi.mock` runs before the imports, and its factory needs these spies by then.
 */
const calls = vi.hoisted(() => ({ removeAuthInfo: vi.fn(), logout: vi.fn() }))
vi.mock('@/core/service/auth/auth', () => calls)

// The storage is emptied before the new Pinia is made, since the user store reads it when it is
// created. Each test then starts with the token 'old' and a confirmed user 7.
beforeEach(() => {
  localStorage.clear()
  setActivePinia(createPinia())
  setStorage(StorageKey.token, 'old')
  useUserStore().setUserinfo({ userId: '7', birthday: '未设置' })
})

test('many refusals of one session sign out once', async () => {
  const user = useUserStore()
  // The first call puts its promise in `leaving`; the other two find the same token there and get
  // that promise back, so the services are asked once.
  await Promise.all([user.loggout(), user.loggout(), user.loggout()])
  expect(calls.logout).toHaveBeenCalledTimes(1)
  expect(getStorage(StorageKey.token)).toBeUndefined()
  expect(user.$state).toMatchObject({ auth: false, userInfo: null })
})

test('a session that begins during a sign-out goes on, and can be ended itself', async () => {
  const user = useUserStore()
  // Not awaited: this sign-out has noted the token 'old' and is held up at `removeAuthInfo`, so
  // the new session begins in the middle of it. When it resumes, the token differs and it ends
  // before `clearLoginInfo`.
  const late = user.loggout()
  setStorage(StorageKey.token, 'new')
  user.setUserinfo({ userId: '8', birthday: '未设置' })
  await late
  expect(getStorage(StorageKey.token)).toBe('new')
  expect(user.auth).toBe(true)
  // The first sign-out has emptied `leaving`, so this one runs in full for the token 'new'.
  await user.loggout()
  expect(user.auth).toBe(false)
})

test('the phone keeps that the user has proved who he is, but neither his name, number nor birthday', () => {
  const identityAuthVO = { type: 1, serialNo: '522401199003071234', name: '杨志强' }
  useUserStore().setUserinfo({ userId: '7', birthday: '1990-03-07', realName: '杨志强', identityAuthVO })
  expect(useUserStore().userInfo).toMatchObject({ identityAuthVO })
  // Looks for a part of the name, the end of the identity number and the year of birth anywhere in
  // the stored text.
  expect(localStorage.getItem('user')).not.toMatch(/杨|1234|1990/)
  expect(getStorage(StorageKey.userInfo)).toMatchObject({ identityAuthVO: { serialNo: expect.stringContaining('*') } })
})

test('the next person on the phone finds nothing of the former one: of all domains only the phone’s own outlive a session', () => {
  for (const domain of Object.values(StorageDomain)) setStorage('any', 1, domain)
  useUserStore().clearLoginInfo()
  expect(Object.keys(localStorage).sort()).toEqual(['location', 'permission', 'sub-destination', 'systemInfo', 'v_userId'])
  expect(localStorage.getItem('v_userId')).toBe('')
})

test('what a guest searches stays', () => {
  // This call ends the session from `beforeEach`. The second one finds neither a token nor kept
  // user info, skips `removeSession` and so spares the search history.
  useUserStore().clearLoginInfo()
  setStorage('historySearchRecord', ['瀑布'], StorageDomain.homeSearch)
  useUserStore().clearLoginInfo()
  expect(getStorage('historySearchRecord', StorageDomain.homeSearch)).toEqual(['瀑布'])
})
