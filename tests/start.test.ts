import { expect, openApp, screen, test } from './support/app'

const home = '/pages/index/index'
const mine = '/pages/mine/index'
const search = '/sub/home/pages/search/index'

test('moves between tabs and pages, and a reload keeps the way back', async ({ page }) => {
  await openApp(page)
  await expect(screen(page, home)).toBeVisible()

  await openApp(page, mine)
  await expect(screen(page, mine)).toBeVisible()

  await openApp(page, search)
  await expect(screen(page, search)).toBeVisible()

  await page.reload()
  await expect(screen(page, search)).toBeVisible()
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
})

test('refuses an unknown page and stays where it is', async ({ page }) => {
  await openApp(page, mine)
  await openApp(page, '/pages/nowhere/index')
  await expect(page).toHaveURL(new RegExp(`#${mine}$`))
  await expect(screen(page, mine)).toBeVisible()
})
