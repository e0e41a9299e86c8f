import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { getCurrentPages, navigateBack, startPages } from '@/platform/pages'
import type { UserInfo } from '@/core/apis/account-settings'
import { routes } from '@/core/config/routes'
import { setStorage, StorageKey } from '@/core/storage'
import { useUserStore } from '@/core/stores/user'
import { checkSession, goSignIn, refreshUserInfo } from './session'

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
  goSignIn(2)
  expect(getCurrentPages()[depth]).toMatchObject({ path: '/sub/sign-in/pages/by-mobile/index', query: { delta: '2' } })
})

test('drops what is read of a user who has signed out meanwhile', async () => {
  setActivePinia(createPinia())
  const user = useUserStore()
  const info = { userId: '7', birthday: '未设置' }
  user.setUserinfo(info)
  getUserInfo.mockImplementation(async () => {
    user.clearLoginInfo()
    return info
  })
  await refreshUserInfo()
  expect(user.$state).toMatchObject({ auth: false, userInfo: null })
})

test('a start without a network keeps the session, and confirms it once there is one', async () => {
  vi.useFakeTimers()
  setActivePinia(createPinia())
  setStorage(StorageKey.token, 'good')
  vi.spyOn(console, 'warn').mockReturnValue()
  const fetch = vi.fn().mockRejectedValue(new Error('no network'))
  vi.stubGlobal('fetch', fetch)
  await checkSession()
  const user = useUserStore()
  expect(user).toMatchObject({ checked: true, auth: false })
  fetch.mockImplementation(async () => Response.json({ code: 200 }))
  await vi.advanceTimersByTimeAsync(5000)
  expect(user.auth).toBe(true)
  vi.useRealTimers()
})
