/*
 * Checks what going back does while something lies over a page: it closes that first and leaves
 * the page with the next step. One test does so on a page opened over the home page, the other on
 * the home page itself, where the last step leaves the app.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'

test("the user's back closes what lies over a page before it leaves the page", async ({ page }) => {
  const kit = screen(page, '/pages/dev/kit')
  await openApp(page)
  // The home page must be in the history first, so that the last step back has somewhere to go.
  await expect(screen(page, '/pages/index/index')).toBeVisible()
  await pushPage(page, '/pages/dev/kit?only=dialogs')

  await kit.getByRole('button', { name: '底部弹层', exact: true }).tap()
  await expect(kit.getByText('服务说明')).toBeVisible()
  await page.goBack()
  await expect(kit.getByText('服务说明')).toBeHidden()

  // The second half of a double tap falls on the mask, which would close it again.
  await kit.getByRole('button', { name: '底部弹层', exact: true }).dblclick()
  // Waits until the marker of the opening tap is gone, so the sheet is checked after the second
  // tap has had its effect.
  await expect(page.locator('.opening-tap')).toHaveCount(0)
  await expect(kit.getByText('服务说明')).toBeVisible()
  await page.goBack()
  await expect(kit.getByText('服务说明')).toBeHidden()

  // A notice has one answer: leaving gives it.
  await kit.getByRole('button', { name: '只有标题' }).tap()
  await expect(kit.getByText('敬请期待')).toBeVisible()
  await page.goBack()
  await expect(kit.getByText('敬请期待')).toBeHidden()

  await page.goBack()
  await expect(kit).toHaveCount(0)
})

test('over the only page the way back closes what lies there, and only then leaves the app', async ({ page }) => {
  const home = screen(page, '/pages/index/index')
  const picker = home.getByRole('dialog', { name: '选择目的地' })
  await openApp(page)

  // The browser's back and the Escape key have to close the picker alike.
  for (const goBack of [() => page.goBack(), () => page.keyboard.press('Escape')]) {
    await home.getByRole('button', { name: '℃' }).tap()
    await expect(picker).toBeVisible()
    await goBack()
    await expect(picker).toBeHidden()
  }
  await page.keyboard.press('Escape')
  await expect(page.getByText('Varnelo 已退出')).toBeVisible()
  await page.goBack()
  // One step back after leaving reaches the blank page, so no entry of the app is left in between.
  expect(page.url()).toBe('about:blank')
})
