/*
 * Refuses the position, checks that the home page still works, and allows it after a restart. The
 * prompt on the page and the explanation of the permission are followed separately, as either can
 * show without the other.
 */
import { expect, openApp, screen, test } from './support/app'

const home = '/pages/index/index'

test('refuses the position, uses the home all the same, and changes their mind', async ({ page }) => {
  const header = page.locator('.home-search')
  const prompt = page.getByText('开启定位后，查看周边游资源')
  const explanation = page.getByText('定位权限说明')

  await openApp(page)
  await expect(header.getByText('贵州')).toBeVisible()
  await page.getByRole('button', { name: '开启' }).click()
  await expect(explanation).toBeVisible()
  await page.getByRole('button', { name: '拒绝' }).click()
  await expect(explanation).toBeHidden()
  // Refusing also puts the prompt away until the app is loaded again.
  await expect(prompt).toBeHidden()

  await page.getByRole('button', { name: '景区门票' }).click()
  await expect(screen(page, home)).toBeHidden()
  await page.goBack()
  await expect(screen(page, home)).toBeVisible()

  // The next start doesn't ask by itself.
  await page.reload()
  await expect(prompt).toBeVisible()
  // Checked once the prompt is there, so the page has had its chance to ask.
  await expect(explanation).toBeHidden()
  await page.getByRole('button', { name: '开启' }).click()
  await page.getByRole('button', { name: '允许' }).click()
  await page.getByRole('button', { name: '切换到贵阳' }).click()
  await expect(header.getByText('贵阳')).toBeVisible()

  await page.reload()
  // The city is still there after a reload, without the user choosing it again.
  await expect(header.getByText('贵阳')).toBeVisible()
  await expect(prompt).toBeHidden()
})
