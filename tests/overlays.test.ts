import { expect, openApp, pushPage, screen, test } from './support/app'

test("the user's back closes what lies over a page before it leaves the page", async ({ page }) => {
  const kit = screen(page, '/pages/dev/kit')
  await openApp(page)
  await expect(screen(page, '/pages/index/index')).toBeVisible()
  await pushPage(page, '/pages/dev/kit?only=dialogs')

  await kit.getByRole('button', { name: '底部弹层', exact: true }).tap()
  await expect(kit.getByText('服务说明')).toBeVisible()
  await page.goBack()
  await expect(kit.getByText('服务说明')).toBeHidden()

  await kit.getByRole('button', { name: '只有标题' }).tap()
  await page.goBack()
  await kit.getByRole('button', { name: '知道了' }).tap()
  await expect(kit.getByText('敬请期待')).toBeHidden()

  await page.goBack()
  await expect(kit).toHaveCount(0)
})
