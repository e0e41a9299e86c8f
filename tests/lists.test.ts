/*
 * Taps three tabs in a row and checks that the rows left belong to the last one.
 */
import { expect, openApp, test } from './support/app'

test('a list follows the newest choice, and fills the screen however short its pages are', async ({ page }) => {
  await openApp(page, '/pages/dev/kit?only=paged-views')
  const rows = page.getByTestId('short-pages').locator('p')
  await expect(rows.nth(4)).toBeVisible()

  for (const kind of ['酒店', '路线', '美食']) await page.getByRole('tab', { name: kind }).tap()
  // nth counts from zero, so this is the fifth row.
  await expect(rows.nth(4)).toHaveText('美食 7')
  await expect(page.getByText(/^(酒店|路线) \d/)).toHaveCount(0)
})
