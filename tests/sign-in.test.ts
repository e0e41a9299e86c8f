/*
 * Signs in by code and by password through the pages a user sees, and checks what remains after a
 * reload, a sign-out, a refusal or a broken line. `fillIn` takes the code form as far as its
 * submit button and leaves the tap to the flow, which may tap once, many times or cut the network
 * first. Slow answers are ordered from the service before the app opens. Some flows put the
 * agreement under the form, to tell one page closed from two.
 */
import type { Page } from '@playwright/test'
import { expect, openApp, pushPage, screen, test } from './support/app'

const mine = '/pages/mine/index'
const settings = '/sub/mine/pages/settings/index'
const orders = '/sub/mine/pages/order/index'
const agreement = '/sub/mine/pages/settings/agreement/index'
const byMobile = '/sub/sign-in/pages/by-mobile/index'
const byPassword = '/sub/sign-in/pages/by-password/index'

/**
 * Needs the sign-in page on top already. A flow names only the field it is about: `{ code:
 * '111111' }` keeps the default number. The button comes back untapped.
 */
async function fillIn(page: Page, { mobile = '13800000001', code = '123456' } = {}) {
  const form = screen(page, byMobile)
  await form.getByRole('checkbox').tap()
  await form.getByPlaceholder('请输入手机号').fill(mobile)
  await form.getByText('获取验证码').tap()
  await expect(form.getByText('s后重新发送')).toBeVisible()
  await form.getByPlaceholder('请输入验证码').fill(code)
  return form.getByRole('button', { name: '登录', exact: true })
}

test('signs in from the personal tab, is still signed in after a restart, and signs out', async ({ page }) => {
  await openApp(page, mine)
  await screen(page, mine).getByText('请登录/注册').tap()
  await (await fillIn(page)).tap()
  await expect(screen(page, mine).getByText('山里的秀英')).toBeVisible()

  // The browser's history follows the page by a moment.
  await expect(page).toHaveURL(/pages\/mine\/index/)
  // A reload drops all that the app holds in memory, so the name can only return from what the
  // browser has kept.
  await page.reload()
  await expect(screen(page, mine).getByText('山里的秀英')).toBeVisible()

  await screen(page, mine).getByLabel('设置').tap()
  await screen(page, settings).getByRole('button', { name: '退出登录' }).tap()
  await screen(page, settings).getByRole('button', { name: '确认' }).tap()
  await expect(screen(page, mine).getByText('请登录/注册')).toBeVisible()

  // Lists of his own say how to get them back.
  await screen(page, mine).getByText('待付款').tap()
  await expect(screen(page, orders).getByRole('button', { name: '去登录' })).toBeVisible()
  await page.goBack()

  await screen(page, mine).getByText('优惠券').tap()
  await expect(page.getByText('需登录才可进行此操作，请点击确定跳转登录页面')).toBeVisible()
})

test('returns one page for many taps on a slow line', async ({ page }) => {
  await page.request.post('/-/control/faults', { data: { path: '/m/loginByEncrypt', kind: 'slow', delay: 2500 } })
  await openApp(page, mine)
  // This page between the personal tab and the form is the witness: one step back uncovers it, a
  // second would close it too.
  await pushPage(page, `${agreement}?type=1`)
  await pushPage(page, byMobile)
  const submit = await fillIn(page)
  const attempts: string[] = []
  page.on('request', (request) => request.url().includes('/m/loginByEncrypt') && attempts.push(request.url()))
  // Clicks from within the page don't wait for a button to be ready, as `tap` does. With an answer
  // after 2500 ms and a click every 200 ms, about twelve fall into the wait, and still one request
  // may go out.
  await submit.evaluate((button: HTMLButtonElement) => void setInterval(() => button.click(), 200))
  await expect(screen(page, agreement)).toBeVisible()
  expect(attempts).toHaveLength(1)
  await page.goBack()
  await expect(screen(page, mine).getByText('山里的秀英')).toBeVisible()
})

test('keeps the sign-in page closed that was left while the service was busy', async ({ page }) => {
  await page.request.post('/-/control/faults', { data: { path: '/getUserInfo', kind: 'slow', delay: 1500 } })
  await openApp(page, mine)
  await pushPage(page, `${agreement}?type=1`)
  await pushPage(page, byMobile)
  // Both waits start before the tap, since a request that had already passed would never be seen.
  const profile = page.waitForResponse(/getUserInfo/)
  const asked = page.waitForRequest(/getUserInfo/)
  await (await fillIn(page)).tap()
  await asked
  // The user leaves between the request for the profile and its answer, 1500 ms later. When that
  // answer comes, the form is gone already, and another step back would wrongly close the
  // agreement.
  await page.goBack()
  await profile
  await expect(screen(page, agreement)).toBeVisible()
  await page.goBack()
  await expect(screen(page, mine).getByText('山里的秀英')).toBeVisible()
})

for (const [trouble, entry, message] of [
  ['a wrong code', { code: '111111' }, '验证码错误，请重新输入'],
  ['a locked account', { mobile: '13800000003' }, '您的账号因多次输错密码已被锁定，请24小时后再试'],
] as const) {
  test(`says what to do about ${trouble}`, async ({ page }) => {
    await openApp(page, byMobile)
    await (await fillIn(page, entry)).tap()
    await expect(page.getByText(message)).toBeVisible()
    await expect(screen(page, byMobile)).toBeVisible()
  })
}

test('says that too many codes were asked for, and that there is no network', async ({ page }) => {
  await openApp(page, byMobile)
  const submit = await fillIn(page, { mobile: '13800000004' })
  // `fillIn` saw the countdown for this number too, so only the message tells of the refusal.
  await expect(page.getByText('验证码发送过于频繁，请稍后再试')).toBeVisible()
  // Laid after `fillIn`, whose own calls must get through. The reason `aborted` is one that the
  // check for hidden faults passes over, so nothing has to be listed as provoked.
  await page.route(/loginByEncrypt/, (route) => route.abort('aborted'))
  await submit.tap()
  await expect(page.getByText('网络不给力，请检查网络后重试')).toBeVisible()
})

test('signs in by password and opens what the link asked for', async ({ page }) => {
  await openApp(page, mine)
  await pushPage(page, settings)
  // The inner address has a query of its own. Encoded, its `?type=2` becomes `%3Ftype%3D2` and
  // stays part of the value of `url`.
  await pushPage(page, `${byMobile}?url=${encodeURIComponent(`${agreement}?type=2`)}`)
  await screen(page, byMobile).getByLabel('密码登录').tap()
  const form = screen(page, byPassword)
  await form.getByPlaceholder('请输入用户名/手机号').fill('yang_xiuying')
  await form.getByPlaceholder('请输入密码').fill('Varnelo2025')
  await form.getByRole('checkbox').tap()
  await form.getByPlaceholder('请输入密码').press('Enter')
  await expect(screen(page, agreement).getByRole('heading', { name: '用户协议' }).first()).toBeVisible()
  // One step back is enough to reach the personal tab: neither the two forms nor the settings
  // below them are left in between.
  await page.goBack()
  await expect(screen(page, mine).getByText('山里的秀英')).toBeVisible()
})
