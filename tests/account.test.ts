/*
 * Walks through the account settings in a browser, from the profile to the end of the account.
 * Both tests enter through openAccount and keep the account screen as the place where a change
 * must show up. The first changes picture and name, each after a refusal; the second changes the
 * number and then deletes the account, so its steps can't be swapped.
 */
import type { Page } from '@playwright/test'
import { expect, screen, test } from './support/app'
import { signIn } from './support/session'

const mine = '/pages/mine/index'
const settings = '/sub/mine/pages/settings'
const account = `${settings}/account/index`

test.use({ provoked: ['/bindMobile'] })

/**
 * Returns the account screen as a locator, which is looked up anew at each use and so still serves
 * after going back or reloading.
 */
async function openAccount(page: Page, mobile?: string) {
  await signIn(page, mobile)
  await screen(page, mine).getByRole('button', { name: '账户' }).tap()
  return screen(page, account)
}

test('gets a picture past the review and takes another name', async ({ page }) => {
  // Must come before the app is first loaded, since an init script runs ahead of the page's own
  // scripts on each load.
  await page.addInitScript(() => localStorage.setItem('simulated-permissions', '{"camera":"granted","album":"granted"}'))
  const form = await openAccount(page)
  await form.getByText('头像').tap()
  const avatar = screen(page, `${settings}/avatar/index`)
  // A piece of the screen gives the cropper a real PNG without a file kept for it.
  const square = await page.screenshot({ clip: { x: 0, y: 0, width: 300, height: 400 } })
  async function change(name: string) {
    // Listening starts before the tap, or the chooser could open unnoticed.
    const chooser = page.waitForEvent('filechooser')
    await avatar.getByRole('button', { name: '更换头像' }).tap()
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer: square })
    await page.locator('.cropper-crop-box').waitFor()
    await page.getByRole('button', { name: '确定' }).tap()
  }
  // Both uploads hold the same picture and differ in the file name alone, which makes the first
  // one fail and the second pass.
  await change('block.png')
  await expect(page.getByText('头像审核不通过...')).toBeVisible()
  await change('me.png')
  await expect(avatar.locator('img[src*="/uploads/"]')).toBeVisible()
  await page.goBack()

  await form.getByText('昵称').tap()
  const nickName = screen(page, `${settings}/nick-name/index`)
  const save = nickName.getByRole('button', { name: '完成' })
  await nickName.getByRole('textbox').fill('广告时间')
  await save.tap()
  await expect(page.getByText('昵称审核不通过')).toBeVisible()
  await nickName.getByRole('textbox').fill('山外的秀英')
  await save.tap()
  await expect(form.getByText('山外的秀英')).toBeVisible()
  // A reload drops what the page held in memory, so the name and the picture must come from
  // somewhere lasting.
  await page.reload()
  await expect(form.getByText('山外的秀英')).toBeVisible()
  await expect(form.locator('img[src*="/uploads/"]')).toBeVisible()
})

test('moves to another number though the answer is lost, then deletes the account and leaves nothing on the phone', async ({ page }) => {
  const form = await openAccount(page, '13800000002')
  await form.getByText('绑定手机号').tap()
  await page.getByRole('button', { name: '更换手机号' }).tap()
  const check = screen(page, `${settings}/phone/edit/edit`)
  await check.getByPlaceholder('请填写').fill('123456')
  await check.getByRole('button', { name: '下一步' }).tap()
  const change = screen(page, `${settings}/phone/new/index`)
  await change.getByLabel('新手机号').fill('13911112222')
  await change.getByLabel('验证码', { exact: true }).fill('123456')
  // Set just before submitting, and for one request. The new number must appear on the account
  // screen although that answer is lost.
  await page.request.post('/-/control/faults', { data: { path: '/bindMobile', kind: 'lost', times: 1 } })
  await change.getByRole('button', { name: '提交' }).tap()
  await expect(form.getByText('139****2222')).toBeVisible()

  await form.getByText('注销账户').tap()
  await page.getByRole('button', { name: '申请注销' }).tap()
  const verification = screen(page, `${settings}/delete-account/mobile-verification/index`)
  await verification.getByPlaceholder('请输入验证码').fill('123456')
  await verification.getByRole('button', { name: '下一步' }).tap()
  await verification.getByRole('button', { name: '是，确认注销' }).tap()
  await expect(page.getByText('账户注销成功')).toBeVisible()
  // Polled, because the storage may be emptied a moment after the message shows. Neither number,
  // nor the name, nor a token may remain.
  await expect.poll(() => page.evaluate(() => JSON.stringify({ ...localStorage }))).not.toMatch(/13911112222|13800000002|遵义老吴|token/)
  // Going back must lead to the home, not into the settings of an account that is gone.
  await page.goBack()
  await expect(screen(page, '/pages/index/index')).toBeVisible()
})
