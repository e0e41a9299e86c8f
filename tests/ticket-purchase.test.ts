/*
 * Buys a ticket the way a visitor would: from a spot on the home page through the product page and
 * the order form to payment. Signing in happens on the way, between two taps on the same buy
 * button. At the end the network is cut off, and the order with its entrance code must still open
 * from what the app already holds.
 */
import { expect, openApp, screen, test } from './support/app'
import { enterNumber } from './support/session'

const ticket = '/sub/ticket/pages'

test('finds a spot on the home, buys a ticket and holds its code for the gate', async ({ page, context }) => {
  await openApp(page)
  await screen(page, '/pages/index/index').getByRole('paragraph').filter({ hasText: '黄果树瀑布' }).first().tap()

  const spot = screen(page, `${ticket}/detail/index`)
  await spot.getByRole('button', { name: '关闭' }).tap()
  await spot.getByRole('article').filter({ hasText: '黄果树瀑布成人票' }).first().getByRole('button', { name: '购买' }).tap()

  const buy = screen(page, `${ticket}/product/index`).getByRole('button', { name: '立即购买' })
  await buy.tap()
  await enterNumber(page)
  // The first tap leads to entering the number, so the purchase goes on only with a second tap.
  await buy.tap()

  const form = screen(page, `${ticket}/pay/index`)
  await expect(form.getByText('已优惠¥20')).toBeVisible()
  await form.getByRole('button', { name: '提交订单' }).tap()
  await expect(page.getByText('¥130.00')).toBeVisible()
  await page.getByText('确认支付').tap()

  const paid = screen(page, '/pages/pay-success/index')
  await expect(paid.locator('img').first()).toBeVisible()
  // The network is lost before anybody has looked at the order.
  await expect.poll(() => page.evaluate(() => localStorage.getItem('user'))).toContain('shownCodes')
  // Aborts each request of this context whose address has a `/-/` segment, so the price and the
  // code below can't come from a fresh answer.
  await context.route('**/-/**', (route) => route.abort('aborted'))
  await paid.getByText('查看订单').tap()
  const order = screen(page, `${ticket}/order-detail/index`)
  await expect(order.getByText('¥130.00', { exact: true })).toBeVisible()
  await expect(order.getByAltText('入园二维码')).toBeVisible()
})
