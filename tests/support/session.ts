import type { Page } from '@playwright/test'
import { openApp, screen } from './app'

const byMobile = '/sub/sign-in/pages/by-mobile/index'

/** Fills in the sign-in page that has opened; it closes by itself. */
export async function enterNumber(page: Page, mobile = '13800000001'): Promise<void> {
  const form = screen(page, byMobile)
  await form.getByRole('checkbox').tap()
  await form.getByPlaceholder('请输入手机号').fill(mobile)
  await form.getByPlaceholder('请输入验证码').fill('123456')
  await form.getByRole('button', { name: '登录', exact: true }).tap()
}

/** Signs in as a person would; the answer is the session's token, for calls beside the app. */
export async function signIn(page: Page, mobile?: string): Promise<string> {
  await openApp(page, '/pages/mine/index')
  await screen(page, '/pages/mine/index').getByText('请登录/注册').tap()
  await enterNumber(page, mobile)
  const token = await page.waitForFunction(() => {
    const { token, userInfo } = JSON.parse(localStorage.getItem('user') ?? '{}')
    return userInfo && token
  })
  await screen(page, '/pages/mine/index').waitFor()
  return String(await token.jsonValue())
}
