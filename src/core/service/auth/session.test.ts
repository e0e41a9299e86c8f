import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { getCurrentPages, navigateBack, startPages } from '@/platform/pages'
import type { UserInfo } from '@/core/apis/account-settings'
import { routes } from '@/core/config/routes'
import { useUserStore } from '@/core/stores/user'
import { goSignIn, refreshUserInfo } from './session'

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
