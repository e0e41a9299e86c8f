/*
 * Opens a shop inside the app's web view, buys there, pays at the app's cashier and returns to the
 * shop's order page. The shop runs in a frame and is reached through a frame locator, while
 * cashier and success page belong to the app.
 */
import { expect, openApp, pushPage, screen, test } from './support/app'

const mine = '/pages/mine/index'
const webView = '/pages/web-view/index'

test('buys at a partner site, pays in the app and goes back to where he came from', async ({ page, baseURL }) => {
  await openApp(page, mine)
  await expect(screen(page, mine)).toBeVisible()
  // The shop's address has its own fragment; unencoded, the # would end the query and the rest
  // would be lost.
  await pushPage(page, `${webView}?url=${encodeURIComponent(`${baseURL}/-/site/shopping/#/goods`)}`)
  const site = page.frameLocator('iframe')
  await expect(screen(page, webView).getByRole('heading', { name: '黔货商城' })).toBeVisible()
  // Each page of the site is an entry of the browser's history as well.
  await site.locator('body').evaluate(() => (location.hash = '#/goods/1'))

  await site.getByRole('button', { name: '立即购买' }).tap()
  const cashier = page.getByRole('dialog', { name: '收银台' })
  await expect(cashier).toContainText('¥128.00')
  await cashier.getByRole('button', { name: '确认支付' }).tap()

  const success = screen(page, '/pages/pay-success/index')
  await expect(success).toContainText('支付成功')
  await expect(success).toContainText('龙宫成人票')
  await success.getByRole('button', { name: '查看订单' }).tap()
  await expect(site.getByText('/orders/')).toBeVisible()
  // One step has to be enough, however many entries the shop has added.
  await page.goBack()
  await expect(screen(page, mine)).toBeVisible()
})
