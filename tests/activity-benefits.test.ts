/*
 * Follows the benefits list to the ticket shop for two travellers. The one found by name has a
 * right not yet in force, so tapping a ticket brings an alert; the user's own right leads on to
 * the product page.
 */
import { expect, pushPage, screen, test } from './support/app'
import { signIn } from './support/session'

test('finds a traveller with a discount, and buys with the right that is in force', async ({ page }) => {
  await signIn(page)
  await pushPage(page, '/pages/activity-benefits/list?aid=7001')
  const list = screen(page, '/pages/activity-benefits/list')
  const detail = screen(page, '/pages/activity-benefits/detail')

  await list.getByPlaceholder('姓名').fill('龙建国')
  await page.keyboard.press('Enter')
  // Waits until another traveller has gone, so the tap below meets the filtered list.
  await expect(list.getByText('杨小满')).toBeHidden()
  await list.getByRole('article').filter({ hasText: '龙建国' }).getByRole('button').tap()
  await detail.getByText('黄果树瀑布成人票', { exact: true }).tap()
  await page.getByRole('alertdialog').filter({ hasText: '权益生效后才能享受优惠哟！' }).getByRole('button').tap()
  await page.goBack()

  await list.getByRole('article').filter({ hasText: '本人' }).getByRole('button').tap()
  await detail.getByPlaceholder('景区').fill('梵净山')
  await page.keyboard.press('Enter')
  await detail.getByText('梵净山成人票').tap()
  await expect(screen(page, '/sub/ticket/pages/product/index').getByText('梵净山成人票').first()).toBeVisible()
})
